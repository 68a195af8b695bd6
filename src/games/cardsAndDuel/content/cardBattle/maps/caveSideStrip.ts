import type { Art } from '#kit';
import { art, at, Chance, compose, crystals, mirrored, palettes, rock, scaled } from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';

/** Distances between two rows of stones and between two stones of a row, in pixels. */
const [ROW_SPACING, STONE_SPACING] = [54, 84];
/** The rows repeat after this number. Together they are higher than a screen. */
const ROW_COUNT = 15;
/** The highest crystals reach up over this number of rows. */
const CRYSTAL_ROW_COUNT = 4;

const { cave } = palettes;
/** Mostly rocks, and a few crystals. */
const STONES: readonly Art[] = [
  ...[1, 2, 3, 4, 5, 6, 7].map((seed) => rock(cave, seed)),
  crystals('#7fe0f0'),
  crystals('#c78aff'),
];

function createRow(random: Chance): readonly Art[] {
  const firstX = random.between(40, 76);
  return [0, 1, 2].map((i) => {
    const scale = random.between(0.65, 1.3);
    const stone = scaled(scale, random.pick(STONES));
    const x = Math.min(firstX + i * STONE_SPACING + random.between(-18, 18), MAP_MARGINS.side - 52 * scale);
    return at(
      Math.max(x, 52 * scale),
      random.between(-14, 14),
      random.next() < 0.5 ? stone : mirrored(stone),
    );
  });
}

const random = new Chance(7);
const rows = Array.from({ length: ROW_COUNT }, () => createRow(random));

/** A tile for both sides of the cave, with stones of different sizes in irregular positions. */
export const caveSideStrip: Art = art(
  MAP_MARGINS.side,
  ROW_COUNT * ROW_SPACING,
  compose(
    ...Array.from({ length: ROW_COUNT + CRYSTAL_ROW_COUNT + 1 }, (_, i) =>
      rows[i % ROW_COUNT]!.map((stone) => at(0, i * ROW_SPACING, stone)),
    ).flat(),
  ).svg,
);
