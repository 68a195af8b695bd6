import { input, MOUSE_ID } from '../input/Input.ts';
import { batchWrites } from '../storage/Storage.ts';
import { wallClock } from '../time/wallClock.ts';

/** Keeps browsers from scrolling, zooming and selecting while somebody plays. */
const CANVAS_STYLE = 'display:block;touch-action:none;user-select:none;-webkit-user-select:none';

/** Passes what happens on a page on to the stage. */
export function listenToPage(
  canvas: HTMLCanvasElement,
  toStage: (pageX: number, pageY: number) => { x: number; y: number },
  runWhenAwake: (press: () => void) => void,
): void {
  canvas.style.cssText += CANVAS_STYLE;
  input.now = wallClock.now;

  const runAndSave = (press: () => void) => runWhenAwake(() => batchWrites(press));
  const forwardPointer = (type: string, handle: (id: number, x: number, y: number) => void) =>
    canvas.addEventListener(type, (event) => {
      if (!(event instanceof PointerEvent)) return;
      const { x, y } = toStage(event.clientX, event.clientY);
      // The browser counts pointers from 0 or 1; ours keeps 0 for the mouse.
      const id = event.pointerType === 'mouse' ? MOUSE_ID : event.pointerId + 1;
      runAndSave(() => handle(id, x, y));
    });

  forwardPointer('pointerdown', (id, x, y) => input.down(id, x, y));
  forwardPointer('pointermove', (id, x, y) => {
    input.move(id, x, y);
    canvas.style.cursor = input.isOverButton ? 'pointer' : '';
  });
  forwardPointer('pointerup', (id, x, y) => input.up(id, x, y));
  forwardPointer('pointercancel', (id) => input.cancel(id));
  canvas.addEventListener('pointerdown', (event) => canvas.setPointerCapture(event.pointerId));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());

  addEventListener('keydown', (event) => {
    if (!event.repeat) runAndSave(() => input.keyDown(event.keyCode));
  });
  addEventListener('keyup', (event) => {
    runAndSave(() => input.keyUp(event.keyCode));
    // A Mac never tells of keys that are let go while its command key is held.
    if (event.key === 'Meta') runAndSave(() => input.releaseKeys());
  });
  // A phone that locks takes the fingers without telling.
  for (const type of ['blur', 'visibilitychange'])
    addEventListener(type, () => runAndSave(() => input.releaseAll()));
}
