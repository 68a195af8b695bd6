import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { BaseWindow } from '#shell/window/BaseWindow';
import { FailWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { FallenData } from './FallenData.ts';

/** Whoever gives up loses his weapon and his bag, at once and not only when he has read it. */
export class RivivuZivoFailWnd extends BaseWindow<FailWnd, FallenData> {
  constructor() {
    super(FailWnd);
    this.isModel = true;
    this.closeDispose = true;
    this.holdsGame = true;
    this.nativeAd = NativeAdType.Result;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.uiOpenData?.role.loseAll();
  }

  protected override onClickButton(): void {
    this.close();
    EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [false]);
  }
}
