import { storeAfter } from '../storage/Storage.ts';
import { STEP_MS } from './Clock.ts';
import { gameClock, interfaceClock } from './clocks.ts';
import { motion } from './Motion.ts';

/** Runs one step of everything: timers first, then all that moves. What it has changed is stored at its end. */
export function runStep(): void {
  storeAfter(() => {
    interfaceClock.step();
    gameClock.step();
    motion.step();
  });
}

/** Winds the time on at full speed. */
export function runFor(ms: number): void {
  for (let step = Math.round(ms / STEP_MS); step > 0; step--) runStep();
}
