import { at, compose, roundButtonFace, uiIcon } from '#kit';

/** On what costs a video: a special box, and the hand that would open it. */
export const videoMark = compose(roundButtonFace('#55c04a', 52), at(8, 7, uiIcon('video', 36)));
