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

/** The experiments to follow that the player has behind him, by their ids. */
export const doneLessons = storedNumbers('chemistry.done');
