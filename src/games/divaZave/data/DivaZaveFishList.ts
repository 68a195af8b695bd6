import type { DivaZaveFishRecord } from './fish/DivaZaveFishRecord.ts';
import { oceanFish } from './fish/oceanFish.ts';
import { polarFish } from './fish/polarFish.ts';
import { riverFish } from './fish/riverFish.ts';
import { treasures } from './fish/treasures.ts';

export type { DivaZaveFishRecord };

/** All fish and treasures. Saves refer to them by their index in this list, so add new ones only at the end. */
export const DivaZaveFishList: readonly DivaZaveFishRecord[] = [
  ...oceanFish,
  ...riverFish,
  ...treasures,
  ...polarFish,
].map((fish, Level) => ({ Level, ...fish }));

export const isTreasure = ({ KillComp }: DivaZaveFishRecord): boolean => !KillComp;
