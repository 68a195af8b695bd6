import type { Stored } from '#savedata/stored';
import { storedNumber, storedNumbers } from '#savedata/stored';

/** How much a player knows of the lab. */
export enum TutorialProgress {
  NotStarted,
  /** Has made something react. */
  FirstReaction,
  /** Has also seen that there are experiments to follow. */
  Done,
}

export const tutorialProgress: Stored<TutorialProgress> = storedNumber(
  'chemistry.practised',
  TutorialProgress.NotStarted,
);

/** The experiments to follow that the player has behind him, by their ids. */
export const finishedLessons = storedNumbers('chemistry.done');
