/*
 * Keeps one selected skin, whose price or wear button is shown beside the list of all skins.
 * Unlocking takes one of two paths: skins priced in cash or diamonds are paid for here, and the
 * others open the exchange window. Changes of ownership, worn skin or money lead back to
 * `updateContent`, which redraws the list and the selected skin from the player's data.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { pictureUrl, skinPictureUrl } from '../items.ts';
import type { PriceTag } from '../ui/GameRivivuZivo.gen.ts';
import { SkinItem, SkinWnd } from '../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoDuoSpecialSkinWnd, RivivuZivoSkinExchangeWnd } from './ExchangeWnd.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';
import { canPayWithGoods, canPayWithMoney, payOrOfferVideo } from './money.ts';
import { Currency } from './RewardWnd.ts';
import { scrollRowToTop } from './scrollRowToTop.ts';

/** Lists all skins. The player can buy or exchange a skin, and put on an owned one. */
abstract class SkinScreen extends HomeSubScreen<SkinWnd> {
  private readonly skins = TableMgr.inst.sys_RivivuZivoRoleSkin.getArr();
  /**
   * Field initializers run in order, so `skins` has to stay above this line. The table needs at
   * least one row. `onShow` replaces this first value.
   */
  private selectedSkin = this.skins[0]!;

  constructor() {
    super(SkinWnd);
  }

  /** The window that exchanges goods for special skins. */
  protected abstract readonly exchangeWindowClass: typeof RivivuZivoSkinExchangeWnd;

  protected override onConstruct(): void {
    super.onConstruct();
    const { m_list, m_unLockSkinBtn, m_useSkinBtn } = this.view;
    m_list.setRenderer(SkinItem, (item, i) => this.renderListItem(item, this.skins[i]!));
    m_list.onClickRow = (_item, i) => this.selectSkin(this.skins[i]!);
    m_unLockSkinBtn.m_c1.selectedPage = 'unlock';
    this.addButton(m_unLockSkinBtn, () => this.unlockSkin(this.selectedSkin));
    this.addButton(m_useSkinBtn, () => this.wearSkin(this.selectedSkin));
  }

  /** At first, the skin that the player wears is selected. */
  protected override onShow(): void {
    // Chosen before `super.onShow()`, so that any drawing done there already uses the new
    // selection. If the worn id isn't in the table, the first skin is selected.
    this.selectedSkin = this.skins.find(({ ID }) => ID === this.player.wornSkinId) ?? this.skins[0]!;
    super.onShow();
    scrollRowToTop(this.view.m_list, this.skins.indexOf(this.selectedSkin));
    // Ownership and money can change while this screen is open, and both decide what the rows and
    // the price show.
    EventBus.On(EventNames.MVC_RivivuZivo_SPECIAL_SKIN, this, this.updateContent);
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.updateContent);
  }

  protected updateContent(): void {
    const { m_list, m_skinNow } = this.view;
    m_list.count = this.skins.length;
    m_list.selectedIndex = this.skins.indexOf(this.selectedSkin);
    m_skinNow.icon = skinPictureUrl(this.player.wornSkinId);
    this.showSelectedSkin();
  }

  private renderListItem(item: SkinItem, skin: RivivuZivoRoleSkin): void {
    const { player } = this;
    item.icon = pictureUrl(skin.Icon);
    item.m_lock.selectedPage = player.ownsSkin(skin.ID) ? 'owned' : 'locked';
    item.m_worn.selectedPage = player.wornSkinId === skin.ID ? 'yes' : 'no';
    this.showPrice(item.m_pay, skin);
  }

  /** Special skins cost goods instead of money. Their `PayType` is the id of these goods. */
  private showPrice(tag: PriceTag, skin: RivivuZivoRoleSkin): void {
    // Finding a row here is what marks the price as goods. Ids of goods therefore must not be 1 or
    // 2, or a skin sold for money would be shown with a goods price. For example, `PayType` 2
    // finds no row and gives the diamond page.
    const requiredGoods = TableMgr.inst.sys_RivivuZivoGoods.getData(skin.PayType);
    const moneyPage = skin.PayType === Currency.Cash ? 'cash' : 'diamond';
    const canAfford = requiredGoods ? canPayWithGoods(this.player, skin) : canPayWithMoney(this.player, skin);
    tag.m_c1.selectedPage = requiredGoods ? 'goods' : moneyPage;
    tag.m_can.selectedPage = canAfford ? 'yes' : 'no';
    tag.icon = pictureUrl(requiredGoods?.Icon);
    tag.text = String(skin.Price);
  }

  /**
   * A selection changes neither ownership nor the worn skin, so the rows aren't drawn again.
   */
  private selectSkin(skin: RivivuZivoRoleSkin): void {
    this.selectedSkin = skin;
    this.showSelectedSkin();
  }

  /** Shows the price of the selected skin, or a button to put it on if the player owns it. */
  private showSelectedSkin(): void {
    const { view, player, selectedSkin: skin } = this;
    const isWorn = player.wornSkinId === skin.ID;
    view.m_c1.selectedPage = player.ownsSkin(skin.ID) ? 'owned' : 'locked';
    view.m_useSkinBtn.enabled = !isWorn;
    view.m_useSkinBtn.text = isWorn ? '穿着中' : '穿上';
    this.showPrice(view.m_payLabel, skin);
  }

  /**
   * The full redraw moves the worn mark to the new row and disables the wear button.
   */
  private wearSkin({ ID }: RivivuZivoRoleSkin): void {
    this.player.wornSkinId = ID;
    this.updateContent();
  }

  /**
   * The role data is spread into the open data, so that the exchange window learns which of two
   * players pays. Without role data, the spread adds nothing.
   */
  private unlockSkin(skin: RivivuZivoRoleSkin): void {
    const { exchangeWindowClass, uiOpenData: roleData } = this;
    const isSoldForMoney = skin.PayType === Currency.Cash || skin.PayType === Currency.Diamonds;
    if (isSoldForMoney) this.buySkin(skin);
    else WindowMgr.Instance.openWindow(exchangeWindowClass, { list: [skin], index: 0, ...roleData });
  }

  /**
   * The skin is added only after a successful payment. A redraw during the payment would still
   * show it as locked, so the content is updated again at the end. This method doesn't put the
   * skin on; it stays selected, and the wear button takes the place of the price.
   */
  private buySkin(skin: RivivuZivoRoleSkin): void {
    if (!payOrOfferVideo(this.player, skin)) return;
    this.player.addSkin(skin.ID);
    SoundMgr.instance.playSound('RivivuZivo/color');
    this.updateContent();
  }
}

// Each mode has its own window class.
export class RivivuZivoSkinWnd extends SkinScreen {
  protected readonly exchangeWindowClass = RivivuZivoSkinExchangeWnd;
}
export class RivivuZivoDuoSkinWnd extends SkinScreen {
  protected readonly exchangeWindowClass = RivivuZivoDuoSpecialSkinWnd;
}
