import { isDisposed } from '../Handler.ts';
import type { Clock } from './Clock.ts';
import { ROUNDING_TOLERANCE_MS } from './Clock.ts';
import { gameClock } from './clocks.ts';
import type { EaseName } from './ease.ts';
import { ease } from './ease.ts';
import type { Updatable } from './UpdateLoop.ts';
import { updateLoop } from './UpdateLoop.ts';

export interface TweenOptions {
  /** How the speed changes on the way to the goal. Default: 'quadOut'. */
  readonly ease?: EaseName;
  /** Delay in milliseconds. The start values are read after the delay. */
  readonly delay?: number;
  /** Whether all other tweens of the target are stopped first. */
  readonly stopsOtherTweens?: boolean;
  /** Called when the goal is reached, but not when the tween is stopped. */
  readonly done?: () => void;
  /** The clock that drives the tween. Default: the clock of the target. */
  readonly clock?: Clock;
}

const tweensByTarget = new Map<object, Set<Tween>>();

/**
 * Returns the clock of a display object, so that popups keep moving while the game is paused. Other objects use
 * `gameClock`.
 */
function clockOf(target: { readonly clock?: Clock | null }): Clock | null {
  return target.clock === undefined ? gameClock : target.clock;
}

/** Changes numeric properties of an object to their goals over time. */
export class Tween implements Updatable {
  /** Time since the end of the delay. Until then, it is negative. */
  private msSinceDelay: number;
  /** The values after the delay. */
  private startValues: Record<string, number> | null = null;

  private constructor(
    private readonly target: Record<string, number>,
    private readonly goal: Record<string, number>,
    private readonly durationMs: number,
    private readonly options: TweenOptions,
  ) {
    this.msSinceDelay = -(options.delay ?? 0);
  }

  /** `Tween.to(coin, { x: 40, alpha: 0 }, 300, { ease: 'quadOut', done: () => coin.dispose() })` */
  static to<K extends string>(
    target: Record<NoInfer<K>, number>,
    goal: Readonly<Record<K, number>>,
    ms: number,
    options: TweenOptions = {},
  ): Tween {
    if (options.stopsOtherTweens) Tween.stop(target);
    const tween = new Tween(target, goal, ms, options);
    if (isDisposed(target)) return tween;
    const targetTweens = tweensByTarget.get(target);
    if (targetTweens) targetTweens.add(tween);
    else tweensByTarget.set(target, new Set([tween]));
    updateLoop.add(tween);
    return tween;
  }

  /** Stops all tweens of an object at their current values. */
  static stop(target: object): void {
    for (const tween of tweensByTarget.get(target) ?? []) updateLoop.remove(tween);
    tweensByTarget.delete(target);
  }

  static isMoving(target: object): boolean {
    return tweensByTarget.has(target);
  }

  static get count(): number {
    let count = 0;
    for (const targetTweens of tweensByTarget.values()) count += targetTweens.size;
    return count;
  }

  get clock(): Clock | null {
    return this.options.clock ?? clockOf(this.target);
  }

  /** Stops this tween at its current values. */
  stop(): void {
    updateLoop.remove(this);
    const targetTweens = tweensByTarget.get(this.target);
    targetTweens?.delete(this);
    if (targetTweens?.size === 0) tweensByTarget.delete(this.target);
  }

  advance(ms: number): void {
    this.msSinceDelay += ms;
    const isDelayed = this.msSinceDelay < ROUNDING_TOLERANCE_MS;
    if (isDelayed) return;
    this.startValues ??= this.currentValues();
    const msLeft = this.durationMs - this.msSinceDelay;
    // False if the duration or the delay is not a number. Otherwise the tween would never end.
    const isRunning = msLeft >= ROUNDING_TOLERANCE_MS;
    if (isRunning) this.applyProgress(this.easedProgress());
    else this.finish();
  }

  /** Returns the progress of the values, from 0 at the start to 1 at the goal. */
  private easedProgress(): number {
    const easeFunction = ease[this.options.ease ?? 'quadOut'];
    return easeFunction(this.msSinceDelay / this.durationMs);
  }

  /** Sets the values of the target. At progress 1, they are exactly those of the goal. */
  private applyProgress(progress: number): void {
    for (const key in this.goal) {
      const startValue = this.startValues![key]!;
      const goalValue = this.goal[key]!;
      this.target[key] = progress === 1 ? goalValue : startValue + (goalValue - startValue) * progress;
    }
  }

  /** Ends the tween at its goal. */
  private finish(): void {
    this.applyProgress(1);
    // A setter of the target may have stopped the tween, which then counts as stopped, not as finished.
    const isStopped = !tweensByTarget.get(this.target)?.has(this);
    if (isStopped) return;
    this.stop();
    this.options.done?.();
  }

  private currentValues(): Record<string, number> {
    const values: Record<string, number> = {};
    for (const key in this.goal) values[key] = this.target[key]!;
    return values;
  }
}
