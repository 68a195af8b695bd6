import { guarded } from '#platform/guarded';
import { storageOf } from '#platform/runtime/runtimeDifferences';
import { openScreenCanvas } from './canvases.ts';
import { defineGlobals, defineMissingGlobals } from './defineGlobals.ts';
import { defineNetworkGlobals } from './defineNetworkGlobals.ts';
import { EventListeners } from './EventListeners.ts';
import { forwardTouches } from './forwardTouches.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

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
  defineGlobals({ WebGLRenderingContext: WebGl1Context });
  defineNetworkGlobals(host);
  defineFrameRequests();
  definePageEvents(host);
  forwardTouches(host, screen);
}

/** Defines the area of the screen that the game fills, and its size. */
function defineGameArea(host: MiniGameHost, screen: HTMLCanvasElement): void {
  const system = host.getSystemInfoSync?.();
  // The screen canvas fills the window. Its size is used if the runtime doesn't report the size of the window.
  const innerWidth = system?.windowWidth ?? globalThis.innerWidth ?? screen.width;
  const innerHeight = system?.windowHeight ?? globalThis.innerHeight ?? screen.height;
  const devicePixelRatio = system?.pixelRatio ?? globalThis.devicePixelRatio ?? 1;
  const gameArea = {
    clientWidth: innerWidth,
    clientHeight: innerHeight,
    append() {},
    querySelector: () => screen,
  };
  defineGlobals({ innerWidth, innerHeight, devicePixelRatio, gameArea });
}

function defineDocument(): void {
  defineMissingGlobals({ document: { getElementById: () => null, addEventListener() {} } });
  // If this class exists, the drawing library asks the body whether it contains the canvas.
  const canAnswer = typeof document.body?.contains === 'function';
  if (!canAnswer) defineGlobals({ HTMLCanvasElement: undefined });
}

/**
 * Uses the storage of the runtime, even if it also has that of a page: players who started with an older version of the
 * runtime have their save there.
 */
function defineStorage(runtime: MiniGameHost): void {
  // Not guarded, because the storage must throw if it refuses a text, as on a web page.
  const localStorage = storageOf(runtime);
  if (localStorage) defineGlobals({ localStorage });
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
  defineMissingGlobals({ addEventListener: listeners.add, removeEventListener: listeners.remove });
  host.onError?.((error) => listeners.dispatch('error', error));
}

/** The drawing library uses this class to recognise WebGL 1. The contexts of runtimes may have no class. */
class WebGl1Context {
  static [Symbol.hasInstance](context: object): boolean {
    // Only contexts of WebGL 2 have this method.
    return !('drawBuffers' in context);
  }
}
