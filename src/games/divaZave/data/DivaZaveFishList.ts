import type { DivaZaveFishRecord } from './fish/DivaZaveFishRecord.ts';
import { oceanFish } from './fish/oceanFish.ts';
import { polarFish } from './fish/polarFish.ts';
import { riverFish } from './fish/riverFish.ts';
import { treasures } from './fish/treasures.ts';

export type { DivaZaveFishRecord };

/**
 * All fish and treasures. Saves refer to them by their index here, so the parts must keep
 * starting at 0, 21, 45 and 57.
 */
export const DivaZaveFishList: readonly DivaZaveFishRecord[] = [
  ...oceanFish,
  ...riverFish,
  ...treasures,
  ...polarFish,
].map((fish, Level) => ({ Level, ...fish }));
