import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import type { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { PopUp } from '#shell/window/PopUp';
import type { Component } from '#toolkit';

/** A pop-up in which the game waits for one of its buttons. When one is pressed the game goes on first. */
export abstract class AnsweringWindow<View extends Component, Data = unknown> extends PopUp<View, Data> {
  constructor(viewClass: ViewClass<View>, ad: NativeAdType) {
    super(viewClass, { holdsGame: true, nativeAd: ad });
  }

  protected abstract readonly buttons: readonly DisplayObject[];
  protected abstract answer(button: DisplayObject): void;

  protected override onConstruct(): void {
    for (const button of this.buttons) this.addButton(button);
  }

  protected override onClickButton(button: DisplayObject): void {
    gameClock.resume(this);
    this.close();
    this.answer(button);
  }
}
