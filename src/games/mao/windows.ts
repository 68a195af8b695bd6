import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass, WindowOptions } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { PopUp } from '#shell/window/PopUp';
import type { Component } from '#toolkit';

/** A screen of the base. */
export abstract class MaoScreen<View extends Component, Data = unknown> extends GameScreen<View, Data> {
  constructor(view: ViewClass<View>) {
    super(view, { nativeAd: NativeAdType.Other });
  }
}

/** A small window over what the player was doing. It is gone as soon as it is closed. */
export abstract class MaoPopUp<View extends Component, Data = unknown> extends PopUp<View, Data> {
  constructor(view: ViewClass<View>, traits: WindowOptions = {}) {
    super(view, { hideEffect: false, ...traits });
  }
}
