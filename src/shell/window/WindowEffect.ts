import { interfaceClock, Tween } from '#engine';
import type { Component } from '#toolkit';

const POP_IN_MS = 200;
const POP_IN_SCALE = 1.5;
const FADE_MS = 100;

/**
 * How a window comes and goes: by the transitions "show" and "hide" of its view, or else by popping in and fading out.
 * While it does, the view hears no touch. One effect ends the one before, whose `done` does not run then.
 */
export class WindowEffect {
  private running: { stop(): void } | null = null;

  comeIn(view: Component, popsIn: boolean, done: () => void): void {
    if (this.playOwn(view, 'show', done)) return;
    if (!popsIn) {
      done();
      return;
    }
    view.pivotAround(0.5, 0.5);
    view.scale.set(POP_IN_SCALE);
    view.alpha = 0;
    const goal = { scaleX: 1, scaleY: 1, alpha: 1 };
    const how = { ease: 'cubicOut', clock: interfaceClock, replace: true, done } as const;
    this.running = Tween.to(view, goal, POP_IN_MS, how);
  }

  goOut(view: Component, fades: boolean, done: () => void): void {
    if (this.playOwn(view, 'hide', done)) return;
    if (!fades) {
      done();
      return;
    }
    view.alpha = 1;
    const how = { ease: 'linear', clock: interfaceClock, replace: true, done } as const;
    this.running = Tween.to(view, { alpha: 0 }, FADE_MS, how);
  }

  stop(): void {
    this.running?.stop();
  }

  private playOwn(view: Component, name: 'show' | 'hide', done: () => void): boolean {
    this.stop();
    view.touchable = false;
    const transition = view.getTransition(name);
    if (!transition) return false;
    this.running = transition;
    transition.play({ clock: interfaceClock, done });
    return true;
  }
}
