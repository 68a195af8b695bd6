import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ShopRodItem, ShopRoleItem, FishShopWnd as View } from '../ui/VaviVivo.gen.ts';
import type { Wares } from '../wares.ts';
import { rods, roles, saleOf } from '../wares.ts';
import { BuyRodWnd, BuyRoleWnd } from './BuyWnd.ts';
import { showCost } from './showCost.ts';

export class FishShopWnd extends PopUp<View> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_rodList, m_roleList } = this.view;
    this.setCloseButton(m_closeBtn);
    m_rodList.setRenderer(ShopRodItem, (item, i) => {
      const rod = show(item, rods, i);
      item.onClick = () => WindowMgr.Instance.openWindow(BuyRodWnd, rod);
    });
    m_roleList.setRenderer(ShopRoleItem, (item, i) => {
      const role = show(item, roles, i);
      item.onClick = () => WindowMgr.Instance.openWindow(BuyRoleWnd, role);
    });
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GET_ROD, this, this.redraw);
    EventBus.On(EventNames.MVC_GET_ROLE, this, this.redraw);
    this.redraw();
  }

  /** Each purchase changes the purse, and with it what the player can pay. */
  private redraw(): void {
    const { m_rodList, m_roleList, m_coinLabel } = this.view;
    m_rodList.count = rods.all().length;
    m_roleList.count = roles.all().length;
    m_coinLabel.text = String(GameData.inst.fishCoin);
  }
}

function show<Ware extends FishRod | FishRole>(
  item: ShopRodItem | ShopRoleItem,
  wares: Wares<Ware>,
  i: number,
): Ware {
  const ware = wares.all()[i]!;
  item.text = ware.Name;
  item.icon = wares.picture(ware);
  item.m_about.text = wares.about(ware);
  showCost(item, ware.Coin);
  item.m_c1.selectedIndex = saleOf(wares, ware);
  return ware;
}
