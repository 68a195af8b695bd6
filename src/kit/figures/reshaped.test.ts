/*
 * Renders one drawing twice, shifted as a whole and with each point moved by `reshaped`, then
 * compares the pixels channel by channel.
 */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import { clipped, disc, moved, oval, stroke } from '../art/shapes.ts';
import { reshaped } from './reshaped.ts';

const drawnPixels = (svg: string) =>
  new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="80" height="60">${svg}</svg>`).render().pixels;

/** Smoothed edges can look slightly different. Colour values range from 0 to 255. */
const MAX_COLOR_DIFFERENCE = 40;

/** Two leaves, which use the same clip path, and an oval. */
function drawingWithCurvesAndClips(): string {
  const leaf = `<path d="M0 0L9 9Q20 0 9 -9Z" fill="#e33"${stroke('#222222', 2)}/>`;
  const clippedLeaf = clipped('disc', disc(6, 0, 6, 'none'), leaf);
  const [degrees, scale] = [30, 1.5];
  // The first leaf is also rotated and enlarged, so `reshaped` must convert the shift into the
  // coordinates inside its group.
  const twoLeaves = moved(12, 20, clippedLeaf, degrees, scale) + moved(30, 30, clippedLeaf);
  return twoLeaves + oval(30, 12, 9, 4, '#3a6');
}

test('moving each point of a drawing has the same result as moving the whole drawing', () => {
  const drawing = drawingWithCurvesAndClips();
  const [dx, dy] = [20, 10];

  const movedDrawing = drawnPixels(moved(dx, dy, drawing));
  const reshapedDrawing = drawnPixels(reshaped(drawing, ([x, y]) => [x + dx, y + dy]));

  // 80 × 60 pixels with 4 channels give 19200 values, few enough to spread into `Math.max`.
  const differences = movedDrawing.map((value, i) => Math.abs(value - reshapedDrawing[i]!));
  expect(Math.max(...differences)).toBeLessThan(MAX_COLOR_DIFFERENCE);
  // Without this check, two empty pictures would pass the comparison above.
  expect(Math.max(...movedDrawing), 'something is drawn').toBe(255);
});
