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
  private readonly things = new Set<Updatable>();

  get size(): number {
    return this.things.size;
  }

  add(thing: Updatable): void {
    this.things.add(thing);
  }

  remove(thing: Updatable): void {
    this.things.delete(thing);
  }

  step(): void {
    // A copy: what begins to move in this step waits for the next one.
    for (const thing of [...this.things]) {
      const clock = this.things.has(thing) ? thing.clock : null;
      if (!clock || clock.paused) continue;
      try {
        thing.advance(STEP_MS);
      } catch (error) {
        report(error);
      }
    }
  }
}

export const updateLoop = new UpdateLoop();
