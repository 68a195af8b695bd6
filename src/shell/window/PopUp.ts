import { EventBus } from '#core/EventBus';
import type { EventName, SendArguments } from '#core/EventName';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';

/**
 * A window that pops up over a game, on a dark ground. It is made anew each time, so all that it shows can be set in
 * `onConstruct`. What it does otherwise than most, it says:
 *
 *     super(ReviveWnd, { pausesGame: true, endsRound: true });
 */
export abstract class PopUp<View extends Component = Component, Data = unknown> extends BaseWindow<
  View,
  Data
> {
  constructor(view: ViewClass<View>, options: WindowOptions = {}) {
    const nativeAd = options.endsRound ? NativeAdType.Result : NativeAdType.Other;
    super(view, { isModel: true, closeDispose: true, nativeAd, ...options });
  }

  /** Closes the window and tells others why. A game that it has held goes on first. */
  protected dismiss<Payload extends readonly unknown[]>(
    event?: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    gameClock.resume(this);
    this.close();
    if (event) EventBus.Send(event, ...sent);
  }
}
