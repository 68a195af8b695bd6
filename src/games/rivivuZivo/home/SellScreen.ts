import type { RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { flyReward } from '#shell/effects/flyReward';
import { pictureOf, showItem } from '../items.ts';
import { RivivuZivoItemType } from '../kinds.ts';
import { SellItem, SellWnd } from '../ui/GameRivivuZivo.gen.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';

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
    m_list.onClickRow = (item, i) => this.onBagListClick(item, i);
  }

  protected updateContent(): void {
    this.lastPressedGoods = null;
    this.view.m_list.count = this.goods.length;
    this.scrollToSellableGoods();
  }

  /**
   * The list is long, so this scrolls to the first stack that the player can only sell. Goods that pay for skins are
   * skipped.
   */
  private scrollToSellableGoods(isAnimated = false): void {
    const index = this.goods.findIndex(
      ({ ID, Type }) => Type === RivivuZivoItemType.Sell && this.player.countInBag(ID) > 0,
    );
    if (index < 0) return;
    const { m_list } = this.view;
    // Scrolling up from the end puts the row at the top of the view, so that the other goods of the player are visible
    // below it.
    if (!isAnimated) m_list.scrollTo(m_list.count - 1);
    m_list.scrollTo(index, isAnimated);
  }

  private onBagItemRender(item: SellItem, row: RivivuZivoGoods): void {
    const count = this.player.countInBag(row.ID);
    showItem(item.m_Icon, row);
    item.m_has.selectedIndex = count > 0 ? 1 : 0;
    item.m_name.text = row.Name;
    item.m_num.text = count > 1 ? `×${count}` : '';
    item.m_price.text = String(row.Price * count);
  }

  /** Whether the goods pay for a skin that the player doesn't own yet. Other goods are sold with one press. */
  private isNeededForSkin({ ID }: RivivuZivoGoods): boolean {
    const skins = TableMgr.inst.sys_RivivuZivoRoleSkin.getArr();
    return skins.some((skin) => skin.PayType === ID && !this.player.hasSkin(skin.ID));
  }

  /** The player has pressed goods in the list. */
  private onBagListClick(item: DisplayObject, index: number): void {
    const goods = this.goods[index]!;
    if (isDoublePress(goods)) return;
    const { ID, Price, Info } = goods;
    const count = this.player.countInBag(ID);
    const isFirstPress = this.lastPressedGoods !== goods;
    this.lastPressedGoods = goods;
    if (Info && count && isFirstPress && this.isNeededForSkin(goods)) {
      Tips.showTips(`${Info}，再点一次才卖出`);
      return;
    }
    SoundMgr.instance.playSound('RivivuZivo/get');
    if (!count) return;
    const value = Price * count;
    this.player.cash += value;
    this.player.removeFromBag(ID);
    flyReward(this.view, pictureOf('coin'), item, this.view.m_ground.m_cash);
    this.view.m_list.count = this.goods.length;
    this.scrollToSellableGoods(true);
    Tips.showTips(`卖出成功，获得${value}现金`);
  }
}

// Each mode has its own window class.
export class RivivuZivoSellWindow extends SellScreen {}
export class RivivuZivoDuoSellWnd extends SellScreen {}
