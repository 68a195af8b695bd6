import { guarded } from '#platform/guarded';
import type { PageStorage } from '#platform/runtime/runtimeDifferences';
import { storageOf } from '#platform/runtime/runtimeDifferences';
import { openScreenCanvas } from './canvases.ts';
import { defineGlobals, defineMissingGlobals } from './defineGlobals.ts';
import { defineNetworkGlobals } from './defineNetworkGlobals.ts';
import { EventListeners } from './EventListeners.ts';
import { forwardTouches } from './forwardTouches.ts';
import type { HostScreen, MiniGameHost } from './MiniGameHost.ts';

/** Defines the global objects of a web page that the engine and its libraries use, where the runtime has none. */
export function definePageGlobals(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  const screen = openScreenCanvas(host);
  defineGameArea(host, screen);
  defineStorage(runtime);
  defineDocument();
  defineMissingGlobals({
    alert: (content: string) => host.showModal?.({ content, showCancel: false }),
    performance: { now: Date.now },
  });
  const hasUserAgent = typeof globalThis.navigator?.userAgent === 'string';
  if (!hasUserAgent) defineGlobals({ navigator: { userAgent: '', platform: '' } });
  // Developer tools simulate a phone, although they run on a computer with a mouse.
  defineGlobals({ matchMedia: () => ({ matches: false }) });
  defineGlobals({ WebGLRenderingContext: WebGl1Context });
  // The runtime plays the sounds. Those of a web page need events that its document may not have.
  defineGlobals({ AudioContext: undefined });
  defineNetworkGlobals(host);
  defineFrameRequests();
  definePageEvents(host);
  forwardTouches(host, screen);
}

/** Defines the area that the game fills: the whole window. */
function defineGameArea(host: MiniGameHost, screen: HTMLCanvasElement): void {
  // The screen canvas fills the window. Its size is used if the runtime doesn't report the size of the window.
  defineMissingGlobals({ innerWidth: screen.width, innerHeight: screen.height, devicePixelRatio: 1 });
  updateWindowSize(host);
  const gameArea = {
    get clientWidth() {
      return innerWidth;
    },
    get clientHeight() {
      return innerHeight;
    },
    append() {},
    querySelector: () => screen,
  };
  defineGlobals({ gameArea });
}

/** Updates the size of the window. What the runtime doesn't report stays the same. */
function updateWindowSize(host: MiniGameHost, newSize?: HostScreen): void {
  const system = { ...host.getSystemInfoSync?.(), ...newSize };
  defineGlobals({
    innerWidth: system.windowWidth ?? innerWidth,
    innerHeight: system.windowHeight ?? innerHeight,
    devicePixelRatio: system.pixelRatio ?? devicePixelRatio,
  });
}

function defineDocument(): void {
  defineMissingGlobals({ document: { getElementById: () => null, addEventListener() {} } });
  // If `HTMLCanvasElement` exists, the drawing library asks the body whether it contains the canvas.
  const canAnswer = typeof document.body?.contains === 'function';
  if (!canAnswer) defineGlobals({ HTMLCanvasElement: undefined });
}

/**
 * Uses the storage of the runtime. If the page has one, too, it is also read: players have their save there if their
 * runtime has got its own storage only in an update.
 */
function defineStorage(runtime: MiniGameHost): void {
  // Not guarded, because the storage must throw if it refuses a text, as on a web page.
  const ownStorage = storageOf(runtime);
  if (!ownStorage) return;
  const pageStorage: PageStorage | undefined = globalThis.localStorage;
  const localStorage: PageStorage = {
    getItem: (key) => ownStorage.getItem(key) ?? pageStorage?.getItem(key) ?? null,
    setItem: ownStorage.setItem,
    removeItem(key) {
      ownStorage.removeItem(key);
      pageStorage?.removeItem(key);
    },
  };
  defineGlobals({ localStorage });
}

/** Passes the time to the callbacks of each frame, because some runtimes don't. */
function defineFrameRequests(): void {
  const { requestAnimationFrame: requestFrame } = globalThis;
  const requestAnimationFrame = (run: FrameRequestCallback) => requestFrame(() => run(performance.now()));
  defineGlobals({ requestAnimationFrame });
}

/** Defines the events of the page. If the runtime has a page, listeners also get the events that only the runtime sends. */
function definePageEvents(host: MiniGameHost): void {
  const listeners = new EventListeners();
  const { addEventListener: addToPage, removeEventListener: removeFromPage } = globalThis;
  defineGlobals({
    addEventListener(type: string, listener: (event: object) => void, options?: object) {
      listeners.add(type, listener);
      addToPage?.(type, listener, options);
    },
    removeEventListener(type: string, listener: (event: object) => void, options?: object) {
      listeners.remove(type, listener);
      removeFromPage?.(type, listener, options);
    },
  });
  const hasPageEvents = addToPage !== undefined;
  if (!hasPageEvents) host.onError?.((error) => listeners.dispatch('error', error));
  // At this event, the engine releases all fingers.
  host.onHide?.(() => listeners.dispatch('blur', {}));
  host.onWindowResize?.((newSize) => {
    updateWindowSize(host, newSize);
    listeners.dispatch('resize', {});
  });
}

/** The drawing library uses this class to recognise WebGL 1. The contexts of runtimes may have no class. */
class WebGl1Context {
  static [Symbol.hasInstance](context: object): boolean {
    // Only contexts of WebGL 2 have this method.
    return !('drawBuffers' in context);
  }
}
