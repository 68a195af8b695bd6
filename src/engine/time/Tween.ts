import { isDisposed } from '../Handler.ts';
import type { Clock } from './Clock.ts';
import { ROUNDING_MS } from './Clock.ts';
import { gameClock } from './clocks.ts';
import type { EaseName } from './ease.ts';
import { ease } from './ease.ts';
import type { Updatable } from './UpdateLoop.ts';
import { updateLoop } from './UpdateLoop.ts';

export interface TweenOptions {
  readonly ease?: EaseName;
  /** Milliseconds before it begins; the start values are those of that moment. */
  readonly delay?: number;
  /** Stops the tweens that the target still has. */
  readonly replace?: boolean;
  /** Runs when the goal is reached, not when the tween is stopped. */
  readonly done?: () => void;
  /** Instead of the target's own clock. */
  readonly clock?: Clock;
}

const tweens = new Map<object, Set<Tween>>();

/** A target with a clock of its own moves by it: what stands in a pop-up goes on while the game is paused. */
function ownClock(target: { readonly clock?: Clock | null }): Clock | null {
  return target.clock === undefined ? gameClock : target.clock;
}

/** Takes numbers of an object to their goals over some time. */
export class Tween implements Updatable {
  private elapsed: number;
  private start: Record<string, number> | null = null;

  private constructor(
    private readonly target: Record<string, number>,
    private readonly goal: Record<string, number>,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {
    this.elapsed = -(options.delay ?? 0);
  }

  /** `Tween.to(coin, { x: 40, alpha: 0 }, 300, { ease: 'quadOut', done: () => coin.dispose() })` */
  static to<K extends string>(
    target: Record<NoInfer<K>, number>,
    goal: Readonly<Record<K, number>>,
    ms: number,
    options: TweenOptions = {},
  ): Tween {
    if (options.replace) Tween.stop(target);
    const tween = new Tween(target, goal, ms, options);
    if (isDisposed(target)) return tween;
    const own = tweens.get(target);
    if (own) own.add(tween);
    else tweens.set(target, new Set([tween]));
    updateLoop.add(tween);
    return tween;
  }

  /** Stops all tweens of an object where they are. */
  static stop(target: object): void {
    for (const tween of tweens.get(target) ?? []) updateLoop.remove(tween);
    tweens.delete(target);
  }

  static isMoving(target: object): boolean {
    return tweens.has(target);
  }

  static get count(): number {
    let count = 0;
    for (const own of tweens.values()) count += own.size;
    return count;
  }

  get clock(): Clock | null {
    return this.options.clock ?? ownClock(this.target);
  }

  /** Stops this one where it is. */
  stop(): void {
    updateLoop.remove(this);
    const own = tweens.get(this.target);
    own?.delete(this);
    if (own?.size === 0) tweens.delete(this.target);
  }

  advance(ms: number): void {
    this.elapsed += ms;
    if (this.elapsed < ROUNDING_MS) return;
    this.start ??= this.valuesNow();
    const part = this.elapsed + ROUNDING_MS < this.ms ? this.elapsed / this.ms : 1;
    const way = part === 1 ? 1 : ease[this.options.ease ?? 'quadOut'](part);
    for (const key in this.goal) {
      const from = this.start[key]!;
      this.target[key] = way === 1 ? this.goal[key]! : from + (this.goal[key]! - from) * way;
    }
    // A setter may have stopped it on the way.
    if (part < 1 || !tweens.get(this.target)?.has(this)) return;
    this.stop();
    this.options.done?.();
  }

  private valuesNow(): Record<string, number> {
    const values: Record<string, number> = {};
    for (const key in this.goal) values[key] = this.target[key]!;
    return values;
  }
}
