/*
 * Draws the pictures of the benchmark on a canvas, so that no picture files are needed. Scenes
 * call `drawSheetOfSquares` directly, while the loader gets the same drawing through
 * `generatedFileSource`, whatever path it asks for.
 */
import { CanvasSource } from 'pixi.js';
import type { FileSource } from '#engine';

export const PICTURE_SIZE_PX = 32;
const SHEET_SIZE_PX = 512;

/** Draws a sheet of coloured squares. */
export function drawSheetOfSquares(): CanvasSource {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SHEET_SIZE_PX;
  const context = canvas.getContext('2d');
  if (context) drawSquares(context);
  return new CanvasSource({ resource: canvas });
}

function drawSquares(context: CanvasRenderingContext2D): void {
  const columns = SHEET_SIZE_PX / PICTURE_SIZE_PX;
  for (let i = 0; i < columns ** 2; i++) {
    const x = (i % columns) * PICTURE_SIZE_PX;
    const y = Math.floor(i / columns) * PICTURE_SIZE_PX;
    // Hues above 360 wrap around: the last of the 256 squares has 1785, which is shown as 345.
    context.fillStyle = `hsl(${i * 7} 70% 60%)`;
    context.fillRect(x, y, PICTURE_SIZE_PX, PICTURE_SIZE_PX);
  }
}

/** Returns the drawn sheet for every requested picture. */
export const generatedFileSource: FileSource = {
  readBytes: (_path, onLoad) => onLoad(new Uint8Array()),
  readPicture: (_path, onLoad) => onLoad(drawSheetOfSquares()),
  loadFont: (family, _path, onLoad) => onLoad(family),
};
