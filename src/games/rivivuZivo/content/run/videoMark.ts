import { at, compose, roundButtonFace, uiIcon } from '#kit';

/** Shown on special boxes and on the hand button if the player must watch a video. */
export const videoMark = compose(roundButtonFace('#55c04a', 52), at(8, 7, uiIcon('video', 36)));
