import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ModeWnd } from '../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoDuoHomeWnd } from './duo/RivivuZivoDuoHomeWnd.ts';
import { RivivuZivoHomeWnd } from './one/RivivuZivoHomeWnd.ts';

/** Alone or with a friend? */
export class RivivuZivoModeSelectWnd extends GameScreen<ModeWnd> {
  constructor() {
    super(ModeWnd, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_oneBtn, m_twoBtn, m_closeBtn } = this.view;
    for (const button of [m_oneBtn, m_twoBtn, m_closeBtn]) this.addButton(button);
  }

  protected override onClickButton(button: DisplayObject): void {
    this.close();
    if (button === this.view.m_oneBtn) WindowMgr.Instance.openWindow(RivivuZivoHomeWnd);
    else if (button === this.view.m_twoBtn) WindowMgr.Instance.openWindow(RivivuZivoDuoHomeWnd);
  }
}
