import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { PriceTag } from '../ui/GameRivivuZivo.gen.ts';
import { SkinItem, SkinWnd } from '../ui/GameRivivuZivo.gen.ts';
import { pictureOf } from '../wares.ts';
import { RivivuZivoDuoSpecialSkinWnd, RivivuZivoSkinExchangeWnd } from './ExchangeWnd.ts';
import { canPay, pay } from './money.ts';
import { Money } from './RewardWnd.ts';
import { Screen } from './Screen.ts';

/** All skins: to buy, to exchange, to put on. To own one is not yet to wear it. */
abstract class SkinScreen extends Screen<SkinWnd> {
  private readonly skins = TableMgr.inst.sys_RivivuZivoRoleSkin.getArr();
  private chosen = this.skins[0]!;

  constructor() {
    super(SkinWnd);
  }

  /** Special skins are swapped for goods, in a window of their own. */
  protected abstract readonly exchange: typeof RivivuZivoSkinExchangeWnd;

  protected override onConstruct(): void {
    super.onConstruct();
    const { m_list, m_unLockSkinBtn, m_useSkinBtn } = this.view;
    m_list.setRenderer(SkinItem, (item, i) => this.renderListItem(item, this.skins[i]!));
    m_list.onClickRow = (_item, i) => this.choose(this.skins[i]!);
    this.addButton(m_unLockSkinBtn, () => this.unlock(this.chosen));
    this.addButton(m_useSkinBtn, () => this.wear(this.chosen));
  }

  protected override onShow(): void {
    this.chosen = this.skins.find(({ ID }) => ID === this.owner.skin) ?? this.skins[0]!;
    super.onShow();
    // From below: then no row is cut off above it.
    this.view.m_list.scrollTo(this.skins.length - 1);
    this.view.m_list.scrollTo(this.skins.indexOf(this.chosen));
    EventBus.On(EventNames.MVC_RivivuZivo_SPECIAL_SKIN, this, this.showAll);
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.showAll);
  }

  protected showAll(): void {
    const { m_list, m_skinNow } = this.view;
    m_list.count = this.skins.length;
    m_list.selectedIndex = this.skins.indexOf(this.chosen);
    m_skinNow.icon = pictureOf(this.skins.find(({ ID }) => ID === this.owner.skin)?.Icon);
    this.choose(this.chosen);
  }

  private renderListItem(item: SkinItem, skin: RivivuZivoRoleSkin): void {
    const { owner } = this;
    item.icon = pictureOf(skin.Icon);
    item.m_lock.selectedPage = owner.hasSkin(skin.ID) ? 'owned' : 'locked';
    item.m_worn.selectedPage = owner.skin === skin.ID ? 'yes' : 'no';
    this.showPrice(item.m_pay, skin);
  }

  private showPrice(tag: PriceTag, skin: RivivuZivoRoleSkin): void {
    const { PayType, Price } = skin;
    const goods = TableMgr.inst.sys_RivivuZivoGoods.getData(PayType);
    const canHave = goods ? this.owner.countOf(PayType) >= Price : canPay(this.owner, skin);
    tag.m_c1.selectedPage = goods ? 'goods' : PayType === Money.Cash ? 'cash' : 'diamond';
    tag.m_can.selectedPage = canHave ? 'yes' : 'no';
    tag.icon = pictureOf(goods?.Icon);
    tag.text = String(Price);
  }

  private choose(skin: RivivuZivoRoleSkin): void {
    const { view, owner } = this;
    const isWorn = owner.skin === skin.ID;
    this.chosen = skin;
    view.m_c1.selectedPage = owner.hasSkin(skin.ID) ? 'owned' : 'locked';
    view.m_useSkinBtn.enabled = !isWorn;
    view.m_useSkinBtn.text = isWorn ? '穿着中' : '穿上';
    view.m_unLockSkinBtn.m_c1.selectedPage = 'unlock';
    this.showPrice(view.m_payLabel, skin);
  }

  private wear({ ID }: RivivuZivoRoleSkin): void {
    this.owner.skin = ID;
    this.showAll();
  }

  private unlock(skin: RivivuZivoRoleSkin): void {
    if (skin.PayType !== Money.Cash && skin.PayType !== Money.Diamonds) {
      WindowMgr.Instance.openWindow(this.exchange, { list: [skin], index: 0, ...this.uiOpenData });
      return;
    }
    if (!pay(this.owner, skin)) return;
    this.owner.addSkin(skin.ID);
    SoundMgr.instance.playSound('RivivuZivo/color');
    this.showAll();
  }
}

// Each mode has a window of its own.
export class RivivuZivoSkinWnd extends SkinScreen {
  protected readonly exchange = RivivuZivoSkinExchangeWnd;
}
export class RivivuZivoDuoSkinWnd extends SkinScreen {
  protected readonly exchange = RivivuZivoDuoSpecialSkinWnd;
}
