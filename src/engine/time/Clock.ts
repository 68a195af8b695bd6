import type { Listener } from '../Handler.ts';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';

/** One step of the logic, in milliseconds: 60 a second on every display. */
export const STEP_MS = 1000 / 60;

/** Sums of steps are fractions: a moment that is this close has come. */
export const ROUNDING_MS = 0.001;

interface Timer {
  readonly owner: object;
  readonly method: Listener;
  readonly args: readonly unknown[];
  /** Whether `interval` and `due` count steps instead of milliseconds. */
  readonly countsSteps: boolean;
  readonly interval: number;
  readonly repeats: boolean;
  due: number;
  cleared: boolean;
}

/**
 * A time that can stand still, and the timers that run on it.
 *
 * A timer belongs to its owner and is known by owner and function: starting the same one again replaces the
 * pending one. The first call comes after one interval. Timers that are due in the same step run in the
 * order in which they were started.
 */
export class Clock {
  /** Milliseconds that this clock has run. */
  now = 0;
  /** Milliseconds that the current step adds: 0 while the clock is paused. */
  delta = 0;

  private steps = 0;
  private timers: Timer[] = [];
  private hasClearedTimers = false;
  private readonly timersByOwner = new Map<object, Map<Listener, Timer>>();
  private readonly pausedBy = new Set<object>();

  get paused(): boolean {
    return this.pausedBy.size > 0;
  }

  get timerCount(): number {
    return this.timers.filter((timer) => !timer.cleared).length;
  }

  /** Stops the clock for as long as any holder wants it stopped. */
  pause(pauser: object): void {
    this.pausedBy.add(pauser);
  }

  resume(pauser: object): void {
    this.pausedBy.delete(pauser);
  }

  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, countsSteps: false, interval: ms, repeats: false });
  }

  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, countsSteps: false, interval: ms, repeats: true });
  }

  frameOnce(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, countsSteps: true, interval: steps, repeats: false });
  }

  frameLoop(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, countsSteps: true, interval: steps, repeats: true });
  }

  clear(owner: object, method: Listener): void {
    const ownTimers = this.timersByOwner.get(owner);
    const timer = ownTimers?.get(method);
    if (!ownTimers || !timer) return;
    timer.cleared = true;
    this.hasClearedTimers = true;
    ownTimers.delete(method);
    if (ownTimers.size === 0) this.timersByOwner.delete(owner);
  }

  clearAll(owner: object): void {
    for (const method of this.timersByOwner.get(owner)?.keys() ?? []) this.clear(owner, method);
  }

  /** Runs one step, unless the clock is paused. */
  step(): void {
    this.delta = this.paused ? 0 : STEP_MS;
    if (this.paused) return;
    this.now += STEP_MS;
    this.steps++;
    // What a timer starts waits for the next step.
    const timerCount = this.timers.length;
    for (let i = 0; i < timerCount && !this.paused; i++) this.runDue(this.timers[i]!);
    if (this.hasClearedTimers) this.timers = this.timers.filter((timer) => !timer.cleared);
    this.hasClearedTimers = false;
  }

  private start(timer: Omit<Timer, 'due' | 'cleared'>): void {
    if (isDisposed(timer.owner)) return;
    this.clear(timer.owner, timer.method);
    // An interval of nothing would never let a loop end.
    const interval = Math.max(timer.interval, timer.countsSteps ? 1 : ROUNDING_MS * 2);
    const newTimer = {
      ...timer,
      interval,
      due: (timer.countsSteps ? this.steps : this.now) + interval,
      cleared: false,
    };
    this.timers.push(newTimer);
    const ownTimers = this.timersByOwner.get(timer.owner) ?? new Map();
    this.timersByOwner.set(timer.owner, ownTimers.set(timer.method, newTimer));
  }

  /** A loop shorter than a step runs as often as its interval fits. */
  private runDue(timer: Timer): void {
    while (!timer.cleared && !this.paused) {
      const now = timer.countsSteps ? this.steps : this.now + ROUNDING_MS;
      if (timer.due > now) return;
      if (timer.repeats) timer.due += timer.interval;
      else this.clear(timer.owner, timer.method);
      try {
        Reflect.apply(timer.method, timer.owner, timer.args);
      } catch (error) {
        report(error);
      }
    }
  }
}
