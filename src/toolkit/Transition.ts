import type { Clock, DisplayObject, Updatable } from '#engine';
import { ease, soundPlayer, updateLoop } from '#engine';
import type { Component } from './Component.ts';
import { applyLook, keysOf, lookOf } from './look.ts';
import { mixColors } from './mixColors.ts';
import type { Look, TransitionData, TransitionStep } from './PackageData.ts';

export interface PlayOptions {
  /** -1 plays without end. */
  readonly times?: number;
  readonly delay?: number;
  /** Runs when it has played to its end, not when it is stopped. */
  readonly done?: () => void;
  /** Instead of the component's own clock: a window opens also while the game is paused. */
  readonly clock?: Clock;
}

/** A step under way: the part that it changes, what of it, how that looked before, and how it does now. */
interface Running {
  readonly step: TransitionStep;
  readonly target: DisplayObject;
  readonly keys: readonly (keyof Look)[];
  readonly from: Look;
  readonly now: Record<string, number>;
}

/** A small film of a component: changes of its parts along a time line. */
export class Transition implements Updatable {
  readonly name: string;
  private readonly length: number;
  private elapsed = 0;
  private left = 0;
  private options: PlayOptions = {};
  private readonly running = new Set<Running>();
  private readonly waiting = new Set<TransitionStep>();

  constructor(
    private readonly owner: Component,
    private readonly data: TransitionData,
  ) {
    this.name = data.name;
    this.length = Math.max(0, ...data.steps.map((step) => step.at + (step.ms ?? 0)));
  }

  get clock(): Clock | null {
    return this.options.clock ?? this.owner.clock;
  }

  get playing(): boolean {
    return this.left !== 0;
  }

  play(options: PlayOptions = {}): void {
    this.stop();
    if (this.owner.disposed) return;
    const times = options.times ?? 1;
    if (times === 0 || this.data.steps.length === 0) {
      if (times >= 0) options.done?.();
      return;
    }
    this.options = options;
    this.left = times;
    this.rewind(-(options.delay ?? 0));
    updateLoop.add(this);
    this.advance(0);
  }

  /** Stops where it is. */
  stop(): void {
    if (!this.playing) return;
    this.left = 0;
    updateLoop.remove(this);
  }

  /** Starts a transition that plays whenever its component is there. */
  playByItself(): void {
    if (this.data.autoplay) this.play({ times: this.data.autoplay });
  }

  advance(ms: number): void {
    // Nobody sees an endless one that is off the screen, and nobody waits for its end.
    if (this.left < 0 && this.owner.offScreen) return;
    this.elapsed += ms;
    if (this.elapsed < 0) return;
    this.show(this.elapsed);
    // A step may have stopped or disposed the whole.
    if (!this.playing || this.elapsed < this.length) return;
    if (this.left > 0) this.left--;
    if (this.left === 0) {
      updateLoop.remove(this);
      this.options.done?.();
    } else {
      this.rewind(Math.max(0, this.elapsed - this.length));
    }
  }

  private rewind(to: number): void {
    this.elapsed = to;
    this.running.clear();
    // In the order of the description, also when it was stopped halfway.
    this.waiting.clear();
    for (const step of this.data.steps) this.waiting.add(step);
  }

  private show(at: number): void {
    for (const step of this.waiting) {
      if (step.at > at) continue;
      this.waiting.delete(step);
      this.begin(step);
    }
    for (const running of this.running) {
      const { step, target } = running;
      const part = step.ms ? Math.min(1, (at - step.at) / step.ms) : 1;
      const way = part === 1 ? 1 : ease[step.ease ?? 'quadOut'](part);
      if (!target.disposed) applyLook(target, lookAt(running, way));
      if (part === 1) this.running.delete(running);
    }
  }

  private begin(step: TransitionStep): void {
    const target = step.part === '' ? this.owner : this.owner.getChild(step.part);
    if (!target) return;
    if (step.sound) soundPlayer.playSound(step.sound);
    if (step.play) this.owner.playIn(step.part, step.play);
    if (step.from) applyLook(target, step.from);
    const keys = keysOf(step.to);
    this.running.add({ step, target, keys, from: lookOf(target, keys), now: {} });
  }
}

/** Numbers and the tint go over smoothly; everything else changes at the end. */
function lookAt({ step: { to }, keys, from, now }: Running, way: number): Look {
  if (way === 1) return to;
  for (const key of keys) {
    const a = from[key];
    const b = to[key];
    if (typeof a !== 'number' || typeof b !== 'number') continue;
    if (key === 'tint') now.tint = mixColors(a, b, way);
    // Letters would be painted anew in every step.
    else if (key !== 'color' && key !== 'outlineColor') now[key] = a + (b - a) * way;
  }
  return now;
}
