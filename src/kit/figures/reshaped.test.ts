import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import { clipped, disc, moved, oval, stroke } from '../art/shapes.ts';
import { reshaped } from './reshaped.ts';

const drawnPixels = (svg: string) =>
  new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="80" height="60">${svg}</svg>`).render().pixels;

test('moving all points of a drawing has the same result as moving the drawing', () => {
  const stripes = `<path d="M0 0L9 9Q20 0 9 -9Z" fill="#e33"${stroke('#222222', 2)}/>`;
  const clippedStripes = clipped('disc', disc(6, 0, 6, 'none'), stripes);
  // Both copies use the same clip path.
  const drawing =
    moved(12, 20, clippedStripes, 30, 1.5) + moved(30, 30, clippedStripes) + oval(30, 12, 9, 4, '#3a6');

  const original = drawnPixels(moved(20, 10, drawing));
  const reshapedDrawing = drawnPixels(reshaped(drawing, ([x, y]) => [x + 20, y + 10]));

  const differences = original.map((value, i) => Math.abs(value - reshapedDrawing[i]!));
  expect(Math.max(...differences)).toBeLessThan(40);
  expect(Math.max(...original)).toBe(255);
});
