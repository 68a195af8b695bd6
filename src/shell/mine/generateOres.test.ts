import { expect, test } from 'vitest';
import { generateOres } from './generateOres.ts';

const ore = (Icon: string, UpLine: number, DownLine: number) => ({ Icon, UpLine, DownLine, Hp: 1 });

test('layers fill a mine, and later veins replace earlier ones', () => {
  const rows = [ore('soil', 1, 400), ore('stone', 401, 402), ore('coal', 403, 404)];
  const lines = generateOres([...rows, ore('copper', 1, 400), ore('iron', 1, 400)]);
  expect(lines).toHaveLength(405);
  expect(lines[0]!.map((ore) => ore?.Icon ?? '-').join(' ')).toBe('- - - - - soil soil soil soil - - - - -');
  expect(lines[401]).toEqual(Array(14).fill(rows[1]));
  const cells = lines.slice(1, 401).flat();
  const share = (name: string) => cells.filter((ore) => ore?.Icon === name).length / cells.length;
  expect(share('iron')).toBeCloseTo(0.3, 1);
  expect(share('copper')).toBeCloseTo(0.21, 1);
  expect(share('soil')).toBeCloseTo(0.49, 1);
});
