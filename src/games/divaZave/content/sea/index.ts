import { gameWnd } from './gameWnd.ts';

/** The boat, the sea beneath it, its fish and its guests. */
export const seaComponents = [gameWnd];
export const seaPictures = {};
