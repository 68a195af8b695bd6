import { defineGlobals, defineMembers } from './defineGlobals.ts';
import { EventListeners } from './EventListeners.ts';
import type { HostTouch, MiniGameHost } from './MiniGameHost.ts';

/** Runtimes send touches through a method of their own, or as events of the window. */
const TOUCH_EVENTS = [
  { method: 'onTouchStart', windowEvent: 'touchstart', pointerEvent: 'pointerdown' },
  { method: 'onTouchMove', windowEvent: 'touchmove', pointerEvent: 'pointermove' },
  { method: 'onTouchEnd', windowEvent: 'touchend', pointerEvent: 'pointerup' },
  { method: 'onTouchCancel', windowEvent: 'touchcancel', pointerEvent: 'pointercancel' },
] as const;

/** A touch, as the `PointerEvent` of a web page. */
class TouchPointerEvent {
  readonly pointerType = 'touch';
  readonly pointerId: number;
  readonly clientX: number;
  readonly clientY: number;

  constructor({ identifier, clientX, clientY }: HostTouch) {
    this.pointerId = identifier;
    this.clientX = clientX;
    this.clientY = clientY;
  }
}

/** Sends the touches of the runtime as pointer events of the screen's canvas. */
export function forwardTouches(host: MiniGameHost, screen: HTMLCanvasElement): void {
  const listeners = new EventListeners();
  defineGlobals({ PointerEvent: TouchPointerEvent });
  defineMembers(screen, {
    addEventListener: listeners.add,
    removeEventListener: listeners.remove,
    // The engine also uses these members of a canvas. They have no effect here.
    style: screen.style ?? {},
    setPointerCapture() {},
  });
  // If a runtime sends touches in both ways, only the source of the first touch counts.
  let usedSource: object | null = null;
  const forwardFrom = (source: object, pointerEvent: string) => (event: TouchEventOfRuntime) => {
    usedSource ??= source;
    if (source !== usedSource) return;
    for (const touch of Array.from(event.changedTouches))
      listeners.dispatch(pointerEvent, new TouchPointerEvent(touch));
  };
  const { window } = globalThis;
  for (const { method, windowEvent, pointerEvent } of TOUCH_EVENTS) {
    host[method]?.(forwardFrom(host, pointerEvent));
    window?.addEventListener?.(windowEvent, forwardFrom(window, pointerEvent));
  }
}

interface TouchEventOfRuntime {
  readonly changedTouches: ArrayLike<HostTouch>;
}
