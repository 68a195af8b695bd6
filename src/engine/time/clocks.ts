import { Clock } from './Clock.ts';

/** The time of the games: everything in a scene stands still while it is paused. */
export const gameClock = new Clock();

/** The time of windows, toasts and loading: it never stops. */
export const interfaceClock = new Clock();
