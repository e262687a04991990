/** Shorter movements are clicks. */
const shortestDrag = 10;

/** Lets people move an element with the mouse or a finger; the result ends it. */
export function makeDraggable(element: HTMLElement): () => void {
  const { style } = element;
  const listening = new AbortController();
  const { signal } = listening;
  let start: { x: number; y: number; left: number; top: number } | null = null;
  let isDragging = false;

  const move = ({ clientX, clientY }: PointerEvent) => {
    if (!start) return;
    const x = clientX - start.x;
    const y = clientY - start.y;
    if (!isDragging) {
      if (Math.hypot(x, y) < shortestDrag) return;
      isDragging = true;
      // The element is under the pointer when it is let go, and would be clicked.
      style.pointerEvents = 'none';
    }
    style.left = `${start.left + x}px`;
    style.top = `${start.top + y}px`;
  };
  const end = () => {
    start = null;
    isDragging = false;
    style.pointerEvents = '';
  };

  element.addEventListener(
    'pointerdown',
    ({ clientX, clientY }) => {
      start = { x: clientX, y: clientY, left: element.offsetLeft, top: element.offsetTop };
    },
    { signal },
  );
  element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  document.addEventListener('pointermove', move, { signal });
  document.addEventListener('pointerup', end, { signal });
  document.addEventListener('pointercancel', end, { signal });
  // Else a finger would scroll the page.
  style.touchAction = 'none';

  return () => {
    listening.abort();
    end();
  };
}
