import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { showPrice } from '#shell/controls/showPrice';
import { buy, wares } from '../crafting.ts';
import { pictureOf } from '../goods.ts';
import type { Role } from '../Role.ts';
import { showCost, showFacts } from '../showTool.ts';
import type { ShopPanel } from '../ui/GameHjmWorld.gen.ts';
import { ShopWnd, WareBtn } from '../ui/GameHjmWorld.gen.ts';
import { leadToAdvised } from './leadToAdvised.ts';
import { Gift, offer } from './VideoWnd.ts';

/** Sells weapons for diamonds: on a screen of its own, or in somebody's half of one. */
export class HjmwDbShopPanel extends Script<ShopWnd | ShopPanel> {
  private readonly m_shopList = wares();
  private showAdvised!: () => void;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_list, m_buyBtn, m_hand } = this.owner;
    m_list.setRenderer(WareBtn, (row, i) => this.showWare(row, this.m_shopList[i]!));
    m_list.onClickRow = () => this.show();
    m_list.count = this.m_shopList.length;
    m_buyBtn.onClick = () => this.sell();
    this.showAdvised = leadToAdvised(m_hand, 'buy', this.role.own, {
      list: m_list,
      items: this.m_shopList,
      button: m_buyBtn,
    });
    const changes = [
      EventNames.MVC_Hjmw_COIN_CHANGE,
      this.role.isSinglePlayer ? EventNames.MVC_Hjmw_BAG_CHANGE : EventNames.MVC_HjmwDB_BAG_CHANGE,
    ];
    for (const change of changes) EventBus.On(change, this, this.refresh);
    this.open();
  }

  /** Begins with the cheapest weapon. */
  open(): void {
    this.owner.m_list.selectedIndex = 0;
    this.showAdvised();
    this.show();
  }

  private refresh(): void {
    this.owner.m_list.count = this.m_shopList.length;
    this.show();
  }

  private owns({ ID }: HjmWorldTool): boolean {
    return this.role.own.countOf(ID) > 0;
  }

  private showWare(row: WareBtn, ware: HjmWorldTool): void {
    const { Icon, Name, MaterialCoin = 0 } = ware;
    row.icon = pictureOf(Icon);
    row.text = Name;
    showPrice(row, MaterialCoin, this.role.own.diamonds);
    row.m_owned.selectedPage = this.owns(ware) ? 'yes' : 'no';
  }

  private get chosen(): HjmWorldTool {
    return this.m_shopList[this.owner.m_list.selectedIndex]!;
  }

  private show(): void {
    const { owner, chosen } = this;
    const { MaterialCoin = 0 } = chosen;
    const info = owner instanceof ShopWnd ? owner.m_info : owner;
    info.m_icon.icon = pictureOf(chosen.Icon);
    showFacts(info, chosen);
    info.m_owned.selectedPage = this.owns(chosen) ? 'yes' : 'no';
    showCost(owner.m_coinTF, MaterialCoin, this.role.own.diamonds >= MaterialCoin, info.m_cost);
    owner.m_buyBtn.m_purse.selectedPage = info.m_cost.m_purse.selectedPage;
  }

  private sell(): void {
    if (isDoublePress(this)) return;
    if (buy(this.chosen, this.role.own)) {
      Tips.showTips('购买成功!点一下背包里的它就能装备');
      return;
    }
    Tips.showTips('钻石不足');
    offer(Gift.Diamonds, this.role);
  }
}
