import { interfaceClock, stage, Tween } from '#engine';
import type { Component } from '#toolkit';
import { UiPackage, uiRoot } from '#toolkit';

/** The toast appears this far above the middle of the screen, then rises by the same distance. */
const RISE_DISTANCE_PX = 50;
const RISE_DURATION_MS = 1600;

/**
 * Shows one message that rises near the middle of the screen and fades out. A new message replaces the visible one. The
 * package "DovaVev" must be loaded.
 */
export class CenterTips {
  private static tipsWin: Component | null = null;

  /** Shows a message in place of the visible one. */
  static showTips(text: string): void {
    const toast = CenterTips.getToast();
    const context = toast?.getChild('context');
    if (!toast || !context) {
      console.warn('message not shown, its package is not loaded:', text);
      return;
    }
    context.text = text;
    riseAndFade(toast);
  }

  /** Returns the visible toast, or creates one. */
  private static getToast(): Component | null {
    if (CenterTips.tipsWin?.disposed) CenterTips.tipsWin = null;
    CenterTips.tipsWin ??= createToast();
    return CenterTips.tipsWin;
  }
}

function createToast(): Component | null {
  const toast = UiPackage.createObject('DovaVev', 'TitleComp');
  if (!toast) return null;
  toast.touchable = false;
  // This clock also runs while the game is paused.
  toast.clock = interfaceClock;
  return toast;
}

/** Places a toast near the middle of the screen. It then rises until it has faded out. */
function riseAndFade(toast: Component): void {
  // The toast may still be rising with the previous message.
  Tween.stop(toast);
  toast.alpha = 1;
  const startY = stage.height / 2 - RISE_DISTANCE_PX;
  toast.moveTo((stage.width - toast.width) / 2, startY);
  uiRoot.addChild(toast);
  const end = { y: startY - RISE_DISTANCE_PX, alpha: 0 };
  Tween.to(toast, end, RISE_DURATION_MS, { done: () => toast.dispose() });
}
