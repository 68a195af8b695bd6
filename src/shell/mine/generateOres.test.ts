/*
 * Runs `generateOres` on small ore tables and checks the grid it returns, in which the index of a
 * line is its number. The layers alone give a fixed result that can be compared block by block.
 * Veins depend on `Math.random`, so one test pins it and another measures shares over many blocks.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { OreRow } from './generateOres.ts';
import { COLUMN_COUNT, generateOres } from './generateOres.ts';

const ore = (Icon: string, UpLine: number, DownLine: number): OreRow => ({ Icon, UpLine, DownLine, Hp: 1 });

/** The first three rows of a table are layers, which fill their lines. */
const layers = [ore('soil', 1, 400), ore('stone', 401, 402), ore('coal', 403, 404)];

// Without this, the pinned `Math.random` would leak into the overlap test, where iron would then
// replace every block.
afterEach(() => vi.restoreAllMocks());

test('only the surface of a mine has gaps', () => {
  const lines = generateOres(layers);

  const [surface, ...linesBelow] = lines.map((line) => line.map((ore) => ore?.Icon ?? '-'));
  expect(surface!.join(' ')).toBe('- - - - - soil soil soil soil - - - - -');
  const fullLines = (icon: string, count: number) => Array(count).fill(Array(COLUMN_COUNT).fill(icon));
  expect(linesBelow).toEqual([...fullLines('soil', 400), ...fullLines('stone', 2), ...fullLines('coal', 2)]);
});

test('a vein stays between its first and last line', () => {
  // Every block that can become copper does.
  vi.spyOn(Math, 'random').mockReturnValue(0);

  const [firstLine, lastLine] = [399, 401];
  const lines = generateOres([...layers, ore('copper', firstLine, lastLine)]);

  const linesWithCopper = [...lines.keys()].filter((i) => lines[i]!.some((ore) => ore?.Icon === 'copper'));
  expect(linesWithCopper).toEqual([firstLine, firstLine + 1, lastLine]);
});

test('where veins overlap, the later ore replaces the earlier one', () => {
  const soilLines = { from: 1, to: 400 };
  const copper = ore('copper', soilLines.from, soilLines.to);
  const iron = ore('iron', soilLines.from, soilLines.to);

  // Real randomness is enough here: 400 lines of 14 columns give 5,600 blocks, whose shares
  // scatter far less than the tolerance of 0.05.
  const lines = generateOres([...layers, copper, iron]);

  const blocks = lines.slice(soilLines.from, soilLines.to + 1).flat();
  const shareOf = (name: string) => blocks.filter((ore) => ore?.Icon === name).length / blocks.length;
  // Each vein replaces 30 % of the blocks, first copper, then iron.
  expect(shareOf('iron')).toBeCloseTo(0.3, 1);
  expect(shareOf('copper')).toBeCloseTo(0.3 * 0.7, 1);
  expect(shareOf('soil')).toBeCloseTo(0.7 * 0.7, 1);
});
