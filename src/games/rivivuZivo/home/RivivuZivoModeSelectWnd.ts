/*
 * Leads from the choice of a mode to its home screen. Each of the two mode buttons passes a window
 * class to `openHome`, which closes this window before it opens the other one.
 */
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ModeWnd } from '../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoDuoHomeWnd } from './duo/RivivuZivoDuoHomeWnd.ts';
import { RivivuZivoHomeWnd } from './one/RivivuZivoHomeWnd.ts';

/** Lets the player choose between the single-player and the two-player mode. */
export class RivivuZivoModeSelectWnd extends GameScreen<ModeWnd> {
  constructor() {
    super(ModeWnd, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_oneBtn, m_twoBtn, m_closeBtn } = this.view;
    this.addButton(m_oneBtn, () => this.openHome(RivivuZivoHomeWnd));
    this.addButton(m_twoBtn, () => this.openHome(RivivuZivoDuoHomeWnd));
    this.setCloseButton(m_closeBtn);
  }

  private openHome(home: typeof RivivuZivoHomeWnd | typeof RivivuZivoDuoHomeWnd): void {
    this.close();
    // The type argument names the common base of both home classes, so one call can take either of
    // them.
    WindowMgr.Instance.openWindow<BaseWindow>(home);
  }
}
