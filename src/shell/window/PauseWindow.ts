import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { PopUp } from './PopUp.ts';

interface PauseWindowOptions<View> extends WindowOptions {
  readonly resume: (view: View) => DisplayObject;
  readonly goHome: (view: View) => DisplayObject;
  /** What tells the game that its player goes home, if it is not `MVC_GO_HOME`. */
  readonly homeEvent?: string;
}

/**
 * A pop-up in which a game stands still until the player goes on or home.
 *
 *     export class ShopPauseWnd extends PauseWindow<PauseWnd> {
 *       constructor() {
 *         super(PauseWnd, {
 *           goOn: (view) => view.m_continueBtn,
 *           goHome: (view) => view.m_homeBtn,
 *         });
 *       }
 *     }
 */
export abstract class PauseWindow<View extends Component> extends PopUp<View> {
  private readonly buttonOptions: PauseWindowOptions<View>;

  constructor(
    viewClass: ViewClass<View>,
    { resume, goHome, homeEvent, ...traits }: PauseWindowOptions<View>,
  ) {
    super(viewClass, { pausesGame: true, nativeAd: NativeAdType.Pause, ...traits });
    this.buttonOptions = { resume, goHome, homeEvent };
  }

  protected override onConstruct(): void {
    const { resume, goHome, homeEvent = EventNames.MVC_GO_HOME } = this.buttonOptions;
    this.addButton(resume(this.view), () => this.dismiss());
    this.addButton(goHome(this.view), () => this.dismiss(homeEvent));
  }
}
