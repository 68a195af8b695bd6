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

  /** Returns the visible toast, or creates one. */
  private static getToast(): Component | null {
    if (CenterTips.tipsWin?.disposed) CenterTips.tipsWin = null;
    CenterTips.tipsWin ??= UiPackage.createObject('DovaVev', 'TitleComp');
    return CenterTips.tipsWin;
  }

  /** Shows a message in place of the visible one. */
  static showTips(text: string): void {
    const toast = CenterTips.getToast();
    const context = toast?.getChild('context');
    if (!toast || !context) {
      console.warn('message not shown, its package is not loaded:', text);
      return;
    }
    // The toast may still be rising with the previous message.
    Tween.stop(toast);
    context.text = text;
    toast.touchable = false;
    // This clock also runs while the game is paused.
    toast.clock = interfaceClock;
    toast.alpha = 1;
    toast.moveTo((stage.width - toast.width) / 2, stage.height / 2 - RISE_DISTANCE_PX);
    uiRoot.addChild(toast);
    Tween.to(toast, { y: toast.y - RISE_DISTANCE_PX, alpha: 0 }, RISE_DURATION_MS, {
      done: () => toast.dispose(),
    });
  }
}
