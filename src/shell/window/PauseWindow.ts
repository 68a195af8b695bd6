import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import type { ViewClass } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';

interface Ways<View> {
  readonly goOn: (view: View) => DisplayObject;
  readonly goHome: (view: View) => DisplayObject;
  /** What tells the game that its player goes home. */
  readonly homeEvent: string;
}

/**
 * A pop-up in which a game stands still until the player goes on or home.
 *
 *     export class ShopPauseWnd extends PauseWindow<PauseWnd> {
 *       constructor() {
 *         super(PauseWnd, {
 *           goOn: (view) => view.m_continueBtn,
 *           goHome: (view) => view.m_homeBtn,
 *           homeEvent: ShopEvents.MVC_BACK_HOME,
 *         });
 *       }
 *     }
 */
export abstract class PauseWindow<View extends Component> extends BaseWindow<View> {
  constructor(
    viewClass: ViewClass<View>,
    private readonly ways: Ways<View>,
  ) {
    super(viewClass);
    this.isModel = true;
    this.closeDispose = true;
    this.holdsGame = true;
    this.nativeAd = NativeAdType.Pause;
  }

  protected override onConstruct(): void {
    this.addButton(this.ways.goOn(this.view));
    this.addButton(this.ways.goHome(this.view));
  }

  protected override onClickButton(button: DisplayObject): void {
    gameClock.resume(this);
    if (button === this.ways.goHome(this.view)) EventBus.Send(this.ways.homeEvent);
    this.close();
  }
}
