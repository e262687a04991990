/**
 * Lets the phone's Back close what lies over the page, which it would leave otherwise. Answers with what
 * ends that. Not every browser can ask first.
 */
export function closeOnBack(close: () => void): () => void {
  const { CloseWatcher } = window as { CloseWatcher?: new () => CloseWatcher };
  if (!CloseWatcher) return () => undefined;
  const watcher = new CloseWatcher();
  watcher.onclose = close;
  return () => watcher.destroy();
}

interface CloseWatcher {
  onclose: () => void;
  destroy(): void;
}
