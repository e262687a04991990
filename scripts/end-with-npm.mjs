/**
 * Calls `end` once npm is gone. npm puts a shell between itself and a script, and a signal sent to npm
 * ends that shell only.
 */
export function endWithNpm(end) {
  if (!process.env.npm_lifecycle_event) return;
  const shell = process.ppid;
  setInterval(() => process.ppid === shell || end(), 500).unref();
}
