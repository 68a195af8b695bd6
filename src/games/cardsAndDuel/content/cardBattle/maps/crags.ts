import type { Art } from '#kit';
import { art, at, Chance, compose, crystals, mirrored, palettes, rock, scaled } from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';

/** Between rows of stones, and between stones, px. */
const [ROW, APART] = [54, 84];
/** After so many rows they begin again: higher than a screen. */
const ROWS = 15;
/** So many rows the highest crystals reach up. */
const REACH = 4;

const { cave } = palettes;
/** Rocks are the most, crystals stand out. */
const KINDS: readonly Art[] = [
  ...[1, 2, 3, 4, 5, 6, 7].map((seed) => rock(cave, seed)),
  crystals('#7fe0f0'),
  crystals('#c78aff'),
];

function row(chance: Chance): readonly Art[] {
  const start = chance.between(40, 76);
  return [0, 1, 2].map((i) => {
    const size = chance.between(0.65, 1.3);
    const stone = scaled(size, chance.pick(KINDS));
    const x = Math.min(start + i * APART + chance.between(-18, 18), MAP_MARGINS.side - 52 * size);
    return at(Math.max(x, 52 * size), chance.between(-14, 14), chance.next() < 0.5 ? stone : mirrored(stone));
  });
}

const chance = new Chance(7);
const rows = Array.from({ length: ROWS }, () => row(chance));

/** What a cave ends with at both sides: stones of all sizes, in no order. */
export const crags: Art = art(
  MAP_MARGINS.side,
  ROWS * ROW,
  compose(
    ...Array.from({ length: ROWS + REACH + 1 }, (_, i) =>
      rows[i % ROWS]!.map((stone) => at(0, i * ROW, stone)),
    ).flat(),
  ).svg,
);
