import { expect, test } from 'vitest';
import type { OreRow } from './generateOres.ts';
import { COLUMN_COUNT, generateOres } from './generateOres.ts';

const ore = (Icon: string, UpLine: number, DownLine: number): OreRow => ({ Icon, UpLine, DownLine, Hp: 1 });

const layers = [ore('soil', 1, 400), ore('stone', 401, 402), ore('coal', 403, 404)];
const veins = [ore('copper', 1, 400), ore('iron', 1, 400)];

test('layers fill the lines of a mine below a surface with few blocks', () => {
  const lines = generateOres([...layers, ...veins]);

  const [surface, ...linesBelow] = lines.map((line) => line.map((ore) => ore?.Icon ?? '-'));
  expect(surface!.join(' ')).toBe('- - - - - soil soil soil soil - - - - -');
  expect(linesBelow).toHaveLength(404);
  expect(linesBelow[401 - 1]).toEqual(Array(COLUMN_COUNT).fill('stone'));
});

test('where veins overlap, later ones replace earlier ones', () => {
  const lines = generateOres([...layers, ...veins]);

  const blocks = lines.slice(1, 401).flat();
  const shareOf = (name: string) => blocks.filter((ore) => ore?.Icon === name).length / blocks.length;
  // Each vein replaces 30 % of the blocks.
  expect(shareOf('iron')).toBeCloseTo(0.3, 1);
  expect(shareOf('copper')).toBeCloseTo(0.3 * 0.7, 1);
  expect(shareOf('soil')).toBeCloseTo(0.7 * 0.7, 1);
});
