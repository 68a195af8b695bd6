import { interfaceClock, Tween } from '#engine';
import type { Component } from '#toolkit';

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
    if (this.playTransition(view, 'show', done)) return;
    if (!shouldPopIn) {
      done();
      return;
    }
    view.pivotAround(0.5, 0.5);
    view.scale.set(POP_IN_START_SCALE);
    view.alpha = 0;
    const target = { scaleX: 1, scaleY: 1, alpha: 1 };
    const options = { ease: 'cubicOut', clock: interfaceClock, replace: true, done } as const;
    this.currentEffect = Tween.to(view, target, POP_IN_MS, options);
  }

  playClosing(view: Component, shouldFade: boolean, done: () => void): void {
    this.prepare(view);
    if (this.playTransition(view, 'hide', done)) return;
    if (!shouldFade) {
      done();
      return;
    }
    view.alpha = 1;
    const options = { ease: 'linear', clock: interfaceClock, replace: true, done } as const;
    this.currentEffect = Tween.to(view, { alpha: 0 }, FADE_MS, options);
  }

  stop(): void {
    this.currentEffect?.stop();
  }

  /** Stops the last effect, and blocks touches during the new one. */
  private prepare(view: Component): void {
    this.stop();
    view.touchable = false;
  }

  /** Plays a transition of the view. Returns false if the view has none with this name. */
  private playTransition(view: Component, name: 'show' | 'hide', done: () => void): boolean {
    const transition = view.getTransition(name);
    if (!transition) return false;
    this.currentEffect = transition;
    transition.play({ clock: interfaceClock, done });
    return true;
  }
}
