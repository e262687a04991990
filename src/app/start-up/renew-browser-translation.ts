/**
 * Keeps a page true that the browser translates. Chrome asks once for the translation of each text, puts it into a
 * `<font>` in the text's place, and never looks at the text again, while the application goes on writing into it. So
 * where a translation is no longer true, a copy of the text takes its place: a new one, which Chrome asks for.
 */
export function renewBrowserTranslation(document: Document): void {
  const changes = { characterData: true, characterDataOldValue: true };
  /** What the page shows for a text of the application: a translation, or a copy. */
  const shown = new WeakMap<Text, ChildNode>();
  /** The text of the application, by its copy. */
  const originals = new WeakMap<Node, Text>();
  /** Texts whose translation, if one is on its way, is that of former words. */
  const changed = new WeakSet<Node>();
  /** Chrome has asked for what stands there. */
  const isTranslated = () => document.documentElement.matches('.translated-ltr, .translated-rtl');

  const show = (text: Text, place: ChildNode) => {
    shown.set(text, place);
    // The page tells neither of changes of a text that has left it, nor of its end.
    observer.observe(text, changes);
    text.remove = () => {
      shown.get(text)?.remove();
      Text.prototype.remove.call(text);
    };
  };
  const replaceTranslation = (text: Text, translation: ChildNode) => {
    const copy = document.createTextNode(text.data);
    originals.set(copy, text);
    translation.replaceWith(copy);
    show(text, copy);
  };
  const follow = (text: Text, wasEmpty: boolean) => {
    const place = shown.get(text);
    const inPage = place?.parentNode ? place : text;
    if (!(inPage instanceof Text)) return replaceTranslation(text, inPage);
    // It stays: Chrome would leave the rest of its sentence empty.
    if (inPage !== text) inPage.data = text.data;
    if (!wasEmpty && isTranslated()) changed.add(inPage);
  };

  const observer = new MutationObserver((mutations) => {
    for (const { type, target, oldValue, addedNodes, nextSibling } of mutations) {
      const [added] = addedNodes;
      if (type === 'characterData') {
        // What stands in a `<font>` is the browser's own. Edge moves texts there: they still say what is true.
        const isOwn = originals.has(target) || !!target.parentElement?.closest('font');
        if (!isOwn) follow(target as Text, !oldValue?.trim());
      } else if (added?.nodeName === 'FONT' && nextSibling instanceof Text) {
        if (nextSibling.parentNode) continue;
        const text = originals.get(nextSibling) ?? nextSibling;
        const translation = added as Element;
        show(text, translation);
        if (!changed.delete(nextSibling)) continue;
        // Chrome overlooks what comes while it puts translations in.
        setTimeout(() => {
          if (translation.parentNode) replaceTranslation(text, translation);
        });
      } else if (added?.parentNode && originals.has(added)) {
        // The original is shown again.
        shown.set(originals.get(added)!, added as Text);
      }
    }
  });
  observer.observe(document, { ...changes, childList: true, subtree: true });
}
