/*
 * Builds the resting scene that the pause window shows, by placing crystals, a cart and the eating
 * miner in a landscape.
 */
import { crystals, mineCart, oreColors, picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { mine } from './palette.ts';

/**
 * The dark brown sky is what turns an open landscape into a cave.
 */
const cave = simpleLandscape(PAUSE_FRAME, { sky: '#4a2f2a', hills: '#62423a', soil: '#8d6044' });

/** The miner eats beside a mine cart. */
export const pauseScene = cave.scene(
  'MineRest',
  picture(crystals(oreColors.amethyst), { x: 80, y: 146 }),
  picture(mineCart(mine), { x: 330, y: 152 }),
  picture(crystals(oreColors.emerald), { x: 440, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  cave.eatingCharacter(cast.miner, 196),
);
