/**
 * Keeps the focus in the popups. The page under them is out of reach, else a key could go on there and
 * scroll it away; a popup that has closed hands the focus to the one below.
 */
export function holdFocus(document: Document): void {
  const page = document.querySelector('app-root');
  let open: HTMLElement[] = [];

  // The kit leads the focus to the modal itself, where Enter does nothing.
  document.addEventListener('ionModalDidPresent', ({ target }) =>
    (target as HTMLElement)
      .querySelector<HTMLButtonElement>('quorvane-modal .popup-buttons button')
      ?.focus(),
  );

  const follow = (popups: HTMLElement[]) => {
    open = popups;
    page?.toggleAttribute('inert', open.length > 0);
  };
  for (const kind of ['Alert', 'Modal']) {
    document.addEventListener(`ion${kind}WillPresent`, ({ target }) =>
      follow([...open, target as HTMLElement]),
    );
    document.addEventListener(`ion${kind}WillDismiss`, async ({ target }) => {
      const closing = target as HTMLIonModalElement;
      follow(open.filter((popup) => popup !== closing));
      await closing.onDidDismiss();
      const below = open.at(-1);
      // The kit has led the focus back if it knew where it came from.
      if (!below?.contains(document.activeElement)) below?.querySelector('button')?.focus();
      // It came from a page that has been left: the keyboard goes on from the new content.
      const isLost = !below && document.activeElement === document.body;
      if (isLost) document.querySelector('main')?.focus({ preventScroll: true });
    });
  }
}
