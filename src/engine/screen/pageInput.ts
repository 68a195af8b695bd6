import { input, MOUSE_ID } from '../input/Input.ts';
import { batchWrites } from '../storage/Storage.ts';
import { wallClock } from '../time/wallClock.ts';

/** Keeps browsers from scrolling, zooming and selecting while somebody plays. */
const PLAYING_STYLE = 'display:block;touch-action:none;user-select:none;-webkit-user-select:none';

/** Passes what happens on a page on to the stage. */
export function listenToPage(
  canvas: HTMLCanvasElement,
  toStage: (pageX: number, pageY: number) => { x: number; y: number },
  whenAwake: (press: () => void) => void,
): void {
  canvas.style.cssText += PLAYING_STYLE;
  input.now = wallClock.now;

  const run = (press: () => void) => whenAwake(() => batchWrites(press));
  const pass = (type: string, handle: (id: number, x: number, y: number) => void) =>
    canvas.addEventListener(type, (event) => {
      if (!(event instanceof PointerEvent)) return;
      const { x, y } = toStage(event.clientX, event.clientY);
      // The browser counts pointers from 0 or 1; ours keeps 0 for the mouse.
      const id = event.pointerType === 'mouse' ? MOUSE_ID : event.pointerId + 1;
      run(() => handle(id, x, y));
    });

  pass('pointerdown', (id, x, y) => input.down(id, x, y));
  pass('pointermove', (id, x, y) => {
    input.move(id, x, y);
    canvas.style.cursor = input.isOverButton ? 'pointer' : '';
  });
  pass('pointerup', (id, x, y) => input.up(id, x, y));
  pass('pointercancel', (id) => input.cancel(id));
  canvas.addEventListener('pointerdown', (event) => canvas.setPointerCapture(event.pointerId));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());

  addEventListener('keydown', (event) => {
    if (!event.repeat) run(() => input.keyDown(event.keyCode));
  });
  addEventListener('keyup', (event) => {
    run(() => input.keyUp(event.keyCode));
    // A Mac never tells of keys that are let go while its command key is held.
    if (event.key === 'Meta') run(() => input.releaseKeys());
  });
  // A phone that locks takes the fingers without telling.
  for (const type of ['blur', 'visibilitychange'])
    addEventListener(type, () => run(() => input.releaseAll()));
}
