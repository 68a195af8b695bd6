/*
 * Runs the home screen of the single player and adds two buttons that each offer a special skin.
 * `onShowSpecialSkinBtn` picks a list of skins, and the entry at a button's position belongs to
 * that button: its icon, its badge and the exchange window all rely on this. The list is kept in a
 * field because another pick could come in a different random order. It is picked again on each
 * show and on each special-skin event, and the badges are updated after that.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import type { DisplayObject } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { pictureUrl } from '../../items.ts';
import { pickUnownedRoleSkins } from '../../pickUnownedRoleSkins.ts';
import { singlePlayer } from '../../SavedPlayer.ts';
import { OneHome } from '../../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoSkinExchangeWnd } from '../ExchangeWnd.ts';
import type { HomeWindows } from '../HomeWnd.ts';
import { HomeWnd } from '../HomeWnd.ts';
import { canPayWithGoods } from '../money.ts';
import { RivivuZivoSellWindow } from '../SellScreen.ts';
import { RivivuZivoShopWnd } from '../ShopScreen.ts';
import { RivivuZivoSkinWnd } from '../SkinScreen.ts';
import { RivivuZivoLevelUpWnd } from '../UpgradeWnd.ts';
import { RivivuZivoWarehouseWnd } from '../WarehouseScreen.ts';
import { RivivuZivoMapSelectWnd } from './RivivuZivoMapSelectWnd.ts';

/** Home screen for one player. It also offers special skins, which are exchanged for goods. */
export class RivivuZivoHomeWnd extends HomeWnd<OneHome> {
  /** Special skins that the player doesn't own yet. */
  private m_ungetSkins: RivivuZivoRoleSkin[] | null = [];
  protected readonly player = singlePlayer;
  protected readonly windowClasses: HomeWindows = {
    run: RivivuZivoMapSelectWnd,
    shop: RivivuZivoShopWnd,
    sale: RivivuZivoSellWindow,
    warehouse: RivivuZivoWarehouseWnd,
    degree: RivivuZivoLevelUpWnd,
    skins: RivivuZivoSkinWnd,
  };

  constructor() {
    super(OneHome, 1);
  }

  protected get levelButton() {
    return this.view.m_upLevelBtn;
  }
  protected get hiddenPanelButton(): DisplayObject {
    return this.view.m_cdBtn;
  }
  /** Each of these buttons offers one of the special skins. */
  private get skinButtons() {
    return [this.view.m_skinBtn1, this.view.m_skinBtn2];
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // The handlers pass only a position, so a tap uses the list as it stands at that moment, not
    // as it was when the window was built.
    this.view.m_skinBtn1.onClick = () => this.openSkinExchange(0);
    this.view.m_skinBtn2.onClick = () => this.openSkinExchange(1);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_RivivuZivo_SPECIAL_SKIN, this, this.onShowSpecialSkinBtn);
    // Subscribing alone doesn't fill the buttons, so the first pick needs a direct call.
    this.onShowSpecialSkinBtn();
  }

  protected showRoles(): void {
    this.showRole(this.view.m_role, this.player);
  }

  private openSkinExchange(index: number): void {
    // The list is null once the player owns all special skins, so an empty one is passed instead.
    WindowMgr.Instance.openWindow(RivivuZivoSkinExchangeWnd, { list: this.m_ungetSkins ?? [], index });
  }

  /** Offers other special skins when the window opens, and when the player has got one of them. */
  private onShowSpecialSkinBtn(): void {
    // With three skins left, the first two fill the buttons. With one left, the second button is
    // hidden, and with null both are.
    this.m_ungetSkins = pickUnownedRoleSkins();
    for (const [i, button] of this.skinButtons.entries()) {
      const skin = this.m_ungetSkins?.[i];
      button.visible = skin !== undefined;
      // Special skins also have a portrait, whose name has this suffix.
      if (skin) button.icon = pictureUrl(`${skin.Icon}-1`);
    }
    // Comes last, because the badges must match the list that was just picked.
    this.updateButtonHints();
  }

  /**
   * Also works before the first pick, when the list is still empty, and after the last skin is
   * owned, when it is null: the badges of both buttons are then hidden. Otherwise a badge shows
   * when the bag holds enough of the goods that the skin costs.
   */
  protected override updateButtonHints(): void {
    super.updateButtonHints();
    for (const [i, button] of this.skinButtons.entries()) {
      const skin = this.m_ungetSkins?.[i];
      button.m_news.visible = skin !== undefined && canPayWithGoods(this.player, skin);
    }
  }
}
