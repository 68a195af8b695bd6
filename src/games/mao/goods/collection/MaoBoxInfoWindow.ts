import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { KanTanInfoWnd } from '../../ui/DovaVev.gen.ts';

/** How probable it is what lies in a box. */
export class MaoBoxInfoWindow extends BaseWindow<KanTanInfoWnd> {
  constructor() {
    super(KanTanInfoWnd);
    this.isModel = true;
    this.showEffect = false;
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }
}
