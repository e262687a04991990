/** The days of a calendar are no buttons. */
const controls = 'a, button, input, label, select, summary, textarea, [role=gridcell]';
/** As far apart as two taps on a popup's button may be, in milliseconds and pixels: most taps have no number. */
const longest = 500;
const farthest = 20;

/** Whoever presses a button twice does not mean what has moved to its place, or come to light beneath it. */
export function dropSecondPress(document: Document): void {
  let pressed: Element | null = null;
  let pressedBefore: Element | null = null;
  let onPopup: MouseEvent | undefined;

  const note = ({ target }: Event) => {
    pressedBefore = pressed;
    pressed = (target as Element).closest(controls);
  };
  const isOnAnother = ({ detail }: MouseEvent) =>
    // A first press on no control at all may have been a spinner's.
    detail === 2 && pressedBefore !== null && pressedBefore !== pressed;
  const isBeneathPopup = (click: MouseEvent) =>
    onPopup &&
    click.timeStamp - onPopup.timeStamp <= longest &&
    Math.hypot(click.x - onPopup.x, click.y - onPopup.y) <= farthest;
  const follow = (click: MouseEvent) => {
    const isPopup = (click.target as Element).closest('ion-alert, ion-modal');
    if (isPopup) onPopup = click;
    if (!isOnAnother(click) && (isPopup || !isBeneathPopup(click))) return;
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('pointerdown', note, { capture: true });
  document.addEventListener('click', follow, { capture: true });
}
