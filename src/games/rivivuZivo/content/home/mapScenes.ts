/*
 * Builds the small pictures that the map selection shows, one per map. Each entry of the list
 * hands a full-size backdrop and a few objects to the same helper, which shrinks the backdrop,
 * puts the objects in front and cuts the result to a common size. The size is exported because the
 * map buttons derive their own measures from it.
 */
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
  marketStall,
  meadow,
  palettes,
  room,
  scaled,
  school,
  tree,
} from '#kit';
import { campusPalette } from '../palette.ts';

export const [SCENE_WIDTH, SCENE_HEIGHT] = [244, 128] as const;
const BACKGROUND_SCALE = 0.3;

/** Draws a small picture of a map: its scenery, reduced in size, with typical objects in front. */
function mapScene(background: Art, ...foreground: readonly Art[]): Art {
  // The offset applies after the scaling. The point x = 800 of the backdrop lands at 800 * 0.3 -
  // 118 = 122, the middle of the picture. Objects in the foreground aren't affected, so their
  // positions are in picture units.
  const scaledBackground = at(-118, -74, scaled(BACKGROUND_SCALE, background));
  const { svg } = compose(scaledBackground, ...foreground);
  const clipShape = box(0, 0, SCENE_WIDTH, SCENE_HEIGHT, 14, '#000000');
  return art(SCENE_WIDTH, SCENE_HEIGHT, clipped('mapScene', clipShape, svg));
}

/** Pictures of the maps, in the order of their ids. */
export const mapScenes: readonly Art[] = [
  mapScene(meadow(campusPalette, 2), at(122, 122, scaled(0.42, school(campusPalette)))),
  mapScene(
    meadow(campusPalette),
    at(44, 118, scaled(0.6, tree(campusPalette, 'round'))),
    at(136, 62, icon('noto:soccer-ball', 56)),
  ),
  mapScene(
    room({ ...campusPalette, haze: '#ffe9c9' }),
    at(122, 120, scaled(0.62, marketStall(campusPalette))),
  ),
  mapScene(room({ ...campusPalette, haze: '#d9e4ff' }), at(122, 116, scaled(0.8, bed(campusPalette)))),
  mapScene(
    room(palettes.dojo),
    at(66, 118, scaled(0.62, bookshelf(campusPalette))),
    at(178, 118, scaled(0.62, bookshelf(campusPalette))),
  ),
  mapScene(arena(palettes.arena), at(88, 52, icon('noto:basketball', 68))),
  mapScene(laboratory(palettes.laboratory), at(20, 46, icon('noto:alembic', 74))),
  mapScene(cave(palettes.cave), at(122, 116, scaled(0.9, chest(palettes.cave, true)))),
];
