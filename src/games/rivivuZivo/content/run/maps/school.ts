/*
 * Turns a plan drawn in letters into one map component: pictures for the eye, and shapes with
 * names for the rules. The plan's text first gets an empty margin, and whatever is looked up by
 * letter afterwards counts squares with this margin included. Numbers written in the plan itself
 * don't include it and have to be moved first. Furniture is used twice, once for its pictures and
 * once for the areas it blocks, and those areas join the real walls in one list.
 */
import type { Block, ComponentSource, PartSource } from '#kit';
import { blocksOf, component, groundTile, palettes, picture, place, shape, tiledBeyond } from '#kit';
import { BOX_FOOT, boxes } from '../boxes.ts';
import { exitMark } from '../exitMark.ts';
import { field } from './fields.ts';
import { strewn } from './litter.ts';
import type { SchoolPlan, Thing } from './SchoolPlan.ts';
import { CELL, inPixels } from './SchoolPlan.ts';
import { thingsOnWalls } from './thingsOnWalls.ts';
import { wallsOf } from './walls.ts';

/** A letter's squares, in reading order. */
const placesOf = (rows: readonly string[], letter: string) =>
  rows.flatMap((row, y) => [...row].flatMap((each, x) => (each === letter ? [{ x, y }] : [])));

const middle = ({ x, y }: { readonly x: number; readonly y: number }) => ({
  x: (x + 0.5) * CELL,
  y: (y + 0.5) * CELL,
});

const lawn = groundTile(palettes.school, 'grass');
/** So many squares outside the walls are seen: whoever stands in a corner is not hidden by what lies over the game. */
const OUTSIDE = 2;

/**
 * Trimming drops the indentation of the text, so a row must begin and end with a visible square,
 * or it slides sideways. The first row sets the length of the empty rows and later the width of
 * the map.
 */
function rowsOf(plan: SchoolPlan): string[] {
  const beside = ' '.repeat(OUTSIDE);
  const rows = plan.rows
    .trim()
    .split('\n')
    .map((row) => beside + row.trim() + beside);
  const beyond = Array.from({ length: OUTSIDE }, () => ' '.repeat(rows[0]!.length));
  return [...beyond, ...rows, ...beyond];
}

/**
 * A field at x 8 in the plan lies at x 10 in the rows with their margin. Its size stays the same.
 */
const pushed = ({ x, y, width, height }: Block): Block => ({ x: x + OUTSIDE, y: y + OUTSIDE, width, height });

/** How far furniture stands from the lower edge of its square. */
const INSET = 8;

/** A kind of furniture, each piece with the row in which it stands. */
const piecesOf = (rows: readonly string[], letter: string, { art, cells, light }: Thing) =>
  placesOf(rows, letter)
    .filter((_, i) => i % cells === 0)
    .map(({ x, y }) => {
      // The foot is in the middle of all squares of a piece: with `cells` 2 and x 3 it is at 4 *
      // CELL, where squares 3 and 4 meet. The filter keeps every `cells`-th letter in reading
      // order, so the letters of a piece must stand side by side.
      const foot = { x: (x + cells / 2) * CELL, y: (y + 1) * CELL - INSET };
      return { y, part: picture(art, foot), light: light ? [picture(light, foot)] : [] };
    });

/** Where it leaves no way. Nobody squeezes himself between pieces side by side, or between them and a real wall. */
const furnitureWalls = (rows: readonly string[], letter: string, { depth = CELL - 14 }: Thing) =>
  blocksOf(rows, (x, y) => rows[y]?.[x] === letter).map(({ x, y, width, height }) => {
    // Any capital letter counts, so different kinds of furniture also close up. Small letters
    // leave the 2 px free.
    const isBeside = (column: number) =>
      rows.slice(y, y + height).some((row) => /[#A-Z]/.test(row[column] ?? ''));
    const leansOn = (row: number) => rows[row]?.slice(x, x + width).includes('#');
    const foot = (y + height) * CELL - INSET;
    // `depth` applies to the hindmost row only, and each further row adds a whole CELL. One row
    // with the usual depth begins 6 px below the upper edge of its square.
    const back = foot - (height - 1) * CELL - depth;
    const left = x * CELL + (isBeside(x - 1) ? 0 : 2);
    const right = (x + width) * CELL - (isBeside(x + width) ? 0 : 2);
    // With a wall behind, the area reaches at least the edge of the square, so no strip stays
    // open. A greater depth still counts.
    const top = leansOn(y - 1) ? Math.min(back, y * CELL) : back;
    const bottom = foot + (leansOn(y + height) ? INSET : 2);
    return { x: left, y: top, width: right - left, height: bottom - top };
  });

/**
 * A map from its plan. The rules read only the parts with names: "wall…", "mbx…", "Em…", "Npc…", "StarPoint" and
 * "HomePoint".
 */
export function school(id: number, plan: SchoolPlan): ComponentSource {
  const rows = rowsOf(plan);
  const at = (x: number, y: number) => rows[y]?.[x] ?? '';
  const [width, height] = [(rows[0]?.length ?? 0) * CELL, rows.length * CELL];
  const isWall = (x: number, y: number) => at(x, y) === '#';
  const things = Object.entries(plan.things);
  const furniture = things.flatMap(([letter, thing]) => piecesOf(rows, letter, thing));
  // What stands nearer covers what stands behind.
  furniture.sort((a, b) => a.y - b.y);

  // The position of the letter chooses the look: "b" takes `plan.boxes[0]`, "c" 1 and "d" 2.
  const boxPlaces = (['b', 'c', 'd'] as const).flatMap((letter, look) =>
    placesOf(rows, letter).map((square) => ({ ...middle(square), look: plan.boxes[look]! })),
  );
  // A box blocks from 20 px above its middle to 24 px below. Its picture is placed with the same
  // 24, so change both together.
  const walls = [
    ...blocksOf(rows, isWall).map(inPixels),
    ...things.flatMap(([letter, thing]) => furnitureWalls(rows, letter, thing)),
    ...boxPlaces.map(({ x, y }) => ({ x: x - 36, y: y - 20, width: 72, height: 44 })),
  ];
  // Only the first block of "h" and the first "s" count.
  const [home] = blocksOf(rows, (x, y) => at(x, y) === 'h').map(inPixels);
  const [start] = placesOf(rows, 's').map(middle);
  if (!home || !start) throw new Error(`${plan.name} needs a start and a way out`);

  const points = (letter: string, name: string): PartSource[] =>
    placesOf(rows, letter).map((square, i) => shape('none', { name: `${name}${i}`, ...middle(square) }));

  // Later parts cover earlier ones, so the ground comes first and light lies beneath the
  // furniture.
  return component(`Map${id}`, width, height, {
    id: plan.id,
    withoutFields: true,
    parts: [
      picture(plan.outside ?? lawn, tiledBeyond({ width, height })),
      picture(typeof plan.ground === 'string' ? groundTile(plan.palette, plan.ground) : plan.ground, {
        x: OUTSIDE * CELL,
        y: OUTSIDE * CELL,
        width: width - 2 * OUTSIDE * CELL,
        height: height - 2 * OUTSIDE * CELL,
        tiled: true,
      }),
      ...(plan.fields ?? []).flatMap(({ kind, ...area }) => field(kind, inPixels(pushed(area)))),
      ...strewn(plan.litter ?? [], placesOf(rows, '.')),
      ...furniture.flatMap(({ light }) => light),
      ...exitMark(home),
      ...wallsOf(plan, rows),
      ...thingsOnWalls(plan, rows),
      ...(plan.laid ?? []).map(({ art, x, y }) =>
        picture(art, { x: (x + OUTSIDE) * CELL, y: (y + OUTSIDE) * CELL }),
      ),
      ...furniture.map(({ part }) => part),
      ...walls.map((wall, i) => shape('none', { name: `wall${i}`, ...wall })),
      ...boxPlaces.map(({ x, y, look }, i) =>
        place(boxes[look], { name: `mbx${i}`, x: x - BOX_FOOT.x, y: y + 24 - BOX_FOOT.y }),
      ),
      ...points('e', 'Em'),
      ...points('n', 'Npc'),
      shape('none', { name: 'StarPoint', ...start }),
      shape('none', { name: 'HomePoint', ...home }),
    ],
  });
}
