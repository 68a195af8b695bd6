import type { Art } from '#kit';
import {
  arena,
  art,
  at,
  bed,
  bookshelf,
  box,
  cave,
  chest,
  clipped,
  compose,
  icon,
  laboratory,
  meadow,
  palettes,
  room,
  scaled,
  school,
  stall,
  tree,
} from '#kit';
import { campus } from '../palette.ts';

export const [SCENE_WIDTH, SCENE_HEIGHT] = [244, 128] as const;
const NEAR = 0.3;

/** A place seen through a small window, with what is typical of it in front. */
function scene(place: Art, ...things: readonly Art[]): Art {
  const far = at(-118, -74, scaled(NEAR, place));
  const { svg } = compose(far, ...things);
  const hole = box(0, 0, SCENE_WIDTH, SCENE_HEIGHT, 14, '#000000');
  return art(SCENE_WIDTH, SCENE_HEIGHT, clipped('mapScene', hole, svg));
}

/** What is seen of each map, in their order. */
export const mapScenes: readonly Art[] = [
  scene(meadow(campus, 2), at(122, 122, scaled(0.42, school(campus)))),
  scene(
    meadow(campus),
    at(44, 118, scaled(0.6, tree(campus, 'round'))),
    at(136, 62, icon('noto:soccer-ball', 56)),
  ),
  scene(room({ ...campus, haze: '#ffe9c9' }), at(122, 120, scaled(0.62, stall(campus)))),
  scene(room({ ...campus, haze: '#d9e4ff' }), at(122, 116, scaled(0.8, bed(campus)))),
  scene(
    room(palettes.dojo),
    at(66, 118, scaled(0.62, bookshelf(campus))),
    at(178, 118, scaled(0.62, bookshelf(campus))),
  ),
  scene(arena(palettes.arena), at(88, 52, icon('noto:basketball', 68))),
  scene(laboratory(palettes.laboratory), at(20, 46, icon('noto:alembic', 74))),
  scene(cave(palettes.cave), at(122, 116, scaled(0.9, chest(palettes.cave, true)))),
];
