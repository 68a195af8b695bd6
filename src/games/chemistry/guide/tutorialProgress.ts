import type { Stored } from '#savedata/stored';
import { storedNumber, storedNumbers } from '#savedata/stored';

/** How far the player is in the introduction to the lab. */
export enum TutorialProgress {
  NotStarted,
  /** The player has caused a first reaction. */
  FirstReaction,
  /** The player has also seen the list of lessons. */
  Done,
}

export const tutorialProgress: Stored<TutorialProgress> = storedNumber(
  'chemistry.practised',
  TutorialProgress.NotStarted,
);

/** Ids of the lessons that the player has finished. */
export const finishedLessons = storedNumbers('chemistry.done');
