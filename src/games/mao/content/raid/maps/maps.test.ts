import { expect, test } from 'vitest';
import { raidMaps } from './index.ts';

test('every map has three crate areas far from the landing point, and at least five houses', () => {
  for (const { name, width, height, parts } of raidMaps) {
    const partsNamed = (word: string) => parts.filter((part) => part.name?.includes(word));
    const [crates, houses] = [partsNamed('bx'), partsNamed('h')];
    expect([name, width, height]).toEqual([name, 3040, 2000]);
    // The player has to explore the map to find them.
    expect([crates.length, crates.every(({ x = 0 }) => x > width / 2)]).toEqual([3, true]);
    expect(crates.filter((area) => area.width! < 150 || area.height! < 150)).toEqual([]);
    expect(houses.length).toBeGreaterThanOrEqual(5);
    expect(houses.every((part) => part.part === 'component')).toBe(true);
  }
});
