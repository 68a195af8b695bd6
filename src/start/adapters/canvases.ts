import type { MiniGameHost } from './MiniGameHost.ts';

/** Returns the canvas of the screen: that of the runtime's page, if there is one, or else the first one it creates. */
export function openScreenCanvas(host: MiniGameHost): HTMLCanvasElement {
  return findPageCanvas() ?? createCanvas(host);
}

/** Creates an off-screen canvas. Call `openScreenCanvas` first, because the first canvas of a runtime is the screen. */
export function createCanvas(host: MiniGameHost): HTMLCanvasElement {
  const isPageUsed = findPageCanvas() !== null;
  return host.createCanvas && !isPageUsed ? host.createCanvas() : document.createElement('canvas');
}

function findPageCanvas(): HTMLCanvasElement | null {
  const element = globalThis.document?.getElementById?.('canvas');
  return isCanvas(element) ? element : null;
}

/** The runtime may not have the class of the canvas. */
function isCanvas(element: HTMLElement | null | undefined): element is HTMLCanvasElement {
  return Boolean(element && 'getContext' in element);
}
