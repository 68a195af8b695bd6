/*
 * Composes two resting scenes on one landscape, one for each game, and exports them as a single
 * illustration, which the shared pause window shows.
 */
import { campfire, figureArt, monster, palettes, picture, tent, trainingDummy } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { heroLooks } from './cardBattle/heroLooks.ts';
import { onlookerArts } from './villagerDuel/onlookers.ts';
import { village } from './villagerDuel/palette.ts';

/**
 * Both scenes are built from this landscape, so a change of its colours or frame affects both.
 */
const meadowLandscape = simpleLandscape(PAUSE_FRAME, { sky: '#bfe6fb', hills: '#8fc97a', soil: '#e8cc98' });
/**
 * Mirrored figures write out their negative `scaleX` instead of using this.
 */
const smallerFigure = { scaleX: 0.6, scaleY: 0.6 } as const;

/** The hero of the card battle eats at a tent, and a slime is watching. */
const heroScene = meadowLandscape.scene(
  'HeroRest',
  picture(tent(palettes.forest), { x: 120, y: 146, ...smallerFigure }),
  meadowLandscape.eatingCharacter(heroLooks.at(-1)!, 216),
  picture(campfire(palettes.forest), { x: 300, y: 152, scaleX: 0.7, scaleY: 0.7 }),
  picture(figureArt(monster('slime'), {}), { x: 388, y: 150, scaleX: -0.8, scaleY: 0.8 }),
);

/** Villagers beside a training dummy. */
const villageScene = meadowLandscape.scene(
  'VillageRest',
  picture(onlookerArts[3]!, { x: 110, y: 146, ...smallerFigure }),
  picture(onlookerArts[2]!, { x: 176, y: 150, ...smallerFigure }),
  picture(trainingDummy(village), { x: 270, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  picture(onlookerArts[1]!, { x: 372, y: 148, scaleX: -0.6, scaleY: 0.6 }),
);

/**
 * The keys tell the two games apart. The villagers need at least four entries in `onlookerArts`,
 * because index 3 is used.
 */
export const pauseScene = sceneByPage('Rest', 'game', { duel: villageScene, cards: heroScene });
