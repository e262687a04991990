/** How Chromium, Firefox and Safari report a script that could not be fetched. */
const messages =
  /fetch dynamically imported module|loading dynamically imported module|importing a module script failed/i;

/** Whether code could not be fetched: the connection is down, or a new release has replaced it. */
export function isCodeMissing(error: unknown): boolean {
  return error instanceof TypeError && messages.test(error.message);
}
