import type { ComponentSource, PartSource } from '#kit';
import {
  Chance,
  component,
  groundTile,
  picture,
  place,
  shape,
  sideStrips,
  tiledBeyond,
  woodsBeside,
} from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { entrance } from './entrance.ts';
import type { MapPlan } from './MapPlan.ts';
import { CELL } from './MapPlan.ts';

const HIGHEST_LEVEL = 40;
/** How far things stand from the middle of their squares, in px. */
const SCATTER = 30;

/** From here on somebody can stand behind a thing, but not so far up on a map that nobody comes there. */
const TALL = { height: 90, below: 240 } as const;

/** Where an enemy waits, and how strong it is. */
const enemyMark = component('EnemyMark', 1, 1, {
  controllers: { lv: Array.from({ length: HIGHEST_LEVEL + 1 }, (_, lv) => String(lv)) },
  parts: [],
});

interface Letter {
  readonly letter: string;
  readonly x: number;
  readonly y: number;
}

const lettersOf = (rows: readonly string[]): Letter[] =>
  rows.flatMap((row, y) =>
    [...row].map((letter, x) => ({ letter, x: (x + 0.5) * CELL, y: (y + 0.5) * CELL })),
  );

/** "cardMap0" to "cardMap4". The rules know starts, ways out and enemies by their names and places. */
export function cardMap(id: number, plan: MapPlan): ComponentSource {
  const { index, palette, ground, ways, ponds, things, horizon, woods, level, bosses = {} } = plan;
  const rows = plan.rows.trim().split(/\s+/);
  const [width, height] = [rows[0]!.length * CELL, rows.length * CELL];
  const letters = lettersOf(rows);
  const among = (set: string) => letters.filter(({ letter }) => set.includes(letter));
  const mark = (name: string, at: number, lv: number, { x, y }: Letter): PartSource =>
    place(enemyMark, { name, index: at, x, y, initialPages: { lv: String(lv) } });

  // Nature plants in no rows.
  const chance = new Chance(id);
  const aside = () => chance.between(-SCATTER, SCATTER);
  const scenery = letters.flatMap(({ letter, x, y }) =>
    things[letter] ? { art: things[letter], x: x + aside(), y: y + aside() } : [],
  );
  const isTall = ({ art, y }: (typeof scenery)[number]) => -art.y >= TALL.height && y > TALL.below;
  const land = component(`CardLand${id}`, width, height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, ground), tiledBeyond({ width, height })),
      shape('drawing', { width, height, paths: ways }),
      ...ponds.map(({ x, y, art }) => picture(art, { x, y })),
      ...('svg' in woods ? sideStrips({ width, height }, woods) : woodsBeside({ width, height }, woods)),
      picture(horizon, {
        x: -MAP_MARGINS.side,
        width: width + 2 * MAP_MARGINS.side,
        height: horizon.height,
        tiled: true,
      }),
      ...scenery.filter((thing) => !isTall(thing)).map(({ art, x, y }) => picture(art, { x, y })),
    ],
  });
  const exits = among('ABCDE')
    .sort((a, b) => a.letter.localeCompare(b.letter))
    .map(({ letter, x, y }, i) => {
      const goal = String('ABCDE'.indexOf(letter));
      return place(entrance, { name: `map${goal}`, index: index.map + i, x, y, initialPages: { ID: goal } });
    });
  const parts = [
    ...among('@').map(({ x, y }) => shape('none', { name: 'player', index: index.player, x, y })),
    ...exits,
    ...among(Object.keys(bosses).join('')).map((at, i) =>
      mark(`boss${i}`, (index.boss ?? 0) + i, bosses[at.letter]!, at),
    ),
    ...among('123456789').map((at, i) =>
      mark(`small${i}`, index.small + i, level + Number(at.letter) - 1, at),
    ),
  ];
  return component(`cardMap${id}`, width, height, {
    id: plan.id,
    clickThrough: true,
    parts: [
      place(land, { index: 0 }),
      ...parts.sort((a, b) => a.index! - b.index!),
      ...scenery.filter(isTall).map(({ art, x, y }, i) => picture(art, { name: `tall${i}`, x, y })),
    ],
  });
}
