import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { showItem } from '../items.ts';
import { ShopItem, ShopWnd } from '../ui/GameRivivuZivo.gen.ts';
import { ownedWeaponsOf } from '../weapons.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';
import { canPayWithMoney, payOrOfferVideo } from './money.ts';

/** Sells all weapons for cash or diamonds. A bought weapon goes into the bag. */
abstract class ShopScreen extends HomeSubScreen<ShopWnd> {
  private readonly weapons = TableMgr.inst.sys_RivivuZivoEq.getArr();
  private ownedWeapons: readonly RivivuZivoEq[] = [];

  constructor() {
    super(ShopWnd);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { m_list } = this.view;
    m_list.setRenderer(ShopItem, (item, i) => this.onBagItemRender(item, this.weapons[i]!));
    m_list.onClickRow = (_item, i) => this.onBagListClick(this.weapons[i]!);
  }

  protected override onShow(): void {
    super.onShow();
    // The player can earn money with a video while the shop is open.
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.updateContent);
  }

  protected updateContent(): void {
    this.ownedWeapons = ownedWeaponsOf(this.player);
    this.view.m_list.count = this.weapons.length;
  }

  private onBagItemRender(item: ShopItem, weapon: RivivuZivoEq): void {
    showItem(item.m_Icon, weapon);
    item.m_name.text = weapon.Name;
    item.m_atk.text = `攻击 ${weapon.Atk}`;
    item.m_price.text = String(weapon.Price);
    // The numbers of the currencies start at 1, the numbers of the pages at 0.
    item.m_money.selectedIndex = weapon.PayType - 1;
    item.m_can.selectedPage = canPayWithMoney(this.player, weapon) ? 'yes' : 'no';
    item.m_own.selectedPage = this.ownershipOf(weapon);
  }

  private ownershipOf(weapon: RivivuZivoEq): 'held' | 'owned' | 'none' {
    if (weapon.ID === this.player.heldWeaponId) return 'held';
    return this.ownedWeapons.includes(weapon) ? 'owned' : 'none';
  }

  /** The player has pressed a weapon in the shop. */
  private onBagListClick(weapon: RivivuZivoEq): void {
    if (isDoublePress(weapon) || !payOrOfferVideo(this.player, weapon)) return;
    this.player.addToBag({ id: weapon.ID, num: 1, type: weapon.Type });
    this.updateContent();
    Tips.showTips('购买成功');
  }
}

// Each mode has its own window class.
export class RivivuZivoShopWnd extends ShopScreen {}
export class RivivuZivoDuoShopWnd extends ShopScreen {}
