/**
 * Keeps a page true that the browser translates. Chrome asks once for the translation of each text, puts it into a
 * `<font>` in the text's place, and never looks at the text again, while the application goes on writing into it. So
 * what a text says next is shown by a copy: a new text, which is translated like any other, and never changes.
 */
export function renewBrowserTranslation(document: Document): void {
  const changes = { characterData: true, characterDataOldValue: true };
  /** What the page shows for a text of the application: a translation, or a copy. */
  const shown = new WeakMap<Text, ChildNode>();
  const originals = new WeakMap<Node, Text>();

  const standFor = (text: Text, place: ChildNode) => {
    shown.set(text, place);
    // The page no longer tells of changes of a text that has left it, nor of its end.
    observer.observe(text, changes);
    text.remove = () => {
      shown.get(text)?.remove();
      Text.prototype.remove.call(text);
    };
  };
  const showCopy = (text: Text) => {
    const copy = document.createTextNode(text.data);
    const place = shown.get(text);
    (place?.parentNode ? place : text).replaceWith(copy);
    originals.set(copy, text);
    standFor(text, copy);
  };
  const isTranslated = () => document.documentElement.matches('.translated-ltr, .translated-rtl');

  const observer = new MutationObserver((mutations) => {
    for (const { type, target, oldValue, addedNodes, nextSibling } of mutations) {
      const [added] = addedNodes;
      if (type === 'characterData') {
        const text = target as Text;
        // Edge moves texts into its own element: they are still there.
        if (originals.has(text) || text.parentElement?.closest('font')) continue;
        const wasAskedFor = !!text.parentNode && !!oldValue?.trim() && isTranslated();
        if (wasAskedFor || shown.get(text)?.parentNode) showCopy(text);
      } else if (added?.nodeName === 'FONT' && nextSibling instanceof Text) {
        if (nextSibling.parentNode) continue;
        const text = originals.get(nextSibling) ?? nextSibling;
        standFor(text, added as Element);
        // When a part of a sentence has gone meanwhile, the other parts come back empty.
        if (text.data.trim() && !added.textContent?.trim()) showCopy(text);
      } else if (added?.parentNode && originals.has(added)) {
        // The original is shown again.
        shown.set(originals.get(added)!, added as Text);
      }
    }
  });
  observer.observe(document, { ...changes, childList: true, subtree: true });
}
