/*
 * Places a hero at a tent and a group of villagers on the same green landscape, then joins both
 * scenes into one export with a key for each game.
 */
import { campfire, figureArt, monster, palettes, picture, tent, trainingDummy } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { heroes } from './cardBattle/heroes.ts';
import { crowd } from './villagerDuel/crowd.ts';
import { village } from './villagerDuel/palette.ts';

/**
 * Supplies the ground for both scenes and also draws the eating hero, who is the last entry of
 * `heroes`, so that list must not be empty.
 */
const green = simpleLandscape(PAUSE_FRAME, { sky: '#bfe6fb', hills: '#8fc97a', soil: '#e8cc98' });
/**
 * Equal factors keep the proportions. The villager on the right has -0.6 across instead, which
 * turns him round.
 */
const size = { scaleX: 0.6, scaleY: 0.6 } as const;

/** The hero of the cards has a bite at his tent, and a slime waits for what is left. */
const atTent = green.scene(
  'HeroRest',
  picture(tent(palettes.forest), { x: 120, y: 146, ...size }),
  green.eatingCharacter(heroes.at(-1)!, 216),
  picture(campfire(palettes.forest), { x: 300, y: 152, scaleX: 0.7, scaleY: 0.7 }),
  picture(figureArt(monster('slime'), {}), { x: 388, y: 150, scaleX: -0.8, scaleY: 0.8 }),
);

/** Villagers beside a dummy that nobody strikes. */
const inVillage = green.scene(
  'VillageRest',
  picture(crowd[3]!, { x: 110, y: 146, ...size }),
  picture(crowd[2]!, { x: 176, y: 150, ...size }),
  picture(trainingDummy(village), { x: 270, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  picture(crowd[1]!, { x: 372, y: 148, scaleX: -0.6, scaleY: 0.6 }),
);

export const rest = sceneByPage('Rest', 'game', { duel: inVillage, cards: atTent });
