import type { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { Component } from '#toolkit';

/** Stands over a run, which waits for it, and is closed with the run. */
export abstract class RunDialog<View extends Component, Data> extends BaseWindow<View, Data> {
  constructor(view: ViewClass<View>, nativeAd: NativeAdType) {
    super(view);
    this.isModel = true;
    this.closeDispose = true;
    this.holdsGame = true;
    this.nativeAd = nativeAd;
  }
}
