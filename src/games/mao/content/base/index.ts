import { homeWnd } from './homeWnd.ts';

/** The home base and all windows that are opened from it. */
export const baseComponents = [homeWnd];
export const basePictures = {};
