/** Adds a script to the page; fails when it cannot be had. */
export function loadScript(document: Document, address: string, id = ''): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.id = id;
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`Script not loaded: ${address}`));
    document.body.append(script);
  });
}
