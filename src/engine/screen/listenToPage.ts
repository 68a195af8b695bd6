import { input, MOUSE_ID } from '../input/Input.ts';
import { batchWrites } from '../storage/Storage.ts';
import { wallClock } from '../time/wallClock.ts';

/** Prevents browsers from scrolling, zooming and selecting text during play. */
const CANVAS_STYLE = 'display:block;touch-action:none;user-select:none;-webkit-user-select:none';

/**
 * Passes the pointer and keyboard events of a page to `input`. `runWhenPageIsAwake` runs an event handler at once, or a
 * moment later if the page was asleep.
 */
export function listenToPage(
  canvas: HTMLCanvasElement,
  toStage: (pageX: number, pageY: number) => { x: number; y: number },
  runWhenPageIsAwake: (press: () => void) => void,
): void {
  canvas.style.cssText += CANVAS_STYLE;
  input.now = wallClock.now;

  const runAndSave = (press: () => void) => runWhenPageIsAwake(() => batchWrites(press));
  const forwardPointer = (type: string, handle: (id: number, x: number, y: number) => void) =>
    canvas.addEventListener(type, (event) => {
      if (!(event instanceof PointerEvent)) return;
      const { x, y } = toStage(event.clientX, event.clientY);
      // `input` reserves 0 for the mouse, but browsers also use 0 for fingers.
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
    // macOS sends no keyup events while the command key is held.
    if (event.key === 'Meta') runAndSave(() => input.releaseKeys());
  });
  // A phone that is locked sends no event for lifted fingers.
  for (const type of ['blur', 'visibilitychange'])
    addEventListener(type, () => runAndSave(() => input.releaseAll()));
}
