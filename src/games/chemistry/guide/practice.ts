import type { Stored } from '#savedata/stored';
import { storedNumber, storedNumbers } from '#savedata/stored';

/** How much a player knows of the lab. */
export enum Practice {
  None,
  /** Has made something react. */
  Reaction,
  /** Has also seen that there are experiments to follow. */
  Done,
}

export const practice: Stored<Practice> = storedNumber('chemistry.practised', Practice.None);

/** The experiments that have been laid out once, by their ids. */
export const triedLessons = storedNumbers('chemistry.tried');
