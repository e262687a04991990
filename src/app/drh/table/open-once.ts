/**
 * For the click on a row's link, which opens a tab: a double click opens one, as nothing more opens
 * within a second.
 */
export function openOnce(): (click: Event) => void {
  let last = -Infinity;
  return (click) => {
    if (click.timeStamp - last < 1000) click.preventDefault();
    else last = click.timeStamp;
  };
}
