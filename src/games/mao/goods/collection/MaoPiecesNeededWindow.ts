import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PieceTipWnd } from '../../ui/DovaVev.gen.ts';
import { MaoBoxWindow } from './MaoBoxWindow.ts';

/** Too few pieces for the mecha yet, and where there are more. */
export class MaoPiecesNeededWindow extends BaseWindow<PieceTipWnd> {
  constructor() {
    super(PieceTipWnd);
    this.isModel = true;
    this.hideEffect = false;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn);
    this.addButton(this.view.m_okBtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_okBtn) WindowMgr.Instance.openWindow(MaoBoxWindow);
    this.close();
  }
}
