import { report } from '../report.ts';
import type { Clock } from './Clock.ts';
import { STEP_MS } from './Clock.ts';

/** Something that changes in every step, such as a script, a tween, a transition or a skeleton. */
export interface Updatable {
  /** The object is updated only while this clock runs. Null while the object is not on the stage. */
  readonly clock: Clock | null;
  advance(ms: number): void;
}

/** Updates scripts, tweens and animations in the order in which they were added. */
export class UpdateLoop {
  private readonly updatables = new Set<Updatable>();

  get size(): number {
    return this.updatables.size;
  }

  add(updatable: Updatable): void {
    this.updatables.add(updatable);
  }

  remove(updatable: Updatable): void {
    this.updatables.delete(updatable);
  }

  /** Updates all objects whose clocks run. */
  step(): void {
    // Iterate over a copy, so that objects that are added in this step wait for the next one.
    for (const updatable of [...this.updatables]) {
      const wasRemoved = !this.updatables.has(updatable);
      if (wasRemoved) continue;
      const { clock } = updatable;
      if (!clock || clock.paused) continue;
      try {
        updatable.advance(STEP_MS);
      } catch (error) {
        report(error);
      }
    }
  }
}

export const updateLoop = new UpdateLoop();
