import { expect, test } from 'vitest';
import type { FigureSource, Rig } from '#kit';
import { person } from '#kit';
import type { DrawnFigures } from './drawFigures.ts';
import { drawFigures } from './drawFigures.ts';

const BODY_MARKUP = '<rect x="-10" y="-30" width="20" height="20"/>';

/** Draws a figure that has only a body. */
function drawBody(rig: Rig): Promise<DrawnFigures> {
  const source: FigureSource = {
    content: 'figures',
    path: 'trial/1',
    scale: 1,
    rig,
    actions: [],
    skins: [['plain', () => ({ body: BODY_MARKUP })]],
    extras: [],
  };
  return drawFigures(source, { type: 'png', resolution: 1 });
}

test('a part of a figure keeps the position where it was drawn', async () => {
  const { data } = await drawBody(person());

  // One empty pixel is left on each side.
  expect(Object.values(data.pictures)).toMatchObject([{ x: -10 - 1, y: -30 - 1 }]);
});

test.each([
  { name: 'wing', bone: 'wings' },
  { name: 'wing', bone: 'chest', bends: ['wings'] },
])('a figure is refused if its slot %o has an unknown bone', async (slot) => {
  const rig = person();

  const drawing = drawBody({ ...rig, slots: [...rig.slots, slot] });

  await expect(drawing).rejects.toThrow('trial/1 / wing: unknown bone "wings"; available: ');
});
