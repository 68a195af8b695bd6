import { interfaceClock, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import { TextField, UiPackage, uiRoot } from '#toolkit';
import { remove } from './lists.ts';

const DISPLAY_DURATION_MS = 2000;
const MOVE_DURATION_MS = 300;
const FADED_ALPHA = 0.5;
const FADED_SCALE = 0.8;

/** Shows short messages near the top of the screen, one below the other. They disappear by themselves. */
export class Tips {
  /** The visible toasts, the oldest first. Those that are fading out are no longer included. */
  static readonly tipsList: Component[] = [];
  static readonly tipGap = 10;
  static readonly tipTop = 30;

  /** Shows a message below the others. */
  static showTips(text: string): void {
    const toast = createToast(text);
    if (!toast) {
      console.warn('message not shown, its package is not loaded:', text);
      return;
    }
    toast.moveTo(stage.width / 2, Tips.bottomOfLastToast());
    uiRoot.addChild(toast);
    Tips.tipsList.push(toast);
    Tips.slideIntoPlace();
    interfaceClock.once(DISPLAY_DURATION_MS, toast, () => Tips.hide(toast));
  }

  /** Returns the y position below the last toast, which may still be moving up. */
  private static bottomOfLastToast(): number {
    const last = Tips.tipsList.at(-1);
    return last ? last.y + last.height + Tips.tipGap : Tips.tipTop;
  }

  /** Returns the y position where each toast belongs. */
  static getTipPositions(): number[] {
    let nextY = Tips.tipTop;
    return Tips.tipsList.map((toast) => {
      const y = nextY;
      nextY += toast.height + Tips.tipGap;
      return y;
    });
  }

  /** Moves all toasts to where they belong now. */
  private static slideIntoPlace(): void {
    const positions = Tips.getTipPositions();
    Tips.tipsList.forEach((toast, i) => {
      const target = { x: stage.width / 2, y: positions[i]! };
      const isInPlace = toast.x === target.x && toast.y === target.y;
      if (!isInPlace) Tween.to(toast, target, MOVE_DURATION_MS, { stopsOtherTweens: true });
    });
  }

  /** Fades a toast out. The others already move up meanwhile. */
  private static hide(toast: Component): void {
    remove(Tips.tipsList, toast);
    Tips.slideIntoPlace();
    const fadedLook = { alpha: FADED_ALPHA, scaleX: FADED_SCALE, scaleY: FADED_SCALE };
    Tween.to(toast, fadedLook, MOVE_DURATION_MS, { done: () => toast.dispose() });
  }
}

/** Creates the box with a message. Returns null if its package is not loaded. */
function createToast(text: string): Component | null {
  const toast = UiPackage.createObject('Loading', 'tipsComp');
  if (!toast) return null;
  toast.text = text;
  fitToText(toast);
  toast.touchable = false;
  // This clock also runs while the game is paused.
  toast.clock = interfaceClock;
  return toast;
}

/** Makes the toast only as wide as its text, so that it covers as little as possible of the screen. */
function fitToText(toast: Component): void {
  const [title] = toast.childrenOf(TextField);
  if (title) toast.width += Math.ceil(title.textWidth) - title.width;
}
