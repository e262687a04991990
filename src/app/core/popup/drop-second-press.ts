/** As far apart as the two presses of a double-click may be, in milliseconds and pixels. */
const longest = 500;
const farthest = 20;

/** Whoever presses a popup's button twice does not mean what has come to light beneath it. */
export function dropSecondPress(document: Document): void {
  let last: MouseEvent | undefined;
  const follow = (press: MouseEvent) => {
    if ((press.target as Element).closest('ion-alert, ion-modal')) {
      last = press;
      return;
    }
    if (!last || press.timeStamp - last.timeStamp > longest) return;
    if (Math.hypot(press.x - last.x, press.y - last.y) > farthest) return;
    press.preventDefault();
    press.stopPropagation();
  };
  document.addEventListener('click', follow, { capture: true });
}
