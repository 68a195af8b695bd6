import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { FailWnd } from './ui/GameChemistry.gen.ts';

/** After the bang: a new table, or home. */
export class ChemistryFailWindow extends PopUp<FailWnd> {
  constructor() {
    super(FailWnd, { nativeAd: NativeAdType.Result });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_newBtn);
    this.addButton(this.view.m_homeBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    this.close();
    EventBus.Send(button === this.view.m_homeBtn ? EventNames.MVC_GO_HOME : EventNames.MVC_RESTART);
  }
}
