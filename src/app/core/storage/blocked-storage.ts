/** Whether the browser refuses to keep data for the page, which the application cannot do without. */
export function isStorageBlocked(window: Window): boolean {
  try {
    return !window.localStorage;
  } catch {
    return true;
  }
}

/** In place of the application, whose texts are not there yet. */
export function tellStorageBlocked(document: Document): void {
  const sentences = {
    fr: 'Votre navigateur empêche ce site d’enregistrer des données. Autorisez les cookies pour ce site, puis rechargez la page.',
    en: 'Your browser keeps this site from storing data. Allow cookies for this site, then reload the page.',
  };
  const notices = Object.entries(sentences).map(([lang, textContent]) =>
    Object.assign(document.createElement('p'), { lang, textContent, className: 'notice' }),
  );
  const page = document.createElement('main');
  page.className = 'page-width';
  page.style.paddingBlock = '24px';
  page.append(...notices);
  document.body.replaceChildren(page);
}
