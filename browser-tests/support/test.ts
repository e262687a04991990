import type { AddressInfo, Server } from 'node:net';
import { test as base, expect } from '@playwright/test';
import { buildServer } from '../../back-office/server.ts';
import { ConsoleWatch } from './console-watch.ts';
import { serveFolder } from './static-server.ts';

export interface BrowserTestOptions {
  brand: 'nelvora' | 'sandrel';
}

interface WorkerFixtures extends BrowserTestOptions {
  /** The ports on which this worker's copy of the system runs. */
  ports: { application: number; backOffice: number };
}

interface TestFixtures {
  /** Fails the test on errors and warnings in the browser that it did not expect. */
  consoleWatch: ConsoleWatch;
  /**
   * Calls a route of `/test-control/`, which `back-office/test-control` lists; with a body it posts.
   * Every test meets the back office with its data as at the start.
   */
  control: (route: string, body?: object) => Promise<unknown>;
}

/** The addresses that a build has in its configuration. */
export const employeeSpace = 'http://localhost:4200';
export const hrSpace = 'http://localhost:4201';
export const backOffice = 'http://localhost:4202';

const portOf = (server: Server) => (server.address() as AddressInfo).port;

/**
 * Each worker has its own copy of the system on free ports, and its browser finds it at the configured
 * addresses. So tests share no state, and several runs can share a machine. No call leaves it.
 */
export const test = base.extend<TestFixtures, WorkerFixtures>({
  brand: ['nelvora', { option: true, scope: 'worker' }],

  ports: [
    async ({ brand }, use) => {
      // The second brand is built without captcha.
      process.env['NEED_CAPTCHA'] = String(brand === 'nelvora');
      const application = await serveFolder(`dist/${brand}`);
      const backOffice = await buildServer();
      await backOffice.listen({ host: '127.0.0.1', port: 0 });
      await use({ application: portOf(application), backOffice: portOf(backOffice.server) });
      application.close();
      await backOffice.close();
    },
    { scope: 'worker' },
  ],

  launchOptions: [
    async ({ launchOptions, ports }, use) => {
      const rules = [
        `MAP localhost:4200 127.0.0.1:${ports.application}`,
        `MAP localhost:4201 127.0.0.1:${ports.application}`,
        `MAP localhost:4202 127.0.0.1:${ports.backOffice}`,
        `MAP plateforme-digitale.localhost:4202 127.0.0.1:${ports.backOffice}`,
        'MAP * ~NOTFOUND',
        'EXCLUDE 127.0.0.1',
      ];
      await use({ ...launchOptions, args: [`--host-resolver-rules=${rules.join(', ')}`] });
    },
    { scope: 'worker' },
  ],

  control: [
    async ({ ports }, use) => {
      const control: TestFixtures['control'] = async (route, body) => {
        const answer = await fetch(`http://127.0.0.1:${ports.backOffice}/test-control/${route}`, {
          method: body ? 'POST' : 'GET',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify(body),
        });
        return answer.json();
      };
      await control('reset', {});
      await use(control);
    },
    { auto: true },
  ],

  consoleWatch: [
    async ({ context }, use) => {
      const watch = new ConsoleWatch(context);
      await use(watch);
      expect(watch.unexpected(), 'errors in the browser').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
