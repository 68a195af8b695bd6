/*
 * Lists the shop weapons, describes the selected one and buys it for the role's diamonds.
 * `m_shopList` is read once and shared by the rows, the selection and the pointing hand, so that
 * one index means the same weapon everywhere. Changes to coins or to the role's bag lead back
 * through `refreshWeapons`, which updates ownership marks and prices.
 */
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
  private pointingHand!: RecommendedWeaponHand;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_list: list, m_buyBtn: buyButton, m_hand } = this.owner;
    this.setUpWeaponList();
    buyButton.onClick = () => this.buySelectedWeapon();
    // The hand finds the recommended weapon's position in `items` and uses it as a row number, so
    // this must be the array behind the list.
    const weaponMenu = { list, items: this.m_shopList, button: buyButton };
    this.pointingHand = m_hand.addScript(new RecommendedWeaponHand('buy', this.role.own, weaponMenu));
    EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, this, this.refreshWeapons);
    EventBus.On(this.role.bagChangeEvent, this, this.refreshWeapons);
    // Must come last: it needs `pointingHand` and the list set up above.
    this.selectFirstWeapon();
  }

  private setUpWeaponList(): void {
    const { m_list } = this.owner;
    m_list.setRenderer(WareBtn, (row, i) => this.showWeaponRow(row, this.m_shopList[i]!));
    m_list.onClickRow = () => this.showSelectedWeapon();
    m_list.count = this.m_shopList.length;
  }

  /** The first weapon is the cheapest one. */
  selectFirstWeapon(): void {
    this.owner.m_list.selectedIndex = 0;
    this.pointingHand.scrollToWeaponAgain();
    this.showSelectedWeapon();
  }

  private refreshWeapons(): void {
    // The count stays the same, since the list of weapons is fixed. It is assigned again for the
    // sake of the rows, whose marks depend on the bag and the diamonds.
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

  /** The window has a separate component for the description of a weapon, half of the split screen doesn't. */
  private get descriptionView(): ShopWnd['m_info'] | ShopPanel {
    return this.owner instanceof ShopWnd ? this.owner.m_info : this.owner;
  }

  private showSelectedWeapon(): void {
    const { descriptionView: view, selectedWeapon } = this;
    view.m_icon.icon = itemPictureUrlOf(selectedWeapon);
    view.m_owned.selectedPage = this.isOwned(selectedWeapon) ? 'yes' : 'no';
    showWeaponStats(view, selectedWeapon);
    this.showPriceOf(selectedWeapon);
  }

  /** The price is red if the player has too few diamonds. */
  private showPriceOf({ MaterialCoin: price = 0 }: HjmWorldTool): void {
    const { owner, descriptionView } = this;
    // An exact amount is enough: at a price of 30, 30 diamonds pay and 29 don't. A weapon without
    // a price counts as 0.
    const canPay = this.role.own.diamonds >= price;
    showRequiredAmount(owner.m_coinTF, price, canPay, descriptionView.m_cost.m_purse);
    owner.m_buyBtn.m_purse.selectedPage = canPay ? 'enough' : 'short';
  }

  /** If the player has too few diamonds, a window offers some for a video. */
  private buySelectedWeapon(): void {
    // Without this, a quick second press could buy the same weapon twice.
    if (isDoublePress(this)) return;
    // The button still reacts when diamonds are short, so this result decides between the success
    // message and the video offer. Nothing is redrawn here; that is left to the listeners from
    // `awake`.
    const isBought = buyWeapon(this.selectedWeapon, this.role.own);
    Tips.showTips(isBought ? '购买成功!点一下背包里的它就能装备' : '钻石不足');
    if (!isBought) offerVideoReward(VideoReward.Diamonds, this.role);
  }
}
