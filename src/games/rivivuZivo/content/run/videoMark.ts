import { at, compose, roundFace, sign } from '#kit';

/** On what costs a video: a special box, and the hand that would open it. */
export const videoMark = compose(roundFace('#55c04a', 52), at(8, 7, sign('video', 36)));
