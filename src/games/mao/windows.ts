import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { Component } from '#toolkit';

/** A screen of the base, in place of the camp. */
export abstract class MaoScreen<View extends Component, Data = unknown> extends BaseWindow<View, Data> {
  constructor(view: ViewClass<View>) {
    super(view);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }
}

/** A small window over what the player was doing. It is gone as soon as it is closed. */
export abstract class MaoPopUp<View extends Component, Data = unknown> extends BaseWindow<View, Data> {
  /** Whether an ad may stand beside it. */
  protected hasAd = true;

  constructor(view: ViewClass<View>) {
    super(view);
    this.isModel = true;
    this.hideEffect = false;
  }

  protected override onShow(): void {
    super.onShow();
    if (this.hasAd) PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }
}
