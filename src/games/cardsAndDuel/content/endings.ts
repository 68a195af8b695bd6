import {
  cave,
  celebrationRays,
  desert,
  forest,
  house,
  icon,
  meadow,
  palettes,
  picture,
  scaled,
  snowfield,
} from '#kit';
import { backdropView, duskOverlay, framedScene, scene } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { crowd } from './villagerDuel/crowd.ts';
import { village } from './villagerDuel/palette.ts';

export const ENDING = { width: 600, height: 206 } as const;
const frame = { ...ENDING, corner: 18, groundHeight: 34 } as const;

/** Where the hero can fall, by the ids of the maps. Far away it is soft, and drawn at half its size. */
export const places = [
  meadow(palettes.forest),
  forest(palettes.forest),
  desert(palettes.desert),
  snowfield(palettes.snow),
  cave(palettes.cave),
].map((place) =>
  scaled(
    0.5,
    framedScene(scene([backdropView(place, 800, 570), duskOverlay(0.36)]), { ...frame, visibleWidth: 560 }),
  ),
);

/** The ring of the duels, with the village behind it. */
const ring = simpleLandscape(
  { ...frame, visibleWidth: ENDING.width },
  { sky: '#bfe6fb', hills: '#8fc97a', soil: '#f1dcb2' },
);
const onlooker = (who: number, x: number, size: number) =>
  picture(crowd[who]!, { x, y: 158, scaleX: size, scaleY: Math.abs(size) });

/** For whoever has won: the village cheers, and leaves room for him, his cup, and whom he has beaten. */
export const duelWon = ring.scene(
  'DuelWon',
  picture(celebrationRays, { x: 310, y: 96, scaleX: 1.9, scaleY: 1.25 }),
  onlooker(1, 54, 0.72),
  onlooker(2, 496, -0.72),
  onlooker(3, 546, -0.72),
  picture(icon('noto:trophy', 150), { x: 384, y: 90, scaleX: 0.6, scaleY: 0.6 }),
);

const home = house(village, 1);
/** Where a villager lies in the dust. */
export const duelLost = ring.scene(
  'DuelLost',
  picture(home, { x: 92, y: 150, scaleX: 0.66, scaleY: 0.66 }),
  picture(home, { x: 508, y: 150, scaleX: -0.66, scaleY: 0.66 }),
  ring.duskOverlay(0.36),
);
