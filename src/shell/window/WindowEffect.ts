import { interfaceClock, Tween } from '#engine';
import type { Component, Transition } from '#toolkit';

const POP_IN_MS = 200;
const POP_IN_START_SCALE = 1.5;
const FADE_MS = 100;

/**
 * Opening and closing effects of a window: the transitions "show" and "hide" of its view, or else popping in and fading
 * out. The view ignores touches meanwhile. A new effect stops the previous one, whose `done` is then not called.
 */
export class WindowEffect {
  private currentEffect: { stop(): void } | null = null;

  playOpening(view: Component, shouldPopIn: boolean, done: () => void): void {
    this.prepare(view);
    const transition = view.getTransition('show');
    if (transition) this.playTransition(transition, done);
    else if (shouldPopIn) this.popIn(view, done);
    else done();
  }

  playClosing(view: Component, shouldFade: boolean, done: () => void): void {
    this.prepare(view);
    const transition = view.getTransition('hide');
    if (transition) this.playTransition(transition, done);
    else if (shouldFade) this.fadeOut(view, done);
    else done();
  }

  stop(): void {
    this.currentEffect?.stop();
  }

  /** Stops the last effect, and blocks touches during the new one. */
  private prepare(view: Component): void {
    this.stop();
    view.touchable = false;
  }

  private playTransition(transition: Transition, done: () => void): void {
    this.currentEffect = transition;
    transition.play({ clock: interfaceClock, done });
  }

  private popIn(view: Component, done: () => void): void {
    view.pivotAround(0.5, 0.5);
    view.scale.set(POP_IN_START_SCALE);
    view.alpha = 0;
    const target = { scaleX: 1, scaleY: 1, alpha: 1 };
    const options = { ease: 'cubicOut', clock: interfaceClock, stopsOtherTweens: true, done } as const;
    this.currentEffect = Tween.to(view, target, POP_IN_MS, options);
  }

  private fadeOut(view: Component, done: () => void): void {
    view.alpha = 1;
    const options = { ease: 'linear', clock: interfaceClock, stopsOtherTweens: true, done } as const;
    this.currentEffect = Tween.to(view, { alpha: 0 }, FADE_MS, options);
  }
}
