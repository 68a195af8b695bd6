/*
 * Composes a cave scene in which the miner eats between his cart and two groups of crystals.
 */
import { crystals, mineCart, ores, picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { openAir } from '#shell/content/scenes/openAir';
import { PAUSE } from '#shell/content/scenes/Scene';
import { mine } from './palette.ts';

/**
 * Brown tones for sky, hills and soil make the open-air setting look underground.
 */
const cave = openAir(PAUSE, { sky: '#4a2f2a', hills: '#62423a', soil: '#8d6044' });

/** He has a bite beside his cart. */
export const rest = cave.scene(
  'MineRest',
  picture(crystals(ores.amethyst), { x: 80, y: 146 }),
  picture(mineCart(mine), { x: 330, y: 152 }),
  picture(crystals(ores.emerald), { x: 440, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  cave.eater(cast.miner, 196),
);
