import type { BrowserContext } from '@playwright/test';

/** Collects what goes wrong in the browser without a test looking at it. */
export class ConsoleWatch {
  private readonly lines: string[] = [];
  private readonly expected: RegExp[] = [];

  constructor(context: BrowserContext) {
    context.on('console', (message) => {
      if (!['error', 'warning'].includes(message.type())) return;
      // The index page cannot know which page opens, nor for whom.
      if (/was preloaded .* but not used/.test(message.text())) return;
      this.lines.push(`${message.type()}: ${message.text()} (${message.location().url})`);
    });
    context.on('weberror', (event) => {
      const failure = event.error();
      this.lines.push(`uncaught: ${failure.stack ?? failure.message}`);
    });
  }

  /**
   * Lets lines pass that the test itself provokes, such as the browser's own line about a refused
   * call: "error: Failed to load resource: the server responded with a status of 401 () (address)".
   */
  expect(line: RegExp): void {
    this.expected.push(line);
  }

  unexpected(): string[] {
    return this.lines.filter((line) => !this.expected.some((expected) => expected.test(line)));
  }
}
