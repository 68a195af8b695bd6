import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { PopUp } from './PopUp.ts';

interface PauseWindowOptions<View> extends WindowOptions {
  readonly resumeButton: (view: View) => DisplayObject;
  readonly homeButton: (view: View) => DisplayObject;
  /** Event that is sent when the player leaves the game. Default: `MVC_GO_HOME`. */
  readonly homeEvent?: string;
}

/**
 * A pop-up that pauses the game until the player resumes or leaves it.
 *
 *     export class ShopPauseWnd extends PauseWindow<PauseWnd> {
 *       constructor() {
 *         super(PauseWnd, {
 *           resumeButton: (view) => view.m_continueBtn,
 *           homeButton: (view) => view.m_homeBtn,
 *         });
 *       }
 *     }
 */
export abstract class PauseWindow<View extends Component> extends PopUp<View> {
  private readonly buttonOptions: PauseWindowOptions<View>;

  constructor(
    viewClass: ViewClass<View>,
    { resumeButton, homeButton, homeEvent, ...windowOptions }: PauseWindowOptions<View>,
  ) {
    super(viewClass, { pausesGame: true, nativeAd: NativeAdType.Pause, ...windowOptions });
    this.buttonOptions = { resumeButton, homeButton, homeEvent };
  }

  protected override onConstruct(): void {
    const { resumeButton, homeButton, homeEvent = EventNames.MVC_GO_HOME } = this.buttonOptions;
    this.addButton(resumeButton(this.view), () => this.dismiss());
    this.addButton(homeButton(this.view), () => this.dismiss(homeEvent));
  }
}
