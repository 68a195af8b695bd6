import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { showPrice } from '#shell/controls/showPrice';
import { buyWeapon, shopWeapons } from '../crafting.ts';
import { itemPictureUrlOf } from '../items.ts';
import type { Role } from '../Role.ts';
import { showRequiredAmount, showWeaponStats } from '../showItem.ts';
import type { ShopPanel } from '../ui/GameHjmWorld.gen.ts';
import { ShopWnd, WareBtn } from '../ui/GameHjmWorld.gen.ts';
import { RecommendedWeaponHand } from './RecommendedWeaponHand.ts';
import { offerVideoReward, VideoReward } from './VideoWnd.ts';

/** Sells weapons for diamonds, in a window or in half of the split screen. */
export class HjmwDbShopPanel extends Script<ShopWnd | ShopPanel> {
  private readonly m_shopList = shopWeapons();
  private weaponHand!: RecommendedWeaponHand;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_list: list, m_buyBtn: button, m_hand } = this.owner;
    const { m_shopList: items } = this;
    list.setRenderer(WareBtn, (row, i) => this.showWeaponRow(row, items[i]!));
    list.onClickRow = () => this.showSelectedWeapon();
    list.count = items.length;
    button.onClick = () => this.buySelectedWeapon();
    this.weaponHand = m_hand.addScript(
      new RecommendedWeaponHand('buy', this.role.own, { list, items, button }),
    );
    EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, this, this.refreshWeapons);
    EventBus.On(this.role.bagChangeEvent, this, this.refreshWeapons);
    this.selectFirstWeapon();
  }

  /** The first weapon is the cheapest one. */
  selectFirstWeapon(): void {
    this.owner.m_list.selectedIndex = 0;
    this.weaponHand.scrollToWeaponAgain();
    this.showSelectedWeapon();
  }

  private refreshWeapons(): void {
    this.owner.m_list.count = this.m_shopList.length;
    this.showSelectedWeapon();
  }

  private isOwned({ ID }: HjmWorldTool): boolean {
    return this.role.own.countInBag(ID) > 0;
  }

  private showWeaponRow(row: WareBtn, weapon: HjmWorldTool): void {
    const { Name, MaterialCoin: price = 0 } = weapon;
    row.icon = itemPictureUrlOf(weapon);
    row.text = Name;
    showPrice(row, price, this.role.own.diamonds);
    row.m_owned.selectedPage = this.isOwned(weapon) ? 'yes' : 'no';
  }

  private get selectedWeapon(): HjmWorldTool {
    return this.m_shopList[this.owner.m_list.selectedIndex]!;
  }

  /** Describes the weapon, and shows its price in red if the player has too few diamonds. */
  private showSelectedWeapon(): void {
    const { owner, selectedWeapon } = this;
    // The window has a separate component for the description, half of the split screen doesn't.
    const info = owner instanceof ShopWnd ? owner.m_info : owner;
    info.m_icon.icon = itemPictureUrlOf(selectedWeapon);
    info.m_owned.selectedPage = this.isOwned(selectedWeapon) ? 'yes' : 'no';
    showWeaponStats(info, selectedWeapon);
    const { MaterialCoin: price = 0 } = selectedWeapon;
    const canPay = this.role.own.diamonds >= price;
    showRequiredAmount(owner.m_coinTF, price, canPay, info.m_cost.m_purse);
    owner.m_buyBtn.m_purse.selectedPage = canPay ? 'enough' : 'short';
  }

  /** If the player has too few diamonds, a window offers some for a video. */
  private buySelectedWeapon(): void {
    if (isDoublePress(this)) return;
    const isBought = buyWeapon(this.selectedWeapon, this.role.own);
    Tips.showTips(isBought ? '购买成功!点一下背包里的它就能装备' : '钻石不足');
    if (!isBought) offerVideoReward(VideoReward.Diamonds, this.role);
  }
}
