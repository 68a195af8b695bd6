import { Resvg } from '@resvg/resvg-js';
import type { Art } from '#kit';
import { fontFile } from './font.ts';

/** A drawn picture without its empty edges: RGBA with straight alpha, row by row. */
export interface Bitmap {
  /** In pixels. */
  readonly width: number;
  readonly height: number;
  readonly data: Uint8Array;
  /** The top left corner in design pixels, from the drawing's origin. */
  readonly x: number;
  readonly y: number;
}

const BYTES = 4;
/** What is left of an empty edge, so that a turned picture fades out smoothly. */
const MARGIN = 1;

/** Draws a picture with so many pixels for each design pixel. */
export function rasterize(art: Art, resolution: number): Bitmap {
  // Whole pixels: the view reaches a little beyond the picture rather than scaling it.
  const width = Math.ceil(art.width * resolution);
  const height = Math.ceil(art.height * resolution);
  const { pixels, width: stride } = render(art, resolution, width, height);
  const { left, top, right, bottom } = contentBox(pixels, stride, width, height);
  const [trimmedWidth, trimmedHeight] = [right - left, bottom - top];
  const data = new Uint8Array(trimmedWidth * trimmedHeight * BYTES);
  for (let row = 0; row < trimmedHeight; row++) {
    const from = ((top + row) * stride + left) * BYTES;
    data.set(pixels.subarray(from, from + trimmedWidth * BYTES), row * trimmedWidth * BYTES);
  }
  straighten(data);
  return {
    width: trimmedWidth,
    height: trimmedHeight,
    data,
    x: art.x + left / resolution,
    y: art.y + top / resolution,
  };
}

/** Draws on a canvas of at least this size, with the picture in its top left corner. */
function render(art: Art, resolution: number, width: number, height: number) {
  const fontFiles = art.svg.includes('<text') ? [fontFile] : [];
  const on = (width: number, height: number) => {
    const view = `${art.x} ${art.y} ${width / resolution} ${height / resolution}`;
    const svg =
      `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ` +
      `width="${width}" height="${height}" viewBox="${view}">${art.svg}</svg>`;
    try {
      return new Resvg(svg, { font: { loadSystemFonts: false, fontFiles } });
    } catch (reason) {
      throw new Error(`${reason} in ${aroundMistake(svg, String(reason))}`);
    }
  };
  const drawing = on(width, height);
  const all = drawing.getBBox();
  if (!all) return drawing.render();
  const across = reach((all.x - art.x) * resolution, all.width * resolution, width);
  const down = reach((all.y - art.y) * resolution, all.height * resolution, height);
  return (across > width || down > height ? on(across, down) : drawing).render();
}

/** The markup near the place that the renderer complains of. */
function aroundMistake(svg: string, message: string): string {
  const at = Number(/:(\d+)$/.exec(message)?.[1] ?? 0);
  return svg.slice(Math.max(0, at - 80), at + 20);
}

/**
 * The renderer breaks down over soft or see-through things that lie more than two canvases away, as they do in
 * a small window on a wide scene. So the canvas grows with what was drawn.
 */
function reach(start: number, length: number, canvas: number): number {
  const whole = Math.max(start + length, canvas) - Math.min(start, 0);
  return Math.max(canvas, Math.ceil(whole * 0.6));
}

/** The part of a picture that shows anything; a single pixel when all of it is empty. */
function contentBox(pixels: Uint8Array, stride: number, width: number, height: number) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  const words = new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.length / BYTES);
  for (let y = 0; y < height; y++) {
    for (let x = 0, at = y * stride; x < width; x++, at++) {
      if (words[at] === 0) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  }
  if (right === 0) return { left: 0, top: 0, right: 1, bottom: 1 };
  return {
    left: Math.max(0, left - MARGIN),
    top: Math.max(0, top - MARGIN),
    right: Math.min(width, right + MARGIN),
    bottom: Math.min(height, bottom + MARGIN),
  };
}

/** Takes the alpha out of the colours, which the renderer has multiplied in. */
function straighten(data: Uint8Array): void {
  for (let at = 0; at < data.length; at += BYTES) {
    const alpha = data[at + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let i = at; i < at + 3; i++) data[i] = Math.min(255, Math.round((data[i]! * 255) / alpha));
  }
}
