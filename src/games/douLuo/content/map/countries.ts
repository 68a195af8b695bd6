import type { Country } from './Country.ts';
import { dragonLair } from './countries/dragonLair.ts';
import { frogSwamp } from './countries/frogSwamp.ts';
import { graveyard } from './countries/graveyard.ts';
import { mushroomWoods } from './countries/mushroomWoods.ts';
import { scorchedEarth } from './countries/scorchedEarth.ts';
import { scorpionSands } from './countries/scorpionSands.ts';
import { slimeMeadow } from './countries/slimeMeadow.ts';
import { spiderCave } from './countries/spiderCave.ts';
import { wolfSnow } from './countries/wolfSnow.ts';

/** By number: in this order one grows strong enough for them. */
export const countries: readonly Country[] = [
  slimeMeadow,
  mushroomWoods,
  frogSwamp,
  scorpionSands,
  spiderCave,
  wolfSnow,
  graveyard,
  scorchedEarth,
  dragonLair,
];
