import { bus } from './Dispatcher.ts';
import { gameClock, interfaceClock } from './time/clocks.ts';
import { Tween } from './time/Tween.ts';

/** Stops all timers, tweens and event listeners of an object or a script. */
export function cleanUpAfter(owner: object): void {
  gameClock.clearAll(owner);
  interfaceClock.clearAll(owner);
  Tween.stop(owner);
  bus.offAllCaller(owner);
}
