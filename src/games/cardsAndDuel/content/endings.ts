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
import { onlookerArts } from './villagerDuel/onlookers.ts';
import { village } from './villagerDuel/palette.ts';

export const SCENE_SIZE = { width: 600, height: 206 } as const;
const sceneFrame = { ...SCENE_SIZE, corner: 18, groundHeight: 34 } as const;

/**
 * Backgrounds for the hero's defeat. The index is the id of the map. They are drawn at half their size to look blurred.
 */
export const defeatScenes = [
  meadow(palettes.forest),
  forest(palettes.forest),
  desert(palettes.desert),
  snowfield(palettes.snow),
  cave(palettes.cave),
].map((landscape) =>
  scaled(
    0.5,
    framedScene(scene([backdropView(landscape, 800, 570), duskOverlay(0.36)]), {
      ...sceneFrame,
      visibleWidth: 560,
    }),
  ),
);

/** The arena of the duels, with the village behind it. */
const arenaLandscape = simpleLandscape(
  { ...sceneFrame, visibleWidth: SCENE_SIZE.width },
  { sky: '#bfe6fb', hills: '#8fc97a', soil: '#f1dcb2' },
);
const onlooker = (index: number, x: number, scale: number) =>
  picture(onlookerArts[index]!, { x, y: 158, scaleX: scale, scaleY: Math.abs(scale) });

/** The background for a won duel: cheering villagers and a trophy, with space for both fighters. */
export const duelWon = arenaLandscape.scene(
  'DuelWon',
  picture(celebrationRays, { x: 310, y: 96, scaleX: 1.9, scaleY: 1.25 }),
  onlooker(1, 54, 0.72),
  onlooker(2, 496, -0.72),
  onlooker(3, 546, -0.72),
  picture(icon('noto:trophy', 150), { x: 384, y: 90, scaleX: 0.6, scaleY: 0.6 }),
);

const villageHouse = house(village, 1);
/** The background for a lost duel. */
export const duelLost = arenaLandscape.scene(
  'DuelLost',
  picture(villageHouse, { x: 92, y: 150, scaleX: 0.66, scaleY: 0.66 }),
  picture(villageHouse, { x: 508, y: 150, scaleX: -0.66, scaleY: 0.66 }),
  arenaLandscape.duskOverlay(0.36),
);
