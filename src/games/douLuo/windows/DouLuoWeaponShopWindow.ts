import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLweapon } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { PointingHand } from '#shell/effects/PointingHand';
import { watchVideo } from '#shell/watchVideo';
import { GameScreen } from '#shell/window/GameScreen';
import { GoodsType, pictureUrl, qualityOf } from '../goods.ts';
import { bestAffordableWeapon } from '../recommendations.ts';
import { DlShopWnd, ShopItem } from '../ui/GameDouLuo.gen.ts';

/** Sells weapons and healing items for coins, and some for watching a video. */
export class DouLuoWeaponShopWindow extends GameScreen<DlShopWnd> {
  private readonly rows = TableMgr.inst.sys_DLweapon.getArr();
  private recommendedWeapon = bestAffordableWeapon();

  constructor() {
    super(DlShopWnd, { pausesGame: true, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_hand } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(ShopItem, (item, i) => this.renderShopListItem(i, item));
    m_hand.addScript(new PointingHand(() => this.nextButtonToPress()));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.updateGoods);
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.updateGoods);
    this.updateGoods();
    if (this.recommendedWeapon) this.view.m_list.scrollTo(this.rows.indexOf(this.recommendedWeapon));
  }

  private updateGoods(): void {
    this.recommendedWeapon = bestAffordableWeapon();
    this.view.m_list.count = this.rows.length;
  }

  private renderShopListItem(index: number, item: ShopItem): void {
    const row = this.rows[index];
    if (!row) return;
    const { ID, Type, Name, Info, Price, Video } = row;
    item.name = Name;
    item.m_icon.icon = pictureUrl(`wq${ID}`);
    item.m_icon.m_worth.selectedIndex = qualityOf({ type: Type, data: row });
    item.m_payType.selectedPage = Video ? 'video' : 'coins';
    item.m_nameTF.text = Name;
    item.m_aboutTF.text = ownsWeapon(row) ? '已拥有' : Info;
    item.m_priceTF.text = Price > 0 ? `${Price}` : '免费';
    item.m_purse.selectedPage = pricePageOf(row);
    item.m_has.selectedPage = GameData.inst.getDlBagNum(ID, Type) > 0 ? 'yes' : 'no';
    item.m_advised.selectedPage = row === this.recommendedWeapon ? 'yes' : 'no';
    item.m_coinBtn.onClick = () => this.coinBtnClick(row);
    item.m_videoBtn.onClick = () => this.videoBtnClick(row);
  }

  private coinBtnClick(row: DLweapon): void {
    // A double tap must not buy the same weapon twice, because a second one is useless.
    if (row.Type === GoodsType.Weapon && isDoublePress(row)) return;
    if (!spend(GameData.inst, 'DlCoin', row.Price)) {
      Tips.showTips('金币不够，去打怪攒一点');
      return;
    }
    this.addToBag(row);
  }

  private videoBtnClick(row: DLweapon): void {
    watchVideo(this, () => this.addToBag(row));
  }

  private addToBag({ ID, Type }: DLweapon): void {
    GameData.inst.addDlBag(ID, Type, 1);
    SoundMgr.instance.playSound('DouLuo/goumai');
    Tips.showTips('购买成功!');
  }

  /** The button that a new player should press next: first to buy the recommended weapon, then to close the shop. */
  private nextButtonToPress(): DisplayObject | null {
    if (this.recommendedWeapon) {
      const row = this.view.m_list.rowAt(this.rows.indexOf(this.recommendedWeapon));
      return row instanceof ShopItem ? row.m_coinBtn : null;
    }
    // Players who have used a soul before know that they have to go back to the monsters.
    const hasUsedSouls = GameData.inst.DlRoleSX.HL !== 0;
    return hasUsedSouls ? null : this.view.m_closeBtn;
  }
}

/** A second weapon of the same kind is useless. */
const ownsWeapon = ({ ID, Type }: DLweapon) =>
  Type === GoodsType.Weapon && GameData.inst.getDlBagNum(ID, Type) > 0;

/** Returns the page that shows whether the player should and can pay the price. */
function pricePageOf(row: DLweapon): string {
  if (ownsWeapon(row)) return 'owned';
  return GameData.inst.DlCoin < row.Price ? 'short' : 'enough';
}
