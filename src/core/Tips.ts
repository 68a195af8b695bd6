import { interfaceClock, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import { TextField, UiPackage, uiRoot } from '#toolkit';

const DISPLAY_DURATION_MS = 2000;
const MOVE_DURATION_MS = 300;
const FADED_ALPHA = 0.5;
const FADED_SCALE = 0.8;

/** Short messages near the top of the screen, stacked below each other, gone by themselves. */
export class Tips {
  /** The live toasts, the oldest first. */
  static readonly tipsList: Component[] = [];
  static readonly tipGap = 10;
  static readonly tipTop = 30;

  static showTips(text: string): void {
    const toast = UiPackage.createObject('Loading', 'tipsComp');
    if (!toast) {
      console.warn('no toast before its package is there:', text);
      return;
    }
    const last = Tips.tipsList.at(-1);
    toast.text = text;
    fitToText(toast);
    toast.touchable = false;
    toast.clock = interfaceClock;
    toast.moveTo(stage.width / 2, last ? last.y + last.height + Tips.tipGap : Tips.tipTop);
    uiRoot.addChild(toast);
    Tips.tipsList.push(toast);
    Tips.restack();
    interfaceClock.once(DISPLAY_DURATION_MS, toast, () => Tips.remove(toast));
  }

  /** The y of every live toast's place. */
  static getTipPositions(): number[] {
    let y = Tips.tipTop;
    return Tips.tipsList.map((toast) => {
      const place = y;
      y += toast.height + Tips.tipGap;
      return place;
    });
  }

  private static restack(): void {
    const places = Tips.getTipPositions();
    Tips.tipsList.forEach((toast, i) => {
      const place = { x: stage.width / 2, y: places[i] ?? Tips.tipTop };
      if (toast.x !== place.x || toast.y !== place.y)
        Tween.to(toast, place, MOVE_DURATION_MS, { replace: true });
    });
  }

  private static remove(toast: Component): void {
    const at = Tips.tipsList.indexOf(toast);
    if (at >= 0) {
      Tips.tipsList.splice(at, 1);
      Tips.restack();
    }
    const fadedLook = { alpha: FADED_ALPHA, scaleX: FADED_SCALE, scaleY: FADED_SCALE };
    Tween.to(toast, fadedLook, MOVE_DURATION_MS, { done: () => toast.dispose() });
  }
}

/** What lies beneath a toast, a purse perhaps, is covered no more than its words need. */
function fitToText(toast: Component): void {
  const [title] = toast.childrenOf(TextField);
  if (title) toast.width += Math.ceil(title.textWidth) - title.width;
}
