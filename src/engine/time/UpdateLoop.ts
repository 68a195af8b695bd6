import { report } from '../report.ts';
import type { Clock } from './Clock.ts';
import { STEP_MS } from './Clock.ts';

/** Something that changes by itself, step by step: a script, a tween, a transition, a skeleton. */
export interface Updatable {
  /** The clock it goes by; null while it stands still, as everything does that is not on the stage. */
  readonly clock: Clock | null;
  advance(ms: number): void;
}

/** All that moves, in the order in which it began to. */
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

  step(): void {
    // A copy: what begins to move in this step waits for the next one.
    for (const updatable of [...this.updatables]) {
      const clock = this.updatables.has(updatable) ? updatable.clock : null;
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
