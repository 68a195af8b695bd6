import { expect, test } from 'vitest';
import { person } from '#kit';
import { drawFigures } from './drawFigures.ts';

test('a part of a figure keeps the position where it was drawn', async () => {
  const body = '<rect x="-10" y="-30" width="20" height="20"/>';
  const { data } = await drawFigures(
    {
      content: 'figures',
      path: 'trial/1',
      scale: 1,
      rig: person(),
      actions: [],
      skins: [['plain', () => ({ body })]],
      extras: [],
    },
    { type: 'png', resolution: 1 },
  );
  // One empty pixel is left on each side.
  expect(Object.values(data.pictures)).toMatchObject([{ x: -11, y: -31 }]);
});
