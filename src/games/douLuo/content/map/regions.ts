import type { Region } from './Region.ts';
import { dragonLair } from './regions/dragonLair.ts';
import { frogSwamp } from './regions/frogSwamp.ts';
import { graveyard } from './regions/graveyard.ts';
import { mushroomWoods } from './regions/mushroomWoods.ts';
import { scorchedEarth } from './regions/scorchedEarth.ts';
import { scorpionSands } from './regions/scorpionSands.ts';
import { slimeMeadow } from './regions/slimeMeadow.ts';
import { spiderCave } from './regions/spiderCave.ts';
import { wolfSnow } from './regions/wolfSnow.ts';

/** The index is the `MapId` of the monster table. The monsters get stronger from region to region. */
export const regions: readonly Region[] = [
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
