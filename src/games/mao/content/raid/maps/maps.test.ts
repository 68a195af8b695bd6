import { expect, test } from 'vitest';
import { raidMaps } from './index.ts';

const MIN_CRATE_AREA_SIZE_PX = 150;

test('every map has three crate areas far from the landing point, and at least five houses', () => {
  for (const { name, width, height, parts } of raidMaps) {
    const partsNamed = (word: string) => parts.filter((part) => part.name?.includes(word));
    // The game finds crate areas and houses by these names.
    const [crateAreas, houses] = [partsNamed('bx'), partsNamed('h')];

    expect({ width, height }, name).toEqual({ width: 3040, height: 2000 });
    expect(crateAreas, name).toHaveLength(3);
    for (const area of crateAreas) {
      // The cat lands on the left, so the player has to explore the map to find the crates.
      expect(area.x, name).toBeGreaterThan(width / 2);
      expect(area.width, name).toBeGreaterThanOrEqual(MIN_CRATE_AREA_SIZE_PX);
      expect(area.height, name).toBeGreaterThanOrEqual(MIN_CRATE_AREA_SIZE_PX);
    }
    expect(houses.length, name).toBeGreaterThanOrEqual(5);
    // Only a component can have a roof that becomes transparent.
    for (const house of houses) expect(house.part, name).toBe('component');
  }
});
