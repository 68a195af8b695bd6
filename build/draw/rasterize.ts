import { Resvg } from '@resvg/resvg-js';
import type { Art } from '#kit';
import { fontFile } from './font.ts';

/** A drawn picture without its empty edges: RGBA without premultiplied alpha, row by row. */
export interface Bitmap {
  /** In pixels. */
  readonly width: number;
  readonly height: number;
  readonly data: Uint8Array;
  /** Top left corner in design pixels, relative to the drawing's origin. */
  readonly x: number;
  readonly y: number;
}

const BYTES_PER_PIXEL = 4;
/** Empty pixels that are kept around the content, so that rotated pictures have smooth edges. */
const MARGIN_PX = 1;

/** Draws a picture with `resolution` pixels per design pixel. */
export function rasterize(art: Art, resolution: number): Bitmap {
  const width = Math.ceil(art.width * resolution);
  const height = Math.ceil(art.height * resolution);
  const pixels = renderWithSize(art, resolution, width, height);
  const box = visiblePixelBox(pixels, width, height);
  const data = copyPixelsInBox(pixels, width, box);
  unpremultiply(data);
  return {
    width: box.right - box.left,
    height: box.bottom - box.top,
    data,
    x: art.x + box.left / resolution,
    y: art.y + box.top / resolution,
  };
}

interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** Returns the pixels in a box of a canvas. */
function copyPixelsInBox(
  pixels: Uint8Array,
  canvasWidth: number,
  { left, top, right, bottom }: Box,
): Uint8Array {
  const rowBytes = (right - left) * BYTES_PER_PIXEL;
  const copy = new Uint8Array(rowBytes * (bottom - top));
  for (let y = top; y < bottom; y++) {
    const start = (y * canvasWidth + left) * BYTES_PER_PIXEL;
    copy.set(pixels.subarray(start, start + rowBytes), (y - top) * rowBytes);
  }
  return copy;
}

/** Returns the pixels of a picture with this width and height, in premultiplied colours. */
function renderWithSize(art: Art, resolution: number, width: number, height: number): Uint8Array {
  const drawing = parseDrawing(art, resolution, width, height);
  // The renderer crashes if shapes are far outside the canvas. Such a drawing needs a canvas larger than the picture.
  const bounds = boundsOfShapes(drawing, art, resolution);
  const canvasWidth = safeCanvasLength(width, bounds.left, bounds.right);
  const canvasHeight = safeCanvasLength(height, bounds.top, bounds.bottom);
  const needsLargerCanvas = canvasWidth > width || canvasHeight > height;
  if (!needsLargerCanvas) return drawing.render().pixels;
  const { pixels } = parseDrawing(art, resolution, canvasWidth, canvasHeight).render();
  const pictureBox = { left: 0, top: 0, right: width, bottom: height };
  return copyPixelsInBox(pixels, canvasWidth, pictureBox);
}

/** Returns the bounds of all shapes in pixels, relative to the top left corner of the picture. */
function boundsOfShapes(drawing: Resvg, art: Art, resolution: number): Box {
  const shapes = drawing.getBBox();
  // An empty picture has no bounds.
  if (!shapes) return { left: 0, top: 0, right: 0, bottom: 0 };
  const left = (shapes.x - art.x) * resolution;
  const top = (shapes.y - art.y) * resolution;
  return { left, top, right: left + shapes.width * resolution, bottom: top + shapes.height * resolution };
}

/**
 * Returns the width or height of a canvas for shapes from `start` to `end`. The picture begins at 0. The renderer crashes
 * if translucent shapes are more than two canvas sizes away, as when a small picture shows part of a wide scene.
 */
function safeCanvasLength(pictureLength: number, start: number, end: number): number {
  const wholeLength = Math.max(end, pictureLength) - Math.min(start, 0);
  // The whole drawing is shorter than two canvases of this length, so no shape is too far away.
  return Math.max(pictureLength, Math.ceil(wholeLength * 0.6));
}

/** Prepares a picture for the renderer, at the upper left corner of a canvas with this width and height in pixels. */
function parseDrawing(art: Art, resolution: number, width: number, height: number): Resvg {
  // The area that fits on the canvas, in design pixels.
  const viewBox = `${art.x} ${art.y} ${width / resolution} ${height / resolution}`;
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ` +
    `width="${width}" height="${height}" viewBox="${viewBox}">${art.svg}</svg>`;
  const fontFiles = art.svg.includes('<text') ? [fontFile] : [];
  try {
    return new Resvg(svg, { font: { loadSystemFonts: false, fontFiles } });
  } catch (error) {
    throw new Error(`${error} in ${markupNearError(svg, String(error))}`);
  }
}

/** Returns the SVG text around the position in an error message of the renderer. */
function markupNearError(svg: string, message: string): string {
  const position = Number(/:(\d+)$/.exec(message)?.[1] ?? 0);
  return svg.slice(Math.max(0, position - 80), position + 20);
}

/** Returns the bounds of the visible pixels with a small margin around them. An empty picture gets one pixel. */
function visiblePixelBox(pixels: Uint8Array, width: number, height: number): Box {
  let [left, top, right, bottom] = [width, height, 0, 0];
  const values = pixelValues(pixels);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const isEmptyPixel = values[y * width + x] === 0;
      if (isEmptyPixel) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y + 1);
    }
  }
  const isEmptyPicture = right === 0;
  if (isEmptyPicture) return { left: 0, top: 0, right: 1, bottom: 1 };
  return {
    left: Math.max(0, left - MARGIN_PX),
    top: Math.max(0, top - MARGIN_PX),
    right: Math.min(width, right + MARGIN_PX),
    bottom: Math.min(height, bottom + MARGIN_PX),
  };
}

/** Returns a view of the data with one number for each pixel. */
export function pixelValues({ buffer, byteOffset, length }: Uint8Array): Uint32Array {
  return new Uint32Array(buffer, byteOffset, length / BYTES_PER_PIXEL);
}

/** Converts premultiplied colours, as the renderer returns them, to straight ones. */
function unpremultiply(data: Uint8Array): void {
  for (let position = 0; position < data.length; position += BYTES_PER_PIXEL) {
    const alpha = data[position + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let i = position; i < position + 3; i++)
      data[i] = Math.min(255, Math.round((data[i]! * 255) / alpha));
  }
}
