import { readFileSync } from 'node:fs';
import path from 'node:path';
import { FakeCanvas } from './FakeCanvas.ts';

/** The canvas of a web page. */
class FakePageCanvas extends FakeCanvas {
  readonly style = {};
  addEventListener(): void {}
  removeEventListener(): void {}
  setPointerCapture(): void {}
}

/** Simulates a web page. `folder` contains the package. */
export function fakePage(folder: string): Record<string, unknown> {
  const stored = new Map<string, string>();
  const body = {
    clientWidth: 1280,
    clientHeight: 720,
    append() {},
    contains: () => true,
    querySelector: () => null,
  };
  return {
    navigator: { userAgent: '', platform: '' },
    document: { body, fonts: new Set(), createElement: () => new FakePageCanvas() },
    FontFace: class {
      load = async () => this;
    },
    HTMLCanvasElement: FakePageCanvas,
    // All contexts are of WebGL 1.
    WebGLRenderingContext: Object,
    devicePixelRatio: 1,
    innerWidth: 1280,
    innerHeight: 720,
    addEventListener() {},
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, text: string) => stored.set(key, text),
      removeItem: (key: string) => stored.delete(key),
    },
    TextDecoder,
    AbortController,
    Blob,
    // Reads synchronously, because frames here pass faster than files are read on a busy machine.
    fetch: async (file: string) => new Response(readFileSync(path.join(folder, file))),
    createImageBitmap: async () => ({ width: 8, height: 8 }),
  };
}
