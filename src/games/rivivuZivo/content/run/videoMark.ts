import { at, compose, roundButtonFace, uiIcon } from '#kit';

/** The sign on special boxes and on the hand button. It means that the player must watch a video first. */
export const videoMark = compose(roundButtonFace('#55c04a', 52), at(8, 7, uiIcon('video', 36)));
