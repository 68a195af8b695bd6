import type { Art } from '#kit';
import { art, at, Chance, compose, crystals, mirrored, palettes, rock, scaled } from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';

/** Between rows of stones, and between stones, px. */
const [ROW_SPACING, STONE_SPACING] = [54, 84];
/** After so many rows they begin again: higher than a screen. */
const ROW_COUNT = 15;
/** So many rows the highest crystals reach up. */
const CRYSTAL_ROW_COUNT = 4;

const { cave } = palettes;
/** Rocks are the most, crystals stand out. */
const STONES: readonly Art[] = [
  ...[1, 2, 3, 4, 5, 6, 7].map((seed) => rock(cave, seed)),
  crystals('#7fe0f0'),
  crystals('#c78aff'),
];

function createRow(chance: Chance): readonly Art[] {
  const firstX = chance.between(40, 76);
  return [0, 1, 2].map((i) => {
    const scale = chance.between(0.65, 1.3);
    const stone = scaled(scale, chance.pick(STONES));
    const x = Math.min(firstX + i * STONE_SPACING + chance.between(-18, 18), MAP_MARGINS.side - 52 * scale);
    return at(
      Math.max(x, 52 * scale),
      chance.between(-14, 14),
      chance.next() < 0.5 ? stone : mirrored(stone),
    );
  });
}

const chance = new Chance(7);
const rows = Array.from({ length: ROW_COUNT }, () => createRow(chance));

/** What a cave ends with at both sides: stones of all sizes, in no order. */
export const caveSideStrip: Art = art(
  MAP_MARGINS.side,
  ROW_COUNT * ROW_SPACING,
  compose(
    ...Array.from({ length: ROW_COUNT + CRYSTAL_ROW_COUNT + 1 }, (_, i) =>
      rows[i % ROW_COUNT]!.map((stone) => at(0, i * ROW_SPACING, stone)),
    ).flat(),
  ).svg,
);
