import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { BuyRodWnd as View } from '../ui/VaviVivo.gen.ts';
import type { Wares } from '../wares.ts';
import { rods, roles, Sale, saleOf } from '../wares.ts';
import { payCoins } from './payCoins.ts';
import { showCost } from './showCost.ts';

/** One ware of the shop: for coins or for a video. It stays open until the player closes it. */
abstract class BuyWnd<Ware extends FishRod | FishRole> extends PopUp<View, Ware> {
  protected abstract readonly wares: Wares<Ware>;
  /** The page of the window's title. */
  protected abstract readonly kind: number;

  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { m_okBtn, m_buyBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_okBtn);
    this.addButton(m_buyBtn, () => this.buy());
    this.addVideoButton(m_videoBtn, () => this.take());
  }

  protected override onShow(): void {
    super.onShow();
    const { wares, view, uiOpenData: ware } = this;
    if (!ware) return;
    view.m_c2.selectedIndex = this.kind;
    view.m_name.text = ware.Name;
    view.m_about.text = wares.about(ware);
    view.m_icon.icon = wares.picture(ware);
    view.m_c1.selectedIndex = saleOf(wares, ware);
    this.showPrice();
    // Also told when a video has filled the purse.
    EventBus.On(EventNames.MVC_GET_ROD, this, this.showPrice);
  }

  private showPrice(): void {
    if (this.uiOpenData) showCost(this.view, this.uiOpenData.Coin);
  }

  private buy(): void {
    const ware = this.uiOpenData;
    if (!ware || saleOf(this.wares, ware) !== Sale.ForCoins) return;
    if (payCoins(ware.Coin)) this.take();
  }

  private take(): void {
    const { wares, uiOpenData: ware } = this;
    if (!ware) return;
    wares.add(ware.ID);
    this.view.m_c1.selectedIndex = Sale.Owned;
    SoundMgr.instance.playSound('VaviVivo/buy');
    EventBus.Send(wares.gotEvent);
  }
}

export class BuyRodWnd extends BuyWnd<FishRod> {
  protected readonly wares = rods;
  protected readonly kind = 0;
}

export class BuyRoleWnd extends BuyWnd<FishRole> {
  protected readonly wares = roles;
  protected readonly kind = 1;
}
