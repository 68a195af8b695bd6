import { EventBus } from '#core/EventBus';
import type { EventName, SendArguments } from '#core/EventName';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';

/**
 * A window that pops up over a game, on a dark background. A new one is created each time, so you can fill in all
 * contents in `onConstruct`. Pass options that differ from the defaults:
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

  /** Resumes the game if this window has paused it, closes the window and then sends the event. */
  protected dismiss<Payload extends readonly unknown[]>(
    event?: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void {
    // `close` resumes the game only after the closing effect.
    gameClock.resume(this);
    this.close();
    if (event) EventBus.Send(event, ...sent);
  }
}
