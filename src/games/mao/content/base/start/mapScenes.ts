import type { Art } from '#kit';
import {
  art,
  at,
  box,
  citySky,
  clipped,
  compose,
  desert,
  house,
  icon,
  palettes,
  scaled,
  seaside,
  snowfield,
  street,
  tent,
  tree,
} from '#kit';

export const SCENE_SIZE = { width: 252, height: 150 } as const;
const BACKDROP_SCALE = 0.36;

/** A framed picture of a landscape with typical objects in front. */
function mapScene(backdrop: Art, ...foreground: readonly Art[]): Art {
  const { svg } = compose(at(-160, -84, scaled(BACKDROP_SCALE, backdrop)), ...foreground);
  const hole = box(0, 0, SCENE_SIZE.width, SCENE_SIZE.height, 14, '#000000');
  return art(SCENE_SIZE.width, SCENE_SIZE.height, clipped('raidScene', hole, svg));
}

/** Colours of the sky above the ruined city. */
export const ruinsPalette = { ...palettes.nightCity, sky: '#8d8fa8', haze: '#e0b89a' } as const;

/** Preview pictures of the raid maps. The index is the number of the map. */
export const mapScenes: readonly Art[] = [
  mapScene(
    desert(palettes.desert, 2),
    at(92, 132, scaled(0.5, house(palettes.desert, 1))),
    at(200, 138, scaled(0.62, tree(palettes.desert, 'cactus'))),
  ),
  mapScene(seaside(palettes.sea, 1), at(24, 28, icon('noto:ship', 96)), at(172, 82, icon('noto:anchor', 54))),
  mapScene(snowfield(palettes.snow, 1), at(126, 138, scaled(0.9, tent(palettes.snow)))),
  mapScene(
    compose(citySky(ruinsPalette, 3), street(ruinsPalette, 3)),
    at(80, 48, icon('noto:derelict-house', 92)),
  ),
];
