import { expect, test } from 'vitest';
import { generateOres } from './generateOres.ts';

const ore = (Icon: string, UpLine: number, DownLine: number) => ({ Icon, UpLine, DownLine, Hp: 1 });

test('layers fill a mine from its first to its last line', () => {
  const soil = ore('soil', 1, 400);
  const stone = ore('stone', 401, 402);

  const lines = generateOres([soil, stone, ore('coal', 403, 404)]);

  expect(lines).toHaveLength(405);
  // The entrance.
  expect(lines[0]!.map((ore) => ore?.Icon ?? '-').join(' ')).toBe('- - - - - soil soil soil soil - - - - -');
  expect(lines[401]).toEqual(Array(14).fill(stone));
});

test('veins fill three tenths of a layer, and later ones replace earlier ones', () => {
  const layers = [ore('soil', 1, 400), ore('stone', 401, 402), ore('coal', 403, 404)];

  const lines = generateOres([...layers, ore('copper', 1, 400), ore('iron', 1, 400)]);

  const cells = lines.slice(1, 401).flat();
  const shareOf = (name: string) => cells.filter((ore) => ore?.Icon === name).length / cells.length;
  expect(shareOf('iron')).toBeCloseTo(0.3, 1);
  expect(shareOf('copper')).toBeCloseTo(0.7 * 0.3, 1);
  expect(shareOf('soil')).toBeCloseTo(0.7 * 0.7, 1);
});
