import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { ModeWnd } from '../ui/GameRivivuZivo.gen.ts';

/** Alone or with a friend? */
export class RivivuZivoModeSelectWnd extends BaseWindow<ModeWnd> {
  constructor() {
    super(ModeWnd);
    this.isFullWindow = true;
    this.showEffect = false;
  }

  protected override onConstruct(): void {
    const { m_oneBtn, m_twoBtn, m_closeBtn } = this.view;
    for (const button of [m_oneBtn, m_twoBtn, m_closeBtn]) this.addButton(button);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onClickButton(): void {
    this.close();
  }
}
