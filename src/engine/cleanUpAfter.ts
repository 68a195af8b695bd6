import { bus } from './Dispatcher.ts';
import { gameClock, interfaceClock } from './time/clocks.ts';
import { Tween } from './time/Tween.ts';

/** Ends everything that an object or a script has started: timers, tweens and what it listens to. */
export function cleanUpAfter(owner: object): void {
  gameClock.clearAll(owner);
  interfaceClock.clearAll(owner);
  Tween.stop(owner);
  bus.offAllCaller(owner);
}
