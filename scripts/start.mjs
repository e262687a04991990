// Runs everything on this machine: the stand-in back office and the application in development.
import { spawn } from 'node:child_process';
import { connect, createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { endWithNpm } from './end-with-npm.mjs';
import { installPackages, projectFolder } from './install-packages.mjs';

const brands = { nelvora: 'Quorvane', sandrel: 'Sandrel' };
const brand = process.argv[2] ?? process.env.BRAND ?? 'nelvora';
const port = Number(process.env.PORT ?? 4200);
const ports = { employeeSpace: port, hrSpace: port + 1, backOffice: port + 2 };
const address = (ofPort) => `http://localhost:${ofPort}`;

const running = [];

/** Ends everything that was started. */
function end(message) {
  if (message) console.error(message);
  running.forEach((child) => child.kill());
  process.exit(message ? 1 : 0);
}

function run(name, args, stdout) {
  const child = spawn(process.execPath, args, {
    cwd: projectFolder,
    // For the older browsers of production, each build would warn that Angular promises them nothing.
    env: { ...process.env, PORT: String(port), BROWSERSLIST_ENV: 'development' },
    stdio: ['ignore', stdout, 'inherit'],
  });
  child.on('exit', () => end(`${name} has stopped.`));
  running.push(child);
}

function answers(ofPort) {
  return new Promise((resolve) => {
    const socket = connect(ofPort, 'localhost', () => {
      socket.destroy();
      resolve(true);
    }).on('error', () => resolve(false));
  });
}

/**
 * The HR space is the same application under a second address. Bytes are passed on as they come, so
 * that the page keeps that address and live reload works there too.
 */
function serveHrSpace() {
  createServer((browser) => {
    const application = connect(ports.employeeSpace, 'localhost');
    browser.pipe(application).pipe(browser);
    browser.on('error', () => application.destroy());
    application.on('error', () => browser.destroy());
  }).listen(ports.hrSpace, 'localhost');
}

if (!(brand in brands)) end(`There is no brand "${brand}": ${Object.keys(brands).join(' or ')}.`);
if (!Number.isInteger(port)) end(`PORT has to be a number, not "${process.env.PORT}".`);
for (const taken of Object.values(ports)) {
  if (await answers(taken)) {
    end(`Port ${taken} is in use. Choose three others in a row: PORT=${port + 100} npm start`);
  }
}

process.on('SIGINT', () => end());
process.on('SIGTERM', () => end());
endWithNpm(() => end());

installPackages();
console.log('Starting...');
run('The back office', ['--import', 'tsx', 'back-office/server.ts'], 'inherit');
// The build tells its errors on stderr, the names of its files on stdout.
run(
  'The application',
  [
    'node_modules/@angular/cli/bin/ng.js',
    'serve',
    `--port=${ports.employeeSpace}`,
    `--define=BRAND="${brand}"`,
    `--define=LOCAL_PORT=${port}`,
    `--define=NEED_CAPTCHA=${process.env.NEED_CAPTCHA ?? 'true'}`,
    `--build-target=member-space:build:development${brand === 'sandrel' ? ',sandrel' : ''}`,
  ],
  'ignore',
);
serveHrSpace();
while (!((await answers(ports.employeeSpace)) && (await answers(ports.backOffice)))) {
  await wait(200);
}

const { tsImport } = await import('tsx/esm/api');
const { sampleAccounts } = await tsImport('../back-office/samples.ts', import.meta.url);
const { mailbox, printMail } = await tsImport('../back-office/login/mailbox.ts', import.meta.url);
const accountLines = sampleAccounts.map(
  ({ login, password, shows }) => `  ${login.padEnd(30)}${password.padEnd(14)}${shows}`,
);

console.log(`
${brands[brand]} member space

  Employee space   ${address(ports.employeeSpace)}
  HR space         ${address(ports.hrSpace)}

Sample accounts

${accountLines.join('\n')}
`);
mailbox.now.forEach(printMail);
console.log('Ctrl-C ends everything.');
