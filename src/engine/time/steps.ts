import { batchWrites } from '../storage/Storage.ts';
import { STEP_MS } from './Clock.ts';
import { gameClock, interfaceClock } from './clocks.ts';
import { updateLoop } from './UpdateLoop.ts';

/** Runs one step of everything: timers first, then all that moves. What it has changed is stored at its end. */
export function runStep(): void {
  batchWrites(() => {
    interfaceClock.step();
    gameClock.step();
    updateLoop.step();
  });
}

/** Winds the time on at full speed. */
export function runFor(ms: number): void {
  for (let step = Math.round(ms / STEP_MS); step > 0; step--) runStep();
}
