import { homeWnd } from './homeWnd.ts';
import { mapWnd } from './start/mapWnd.ts';

/** The home base and all windows that are opened from it. */
export const baseComponents = [homeWnd, mapWnd];
export const basePictures = {};
