import type { RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { flyReward } from '#shell/effects/flyReward';
import { pictureUrl, showItem } from '../items.ts';
import { RivivuZivoItemType } from '../kinds.ts';
import { SellItem, SellWnd } from '../ui/GameRivivuZivo.gen.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';
import { scrollRowToTop } from './scrollRowToTop.ts';

/**
 * Lists all goods. Pressing goods sells the whole stack. If they can still be exchanged for a skin, the player has to
 * press twice.
 */
abstract class SellScreen extends HomeSubScreen<SellWnd> {
  private readonly goods = TableMgr.inst.sys_RivivuZivoGoods.getArr();
  private lastPressedGoods: RivivuZivoGoods | null = null;

  constructor() {
    super(SellWnd);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { m_list } = this.view;
    m_list.setRenderer(SellItem, (item, i) => this.onBagItemRender(item, this.goods[i]!));
    m_list.onClickRow = (item, i) => this.onBagListClick(item, this.goods[i]!);
  }

  /** The first goods that the player can sell are at the top of the view, so that others are visible below them. */
  protected updateContent(): void {
    const { view, firstSellableRow } = this;
    this.lastPressedGoods = null;
    view.m_list.count = this.goods.length;
    if (firstSellableRow >= 0) scrollRowToTop(view.m_list, firstSellableRow);
  }

  /** Row of the first stack that the player can only sell, or -1. Goods that pay for skins are skipped. */
  private get firstSellableRow(): number {
    return this.goods.findIndex(
      ({ ID, Type }) => Type === RivivuZivoItemType.Sell && this.player.countInBag(ID) > 0,
    );
  }

  /** Shows goods with the value of the whole stack. Goods that the player doesn't have are shown, too. */
  private onBagItemRender(item: SellItem, goods: RivivuZivoGoods): void {
    const count = this.player.countInBag(goods.ID);
    showItem(item.m_Icon, goods);
    item.m_has.selectedPage = count > 0 ? 'yes' : 'no';
    item.m_name.text = goods.Name;
    item.m_num.text = count > 1 ? `×${count}` : '';
    item.m_price.text = String(goods.Price * count);
  }

  /** Sells the pressed goods. If they still pay for a skin, the player has to confirm the sale with another press. */
  private onBagListClick(item: DisplayObject, goods: RivivuZivoGoods): void {
    // The second press of an accidental double press confirms nothing.
    if (isDoublePress(goods)) return;
    const needsConfirmation = this.needsConfirmation(goods);
    this.lastPressedGoods = goods;
    if (needsConfirmation) {
      Tips.showTips(`${goods.Info}，再点一次才卖出`);
      return;
    }
    SoundMgr.instance.playSound('RivivuZivo/get');
    const count = this.player.countInBag(goods.ID);
    if (count > 0) this.sellStack(goods, count, item);
  }

  /** Goods without a text for the question are sold at once. */
  private needsConfirmation(goods: RivivuZivoGoods): boolean {
    const isFirstPress = this.lastPressedGoods !== goods;
    const canBeSold = this.player.countInBag(goods.ID) > 0;
    return isFirstPress && canBeSold && Boolean(goods.Info) && this.isNeededForSkin(goods);
  }

  /** Whether the goods pay for a skin that the player doesn't own yet. */
  private isNeededForSkin({ ID }: RivivuZivoGoods): boolean {
    const skins = TableMgr.inst.sys_RivivuZivoRoleSkin.getArr();
    return skins.some((skin) => skin.PayType === ID && !this.player.ownsSkin(skin.ID));
  }

  /** After the sale, the list scrolls to the next goods that the player can sell. */
  private sellStack({ ID, Price }: RivivuZivoGoods, count: number, item: DisplayObject): void {
    const { view, player } = this;
    const value = Price * count;
    player.cash += value;
    player.removeStackFromBag(ID);
    flyReward(view, pictureUrl('coin'), item, view.m_ground.m_cash);
    view.m_list.count = this.goods.length;
    const nextRow = this.firstSellableRow;
    if (nextRow >= 0) view.m_list.scrollTo(nextRow, true);
    Tips.showTips(`卖出成功，获得${value}现金`);
  }
}

// Each mode has its own window class.
export class RivivuZivoSellWindow extends SellScreen {}
export class RivivuZivoDuoSellWnd extends SellScreen {}
