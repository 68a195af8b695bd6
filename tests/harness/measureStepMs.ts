import { runFor, STEP_MS } from '#engine';

const STEPS = 200;

/**
 * Milliseconds that a step of a running game takes when nothing else holds it up: nine of ten take longer, as a busy
 * machine stops most of them on their way. `act` is what the player does before each.
 */
export function measureStepMs(act: (step: number) => void = () => {}): number {
  const costs = Array.from({ length: STEPS }, (_, step) => {
    const start = performance.now();
    act(step);
    runFor(STEP_MS);
    return performance.now() - start;
  });
  return costs.sort((one, other) => one - other)[STEPS / 10]!;
}
