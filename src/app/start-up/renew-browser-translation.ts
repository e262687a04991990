/**
 * Keeps a page true that the browser translates. Chrome puts a `<font>` with the translation in the place of each
 * text, and never looks at the text again, while the application goes on writing into it. So a text that changes
 * takes its place back, and is translated anew; one that goes takes its translation along.
 */
export function renewBrowserTranslation(document: Document): void {
  const texts = { characterData: true, characterDataOldValue: true };
  const translations = new WeakMap<Node, Element>();
  const changed = new WeakSet<Node>();
  // Other browsers write into the text, or move it into their element: it is still there then.
  const takePlaceBack = (text: Node) => {
    if (!text.parentNode) translations.get(text)?.replaceWith(text);
  };

  const observer = new MutationObserver((mutations) => {
    for (const { type, target, oldValue, addedNodes, nextSibling } of mutations) {
      if (type === 'characterData') {
        if (oldValue?.trim()) {
          changed.add(target);
          // Of a text that keeps changing, several translations may be on their way, and come in any order.
          if (target.parentNode) setTimeout(takePlaceBack, 3000, target);
        }
        takePlaceBack(target);
      } else if (addedNodes[0]?.nodeName === 'FONT' && nextSibling instanceof Text) {
        const text = nextSibling;
        translations.set(text, addedNodes[0] as Element);
        observer.observe(text, texts);
        text.remove = () => {
          takePlaceBack(text);
          Text.prototype.remove.call(text);
        };
        // The first translation after a change may still be that of the former words.
        if (changed.delete(text)) takePlaceBack(text);
      }
    }
  });
  observer.observe(document, { ...texts, childList: true, subtree: true });
}
