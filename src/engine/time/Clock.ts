import type { Listener } from '../Handler.ts';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';

/** Duration of one step of the game. There are 60 steps per second on every display. */
export const STEP_MS = 1000 / 60;

/** Tolerance for rounding errors when adding up steps. */
export const ROUNDING_TOLERANCE_MS = 0.001;

// A repeating timer with an interval of 0 would be due forever. The same is true within `ROUNDING_TOLERANCE_MS`.
const MIN_TIMER_INTERVAL_MS = ROUNDING_TOLERANCE_MS * 2;
const MIN_TIMER_INTERVAL_STEPS = 1;

interface Timer {
  readonly owner: object;
  readonly method: Listener;
  readonly args: readonly unknown[];
  /** Whether `interval` and `dueAt` are steps instead of milliseconds. */
  readonly isIntervalInSteps: boolean;
  readonly interval: number;
  readonly repeats: boolean;
  dueAt: number;
  isCleared: boolean;
}

/**
 * A clock that can be paused. It also runs timers.
 *
 * A timer is identified by its owner and its function. Starting it again replaces it. The first call comes after one
 * interval. Timers that are due in the same step run in the order in which they were started.
 */
export class Clock {
  /** Milliseconds that this clock has run. */
  now = 0;
  /** Duration of the current step in milliseconds, or 0 while the clock is paused. */
  delta = 0;

  private stepCount = 0;
  private timers: Timer[] = [];
  private hasClearedTimers = false;
  private readonly timersByOwner = new Map<object, Map<Listener, Timer>>();
  private readonly pausedBy = new Set<object>();

  get paused(): boolean {
    return this.pausedBy.size > 0;
  }

  get timerCount(): number {
    return this.timers.filter((timer) => !timer.isCleared).length;
  }

  /** Pauses the clock until every object that has paused it calls `resume()`. */
  pause(pauser: object): void {
    this.pausedBy.add(pauser);
  }

  /** Ends a pause. The clock runs again when no other object pauses it. */
  resume(pauser: object): void {
    this.pausedBy.delete(pauser);
  }

  /** Calls a function once, after this number of milliseconds. */
  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, isIntervalInSteps: false, interval: ms, repeats: false });
  }

  /** Calls a function again and again, at intervals of this number of milliseconds. */
  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    const interval = Math.max(ms, MIN_TIMER_INTERVAL_MS);
    this.start({ owner, method, args, isIntervalInSteps: false, interval, repeats: true });
  }

  /** Calls a function once, after this number of steps. */
  frameOnce(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, isIntervalInSteps: true, interval: steps, repeats: false });
  }

  /** Calls a function again and again, at intervals of this number of steps. */
  frameLoop(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    const interval = Math.max(steps, MIN_TIMER_INTERVAL_STEPS);
    this.start({ owner, method, args, isIntervalInSteps: true, interval, repeats: true });
  }

  /** Stops the timer with this owner and this function. */
  clear(owner: object, method: Listener): void {
    const ownTimers = this.timersByOwner.get(owner);
    const timer = ownTimers?.get(method);
    if (!ownTimers || !timer) return;
    timer.isCleared = true;
    this.hasClearedTimers = true;
    ownTimers.delete(method);
    if (ownTimers.size === 0) this.timersByOwner.delete(owner);
  }

  /** Stops all timers of an owner. */
  clearAll(owner: object): void {
    for (const method of this.timersByOwner.get(owner)?.keys() ?? []) this.clear(owner, method);
  }

  /** Runs one step, unless the clock is paused. */
  step(): void {
    if (this.paused) {
      this.delta = 0;
      return;
    }
    this.delta = STEP_MS;
    this.now += STEP_MS;
    this.stepCount++;
    // Timers that are started in this step wait for the next one.
    const timerCount = this.timers.length;
    for (let i = 0; i < timerCount; i++) this.runTimerWhileDue(this.timers[i]!);
    if (this.hasClearedTimers) {
      this.timers = this.timers.filter((timer) => !timer.isCleared);
      this.hasClearedTimers = false;
    }
  }

  /** Starts a timer, in place of an earlier one with the same owner and function. */
  private start(timer: Omit<Timer, 'dueAt' | 'isCleared'>): void {
    if (isDisposed(timer.owner)) return;
    // Such a timer would be due again and again in the same step, and the page would freeze.
    if (timer.repeats && Number.isNaN(timer.interval)) throw new Error('a timer cannot repeat every NaN ms');
    this.clear(timer.owner, timer.method);
    const startedAt = timer.isIntervalInSteps ? this.stepCount : this.now;
    this.addTimer({ ...timer, dueAt: startedAt + timer.interval, isCleared: false });
  }

  private addTimer(timer: Timer): void {
    this.timers.push(timer);
    const ownTimers = this.timersByOwner.get(timer.owner) ?? new Map();
    ownTimers.set(timer.method, timer);
    this.timersByOwner.set(timer.owner, ownTimers);
  }

  /** Runs a timer if it is due, several times if its interval is shorter than a step. */
  private runTimerWhileDue(timer: Timer): void {
    while (this.isTimerDue(timer)) {
      // Before the call, because the function may stop or restart this timer.
      if (timer.repeats) timer.dueAt += timer.interval;
      else this.clear(timer.owner, timer.method);
      try {
        Reflect.apply(timer.method, timer.owner, timer.args);
      } catch (error) {
        report(error);
      }
    }
  }

  /** Whether a timer should run now. Other timers of the same step may have stopped it or paused the clock. */
  private isTimerDue({ isCleared, isIntervalInSteps, dueAt }: Timer): boolean {
    if (isCleared || this.paused) return false;
    const isInFuture = isIntervalInSteps ? dueAt > this.stepCount : dueAt > this.now + ROUNDING_TOLERANCE_MS;
    return !isInFuture;
  }
}
