import { expect, test } from 'vitest';
import { raidMaps } from './index.ts';

test('every map has room for soldiers, crates for whoever goes far, and houses that are found by their names', () => {
  for (const { name, width, height, parts } of raidMaps) {
    const named = (word: string) => parts.filter((part) => part.name?.includes(word));
    const [crates, houses] = [named('bx'), named('h')];
    expect([name, width, height]).toEqual([name, 3040, 2000]);
    // Few, and none for whoever only looks around where the cat has come down.
    expect([crates.length, crates.every(({ x = 0 }) => x > width / 2)]).toEqual([3, true]);
    expect(crates.filter((area) => area.width! < 150 || area.height! < 150)).toEqual([]);
    expect(houses.length).toBeGreaterThanOrEqual(5);
    expect(houses.every((part) => part.part === 'component')).toBe(true);
  }
});
