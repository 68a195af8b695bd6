import type { Clock, DisplayObject, Updatable } from '#engine';
import { ease, soundPlayer, updateLoop } from '#engine';
import type { Component } from './Component.ts';
import { applyLook, definedLookKeys, lookOf } from './look.ts';
import { mixColors } from './mixColors.ts';
import type { Look, TransitionData, TransitionStep } from './PackageData.ts';

export interface TransitionPlayOptions {
  /** Number of plays; -1 repeats forever. */
  readonly times?: number;
  /** Milliseconds. */
  readonly delay?: number;
  /** Called after the last play, but not if the transition was stopped. */
  readonly done?: () => void;
  /** Replaces the component's clock, for example to open a window while the game is paused. */
  readonly clock?: Clock;
}

/** A step that has started and changes its part until its time is over. */
interface ActiveStep {
  readonly step: TransitionStep;
  readonly target: DisplayObject;
  readonly durationMs: number;
  /** The properties that the step changes. */
  readonly keys: readonly (keyof Look)[];
  readonly initialLook: Look;
  /** The look between start and end. The object is reused in every step to save memory. */
  readonly currentLook: Record<string, number>;
}

/** An animation of a component: changes of its parts along a timeline. */
export class Transition implements Updatable {
  readonly name: string;
  private readonly durationMs: number;
  /** Time since the start of the current play. A delayed transition begins with a negative time. */
  private timeMs = 0;
  /** Infinity for an endless transition. */
  private remainingPlays = 0;
  private options: TransitionPlayOptions = {};
  private readonly activeSteps = new Set<ActiveStep>();
  private readonly pendingSteps = new Set<TransitionStep>();

  constructor(
    private readonly owner: Component,
    private readonly data: TransitionData,
  ) {
    this.name = data.name;
    this.durationMs = Math.max(0, ...data.steps.map((step) => step.at + (step.ms ?? 0)));
  }

  get clock(): Clock | null {
    return this.options.clock ?? this.owner.clock;
  }

  get playing(): boolean {
    return this.remainingPlays > 0;
  }

  /** Plays the transition from its start, once by default. Replaces the current play. */
  play(options: TransitionPlayOptions = {}): void {
    this.stop();
    if (this.owner.disposed) return;
    const { times = 1, done } = options;
    const hasNothingToPlay = this.data.steps.length === 0 || times === 0;
    if (!hasNothingToPlay) {
      this.start(times, options);
      return;
    }
    // An endless transition never ends, not even without steps.
    const isEndless = times < 0;
    if (!isEndless) done?.();
  }

  private start(times: number, options: TransitionPlayOptions): void {
    this.options = options;
    this.remainingPlays = times < 0 ? Number.POSITIVE_INFINITY : times;
    // With a delay, the time is negative until the first step is due.
    this.restart(-(options.delay ?? 0));
    updateLoop.add(this);
    // Applies the first steps immediately. Otherwise the old look could be drawn once more.
    this.advance(0);
  }

  /** Stops without resetting the parts. */
  stop(): void {
    if (!this.playing) return;
    this.remainingPlays = 0;
    updateLoop.remove(this);
  }

  /** Starts the transition if its description says that it plays by itself. */
  autoplay(): void {
    if (this.data.autoplay) this.play({ times: this.data.autoplay });
  }

  /** Continues the transition by this time. */
  advance(ms: number): void {
    // Saves time: an endless transition off the screen is invisible, and no code waits for its end.
    const isEndless = this.remainingPlays === Number.POSITIVE_INFINITY;
    if (isEndless && this.owner.offScreen) return;
    this.timeMs += ms;
    // A delayed transition starts at a negative time.
    const isDelayed = this.timeMs < 0;
    if (isDelayed) return;
    this.updateSteps(this.timeMs);
    // A step may have stopped this transition or disposed its component.
    if (this.playing && this.timeMs >= this.durationMs) this.repeatOrEnd();
  }

  /** Starts the next play, or ends the transition after the last one. */
  private repeatOrEnd(): void {
    const isLastPlay = this.remainingPlays === 1;
    if (isLastPlay) {
      this.stop();
      this.options.done?.();
      return;
    }
    this.remainingPlays--;
    // The time since the end of this play already belongs to the next one.
    const msSinceEnd = this.timeMs - this.durationMs;
    this.restart(msSinceEnd);
  }

  private restart(startMs: number): void {
    this.timeMs = startMs;
    this.activeSteps.clear();
    // Steps may be left from a stopped play. Adding all again restores their order.
    this.pendingSteps.clear();
    for (const step of this.data.steps) this.pendingSteps.add(step);
  }

  /** Starts the steps that are due, then moves all active ones on. */
  private updateSteps(timeMs: number): void {
    for (const step of this.pendingSteps) {
      if (step.at > timeMs) continue;
      this.pendingSteps.delete(step);
      this.startStep(step);
    }
    for (const activeStep of this.activeSteps) {
      const elapsedMs = timeMs - activeStep.step.at;
      showStep(activeStep, elapsedMs);
      const hasEnded = elapsedMs >= activeStep.durationMs;
      if (hasEnded) this.activeSteps.delete(activeStep);
    }
  }

  private startStep(step: TransitionStep): void {
    // A step without the name of a part changes the component itself.
    const target = step.part === '' ? this.owner : this.owner.getChild(step.part);
    if (!target) return;
    if (step.sound) soundPlayer.playSound(step.sound);
    if (step.play) this.owner.playTransitionOf(step.part, step.play);
    if (step.from) applyLook(target, step.from);
    const keys = definedLookKeys(step.to);
    const initialLook = lookOf(target, keys);
    this.activeSteps.add({ step, target, durationMs: step.ms ?? 0, keys, initialLook, currentLook: {} });
  }
}

/** Gives a part the look that it has some time after the start of a step. */
function showStep(activeStep: ActiveStep, elapsedMs: number): void {
  const { step, target, durationMs } = activeStep;
  if (target.disposed) return;
  const easing = ease[step.ease ?? 'quadOut'];
  const hasEnded = elapsedMs >= durationMs;
  const progress = hasEnded ? 1 : easing(elapsedMs / durationMs);
  applyLook(target, interpolatedLook(activeStep, progress));
}

/** Returns the look of a part during a step. Numbers and the tint change gradually, everything else at the end. */
function interpolatedLook(
  { step: { to }, keys, initialLook, currentLook }: ActiveStep,
  progress: number,
): Look {
  if (progress === 1) return to;
  for (const key of keys) {
    const start = initialLook[key];
    const end = to[key];
    if (typeof start !== 'number' || typeof end !== 'number') continue;
    if (key === 'tint') currentLook.tint = mixColors(start, end, progress);
    // Text colours change only at the end, because each colour needs a new image of the text.
    else if (key !== 'color' && key !== 'outlineColor') currentLook[key] = start + (end - start) * progress;
  }
  return currentLook;
}
