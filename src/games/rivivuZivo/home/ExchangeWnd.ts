import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { pictureUrl } from '../items.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { warehouseStacks } from '../SavedPlayer.ts';
import { SkinExchangeWnd } from '../ui/GameRivivuZivo.gen.ts';
import { canPayWithGoods } from './money.ts';
import type { RoleData } from './playerOf.ts';
import { playerOf } from './playerOf.ts';

const countInWarehouse = (player: SavedPlayer, goodsId: number): number =>
  warehouseStacks(player).reduce((sum, { id, num }) => sum + (id === goodsId ? num : 0), 0);

interface ExchangeData extends RoleData {
  /** The skins on offer: at least one. */
  readonly list: readonly RivivuZivoRoleSkin[];
  /** Index of the skin that is shown first. */
  readonly index: number;
}

/** Exchanges goods from the player's bag for a special skin. */
abstract class ExchangeWnd extends PopUp<SkinExchangeWnd, ExchangeData> {
  /** Index of the skin that is shown. */
  private m_listIndex = 0;

  constructor() {
    super(SkinExchangeWnd);
  }

  private get player(): SavedPlayer {
    return playerOf(this.uiOpenData);
  }

  private get list(): readonly RivivuZivoRoleSkin[] {
    return this.uiOpenData?.list ?? [];
  }

  private get shownSkin(): RivivuZivoRoleSkin {
    return this.list[this.m_listIndex]!;
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_exchangeBtn, m_leftBtn, m_rightBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_exchangeBtn, () => this.exchangeGoodsFor(this.shownSkin));
    this.addButton(m_leftBtn, () => this.showSkin(this.m_listIndex - 1));
    this.addButton(m_rightBtn, () => this.showSkin(this.m_listIndex + 1));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_c1.selectedPage = this.list.length > 1 ? 'several' : 'one';
    this.showSkin(this.uiOpenData?.index ?? 0);
  }

  /** The list is a circle: the first skin follows the last one, and the last one precedes the first one. */
  private showSkin(index: number): void {
    const skinCount = this.list.length;
    this.m_listIndex = (index + skinCount) % skinCount;
    this.showOffer(this.shownSkin);
  }

  /** Shows a skin, and how many of the required goods the player has in the bag. */
  private showOffer(skin: RivivuZivoRoleSkin): void {
    const { view, player } = this;
    const requiredGoods = TableMgr.inst.sys_RivivuZivoGoods.getData(skin.PayType);
    view.m_icon1.icon = pictureUrl(requiredGoods?.Icon);
    view.m_icon2.icon = pictureUrl(skin.Icon);
    view.m_name.text = `${requiredGoods?.Name ?? ''} · 特殊宝箱里有`;
    view.m_numTF.text = `${player.countInBag(skin.PayType)}/${skin.Price}`;
    view.m_can.selectedPage = canPayWithGoods(player, skin) ? 'yes' : 'no';
  }

  /** Takes the goods out of the bag. If there are too few, tells the player where to find more. */
  private exchangeGoodsFor(skin: RivivuZivoRoleSkin): void {
    const { player } = this;
    if (!canPayWithGoods(player, skin)) {
      this.showWhereGoodsAre(skin);
      return;
    }
    player.takeFromBag(skin.PayType, skin.Price);
    player.addSkin(skin.ID);
    EventBus.Send(EventNames.MVC_RivivuZivo_SPECIAL_SKIN);
    SoundMgr.instance.playSound('RivivuZivo/color');
    Tips.showTips('兑换成功');
    this.close();
  }

  private showWhereGoodsAre({ PayType, Price }: RivivuZivoRoleSkin): void {
    const ownedCount = this.player.countInBag(PayType) + countInWarehouse(this.player, PayType);
    const name = TableMgr.inst.sys_RivivuZivoGoods.getData(PayType)?.Name ?? '';
    Tips.showTips(
      ownedCount >= Price ? `${name}在仓库里，先拿回背包吧` : `${name}不足，去学校的特殊宝箱里找找吧`,
    );
  }
}

// Each mode has its own window class.
export class RivivuZivoSkinExchangeWnd extends ExchangeWnd {}
export class RivivuZivoDuoSpecialSkinWnd extends ExchangeWnd {}
