/*
 * Runs small one-square figures through `drawFigures` and checks what comes back. One test reads
 * the picture offsets in the returned data, the other expects a rejection that names the file, the
 * slot and the bone.
 */
import { expect, test } from 'vitest';
import type { FigureSource, Rig } from '#kit';
import { person } from '#kit';
import type { DrawnFigures } from './drawFigures.ts';
import { drawFigures } from './drawFigures.ts';

/** Draws a figure that has only a body, a square. */
function drawBody(rig: Rig, { x, y } = { x: 0, y: 0 }): Promise<DrawnFigures> {
  const body = `<rect x="${x}" y="${y}" width="20" height="20"/>`;
  const source: FigureSource = {
    content: 'figures',
    path: 'trial/1',
    scale: 1,
    rig,
    actions: [],
    skins: [['plain', () => ({ body })]],
    extraPictures: [],
  };
  return drawFigures(source, { type: 'png', resolution: 1 });
}

test('the picture of a body part keeps its position from the SVG drawing', async () => {
  const position = { x: -10, y: -30 };

  const { data } = await drawBody(person(), position);

  // One empty pixel is left on each side.
  expect(Object.values(data.pictures)).toMatchObject([{ x: position.x - 1, y: position.y - 1 }]);
});

// In the second case `bone` is known, so the error can only come from the check of `bends`.
test.each([
  { name: 'wing', bone: 'missing' },
  { name: 'wing', bone: 'chest', bends: ['missing'] },
])('a figure is refused if its slot %o has an unknown bone', async (slot) => {
  const rig = person();

  const drawing = drawBody({ ...rig, slots: [...rig.slots, slot] });

  // A string matches any part of the message, so the list of available bones may change freely.
  await expect(drawing).rejects.toThrow('trial/1 / wing: unknown bone "missing"; available: ');
});
