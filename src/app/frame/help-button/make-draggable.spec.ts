import { makeDraggable } from './make-draggable';

const fire = (target: EventTarget, type: string, clientX: number, clientY: number) =>
  target.dispatchEvent(new PointerEvent(type, { clientX, clientY, bubbles: true }));

it('follows the pointer from where the button stood, without a click at the end', () => {
  const button = document.createElement('button');
  Object.defineProperties(button, { offsetLeft: { value: 300 }, offsetTop: { value: 500 } });
  document.body.append(button);
  const stop = makeDraggable(button);

  fire(button, 'pointerdown', 310, 510);
  fire(document, 'pointermove', 313, 510);
  expect(button.style.left).toBe('');
  fire(document, 'pointermove', 340, 520);
  expect(button.style).toMatchObject({ left: '330px', top: '510px', pointerEvents: 'none' });
  fire(document, 'pointerup', 340, 520);
  fire(document, 'pointermove', 400, 400);
  expect(button.style).toMatchObject({ left: '330px', top: '510px', pointerEvents: '' });

  fire(button, 'pointerdown', 310, 510);
  fire(document, 'pointermove', 340, 520);
  stop();
  fire(document, 'pointermove', 400, 400);
  expect(button.style).toMatchObject({ left: '330px', pointerEvents: '' });
});
