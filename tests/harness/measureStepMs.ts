import { runFor, STEP_MS } from '#engine';

const MEASURED_STEPS = 200;

/**
 * Returns the milliseconds that a step of the running game takes. This is the 10th percentile, because a busy machine
 * interrupts most steps. `act` runs before each step, to play the game.
 */
export function measureStepMs(act: (step: number) => void = () => {}): number {
  const durations = Array.from({ length: MEASURED_STEPS }, (_, step) => {
    const start = performance.now();
    act(step);
    runFor(STEP_MS);
    return performance.now() - start;
  });
  return durations.sort((one, other) => one - other)[MEASURED_STEPS / 10]!;
}
