import { Clock } from './Clock.ts';

/** The time of the games. Pausing it stops everything in their scenes. */
export const gameClock = new Clock();

/** The time of windows, messages and loading. It is never paused. */
export const interfaceClock = new Clock();
