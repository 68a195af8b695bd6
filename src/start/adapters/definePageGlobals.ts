import { guarded } from '#platform/guarded';
import { defineGlobals, defineMissingGlobals } from './defineGlobals.ts';
import { defineNetworkGlobals } from './defineNetworkGlobals.ts';
import { EventListeners } from './EventListeners.ts';
import type { HostTouch, MiniGameHost } from './MiniGameHost.ts';

/** Defines the global objects of a web page that the engine and its libraries use. */
export function definePageGlobals(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  const screen = host.createCanvas();
  defineDocument(host, screen);
  // Not guarded, because the storage must throw if it refuses a text, as on a web page.
  defineStorage(runtime);
  defineClasses();
  defineGlobals({ alert: (content: string) => host.showModal({ content, showCancel: false }) });
  defineMissingGlobals({ performance: { now: Date.now }, navigator: { userAgent: '', platform: '' } });
  defineNetworkGlobals(host);
  defineFrameRequests();
  definePageEvents(host);
  forwardTouches(host, screen);
}

/** Defines the document and its size. */
function defineDocument(host: MiniGameHost, screen: HTMLCanvasElement): void {
  const system = host.getSystemInfoSync();
  // The screen canvas fills the window. Its size is used if the runtime doesn't report the size of the window.
  const innerWidth = system?.windowWidth ?? screen.width;
  const innerHeight = system?.windowHeight ?? screen.height;
  const devicePixelRatio = system?.pixelRatio ?? 1;
  const body = {
    clientWidth: innerWidth,
    clientHeight: innerHeight,
    append() {},
    contains: (object: unknown) => object === screen,
    querySelector: () => screen,
  };
  const document = { body, createElement: () => host.createCanvas() };
  defineGlobals({ innerWidth, innerHeight, devicePixelRatio, document });
}

function defineStorage(runtime: MiniGameHost): void {
  const localStorage = {
    getItem: (key: string) => runtime.getStorageSync(key) || null,
    setItem: (key: string, text: string) => runtime.setStorageSync(key, text),
    removeItem: (key: string) => runtime.removeStorageSync(key),
  };
  defineGlobals({ localStorage });
}

/** Defines the classes by which the libraries recognise objects. */
function defineClasses(): void {
  const HTMLCanvasElement = classMatching((value) => 'getContext' in value);
  // Contexts of WebGL 2 have `drawBuffers`, and they belong to another class.
  const WebGLRenderingContext = classMatching((value) => !('drawBuffers' in value));
  defineGlobals({ PointerEvent: TouchPointerEvent, HTMLCanvasElement, WebGLRenderingContext });
}

/** Passes the time to the callbacks of each frame, because some runtimes don't. */
function defineFrameRequests(): void {
  const { requestAnimationFrame: requestFrame } = globalThis;
  const requestAnimationFrame = (run: FrameRequestCallback) => requestFrame(() => run(performance.now()));
  defineGlobals({ requestAnimationFrame });
}

/** Defines the events of the page. The runtime only sends errors. */
function definePageEvents(host: MiniGameHost): void {
  const listeners = new EventListeners();
  defineGlobals({ addEventListener: listeners.add, removeEventListener: listeners.remove });
  host.onError((error) => listeners.dispatch('error', error));
}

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
function forwardTouches(host: MiniGameHost, screen: HTMLCanvasElement): void {
  const listeners = new EventListeners();
  Object.assign(screen, {
    addEventListener: listeners.add,
    removeEventListener: listeners.remove,
    // The engine also uses these members of a canvas. They have no effect here.
    style: {},
    setPointerCapture() {},
  });
  const dispatch = (type: string, touches: readonly HostTouch[]) => {
    for (const touch of touches) listeners.dispatch(type, new TouchPointerEvent(touch));
  };
  host.onTouchStart(({ changedTouches }) => dispatch('pointerdown', changedTouches));
  host.onTouchMove(({ changedTouches }) => dispatch('pointermove', changedTouches));
  host.onTouchEnd(({ changedTouches }) => dispatch('pointerup', changedTouches));
  host.onTouchCancel(({ changedTouches }) => dispatch('pointercancel', changedTouches));
}

/** Returns a class whose `instanceof` check is `isInstance`, because the runtime's objects have no classes. */
function classMatching(isInstance: (value: object) => boolean): object {
  return class {
    static [Symbol.hasInstance](value: object): boolean {
      return isInstance(value);
    }
  };
}
