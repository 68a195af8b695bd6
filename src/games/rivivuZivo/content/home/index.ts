import { modeWnd } from './modeWnd.ts';

/** Mode select, homes, shops: all that stands between two runs. */
export const homeComponents = [modeWnd];
export const homePictures = {};
