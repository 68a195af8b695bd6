import { batchWrites } from '../storage/Storage.ts';
import { STEP_MS } from './Clock.ts';
import { gameClock, interfaceClock } from './clocks.ts';
import { updateLoop } from './UpdateLoop.ts';

/**
 * Runs one step of the whole package: timers first, then scripts, tweens and animations. Saves all changes at its end.
 */
export function runStep(): void {
  batchWrites(() => {
    interfaceClock.step();
    gameClock.step();
    updateLoop.step();
  });
}

/** Runs all steps of this time at once, without waiting for real time to pass. */
export function runFor(ms: number): void {
  for (let step = Math.round(ms / STEP_MS); step > 0; step--) runStep();
}
