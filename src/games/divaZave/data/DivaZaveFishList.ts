import type { DivaZaveFishRecord } from './fish/DivaZaveFishRecord.ts';
import { oceanFish } from './fish/oceanFish.ts';
import { polarFish } from './fish/polarFish.ts';
import { riverFish } from './fish/riverFish.ts';
import { treasures } from './fish/treasures.ts';

export type { DivaZaveFishRecord };

/** All that can hang on the hook. Saved games know each by its place here: 0, 21, 45 and 57 begin a table. */
export const DivaZaveFishList: readonly DivaZaveFishRecord[] = [
  ...oceanFish,
  ...riverFish,
  ...treasures,
  ...polarFish,
].map((fish, Level) => ({ Level, ...fish }));
