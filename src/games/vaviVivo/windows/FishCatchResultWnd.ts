import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Fish } from '#core/rows/vaviVivo';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { fishPicture } from '../pictures.ts';
import { FishCatchResultWnd as View } from '../ui/VaviVivo.gen.ts';

/** On top of what the catch itself has already paid. */
const VIDEO_TIMES = 49;

interface Catch {
  /** Also its weight in jin. */
  readonly coin: number;
  readonly fish: Fish;
}

export class FishCatchResultWnd extends PopUp<View, Catch> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okBtn);
    this.addButton(this.view.m_videoBtn);
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { coin, fish } = this.uiOpenData;
    const { m_name, m_Weight, m_coin, m_icon } = this.view;
    m_name.text = fish.Name;
    m_Weight.text = `${coin}斤`;
    m_coin.text = `+${coin}`;
    m_icon.icon = fishPicture(fish);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.Send(EventNames.MVC_Close_Result);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_okBtn) this.close();
    else watchVideo(this, () => this.takeMore());
  }

  private takeMore(): void {
    GameData.inst.fishCoin += (this.uiOpenData?.coin ?? 0) * VIDEO_TIMES;
    this.close();
  }
}
