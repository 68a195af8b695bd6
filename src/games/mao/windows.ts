import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass, WindowOptions } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { PopUp } from '#shell/window/PopUp';
import type { Component } from '#toolkit';

/** A full screen of the base. */
export abstract class MaoScreen<View extends Component, Data = unknown> extends GameScreen<View, Data> {
  constructor(view: ViewClass<View>) {
    super(view, { nativeAd: NativeAdType.Other });
  }
}

/** A small window above the current screen. It closes without an animation. */
export abstract class MaoPopUp<View extends Component, Data = unknown> extends PopUp<View, Data> {
  constructor(view: ViewClass<View>, options: WindowOptions = {}) {
    super(view, { hideEffect: false, ...options });
  }
}
