/*
 * Turns the letters of a `MapPlan` into a map component. The rows become letters with pixel
 * positions, and from these come the decorations, exits, start and enemy marks. Low decorations
 * are painted into one background, while tall ones are separate children at the end. The child
 * indexes given by the plan must follow each other without overlapping, as the marks are sorted by
 * them.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  Chance,
  component,
  groundTile,
  picture,
  place,
  shape,
  sideStrips,
  tiledBeyondMap,
  woodsBeside,
} from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import type { MapPlan } from './MapPlan.ts';
import { CELL_SIZE_PX } from './MapPlan.ts';
import { mapEntrance } from './mapEntrance.ts';

/**
 * The marks have pages for the levels 0 to 40. The cave's boss Z already uses 40, so a plan with
 * higher levels needs a higher value here.
 */
const MAX_LEVEL = 40;
/** Maximum distance between a decoration and the middle of its square. */
const MAX_SCATTER_PX = 30;

/**
 * A decoration is tall if a fighter can be behind it: it has at least this height, and is not at the upper edge, where
 * nobody can go.
 */
const TALL_DECORATION = { minHeight: 90, minY: 240 } as const;

/** Marks the position of an enemy. The page is its level. */
const enemyMark = component('EnemyMark', 1, 1, {
  controllers: { lv: Array.from({ length: MAX_LEVEL + 1 }, (_, lv) => String(lv)) },
  parts: [],
});

interface Letter {
  readonly letter: string;
  readonly x: number;
  readonly y: number;
}

const lettersOf = (rows: readonly string[]): Letter[] =>
  rows.flatMap((row, y) =>
    [...row].map((letter, x) => ({ letter, x: (x + 0.5) * CELL_SIZE_PX, y: (y + 0.5) * CELL_SIZE_PX })),
  );

/** Creates the component "cardMap0" to "cardMap4". The game finds the start, exits and enemies by their names. */
export function cardMap(id: number, plan: MapPlan): ComponentSource {
  const {
    firstChildIndexes,
    palette,
    ground,
    roads,
    ponds,
    decorations,
    topEdge,
    sideScenery,
    firstLevel,
    bossLevels = {},
  } = plan;
  // Any whitespace separates rows, so the indentation in a plan is harmless, but an empty square
  // must be a dot and not a space.
  const rows = plan.rows.trim().split(/\s+/);
  // Only the first row sets the width, so all rows need the same length. 24 letters and 11 rows
  // give 2880 × 1320 px.
  const [width, height] = [rows[0]!.length * CELL_SIZE_PX, rows.length * CELL_SIZE_PX];
  const letters = lettersOf(rows);
  const lettersIn = (wantedLetters: string) => letters.filter(({ letter }) => wantedLetters.includes(letter));
  const placeEnemyMark = (name: string, index: number, level: number, { x, y }: Letter): PartSource =>
    place(enemyMark, { name, index, x, y, initialPages: { lv: String(level) } });

  // Moves the decorations a little, so that they don't stand in rows.
  const random = new Chance(id);
  const randomOffset = () => random.between(-MAX_SCATTER_PX, MAX_SCATTER_PX);
  // Both offsets are drawn in reading order from one `Chance`, so adding a decoration also shifts
  // those after it.
  const placedDecorations = letters.flatMap(({ letter, x, y }) =>
    decorations[letter] ? { art: decorations[letter], x: x + randomOffset(), y: y + randomOffset() } : [],
  );
  // `y` includes the random offset. The second row reaches at most 180 + 30 = 210 and is never
  // tall; the third starts at 300 - 30 = 270 and can be.
  const isTall = ({ art, y }: (typeof placedDecorations)[number]) =>
    -art.y >= TALL_DECORATION.minHeight && y > TALL_DECORATION.minY;
  const background = component(`CardLand${id}`, width, height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, ground), tiledBeyondMap({ width, height })),
      shape('drawing', { width, height, paths: roads }),
      ...ponds.map(({ x, y, art }) => picture(art, { x, y })),
      ...('svg' in sideScenery
        ? sideStrips({ width, height }, sideScenery)
        : woodsBeside({ width, height }, sideScenery)),
      picture(topEdge, {
        x: -MAP_MARGINS.side,
        width: width + 2 * MAP_MARGINS.side,
        height: topEdge.height,
        tiled: true,
      }),
      ...placedDecorations
        .filter((decoration) => !isTall(decoration))
        .map(({ art, x, y }) => picture(art, { x, y })),
    ],
  });
  // Sorted by letter, so the child indexes follow the target maps and not the positions in the
  // plan.
  const exits = lettersIn('ABCDE')
    .sort((a, b) => a.letter.localeCompare(b.letter))
    .map(({ letter, x, y }, i) => {
      // Taken from the alphabet and not from `i`: with only B and D in a plan, the exits are still
      // "map1" and "map3".
      const targetMapId = String('ABCDE'.indexOf(letter));
      return place(mapEntrance, {
        name: `map${targetMapId}`,
        index: firstChildIndexes.exits + i,
        x,
        y,
        initialPages: { ID: targetMapId },
      });
    });
  // Bosses and enemies are numbered in reading order. A letter may occur repeatedly: the desert's
  // two X become "boss0" and "boss1", both of level 12. A digit 3 there gives level 8 + 3 - 1 =
  // 10.
  const parts = [
    ...lettersIn('@').map(({ x, y }) =>
      shape('none', { name: 'player', index: firstChildIndexes.start, x, y }),
    ),
    ...exits,
    ...lettersIn(Object.keys(bossLevels).join('')).map((position, i) =>
      placeEnemyMark(`boss${i}`, (firstChildIndexes.bosses ?? 0) + i, bossLevels[position.letter]!, position),
    ),
    ...lettersIn('123456789').map((position, i) =>
      placeEnemyMark(
        `small${i}`,
        firstChildIndexes.enemies + i,
        firstLevel + Number(position.letter) - 1,
        position,
      ),
    ),
  ];
  // The tall decorations come last and without an index, so their number doesn't move the marks.
  return component(`cardMap${id}`, width, height, {
    id: plan.id,
    clickThrough: true,
    parts: [
      place(background, { index: 0 }),
      ...parts.sort((a, b) => a.index! - b.index!),
      ...placedDecorations.filter(isTall).map(({ art, x, y }, i) => picture(art, { name: `tall${i}`, x, y })),
    ],
  });
}
