import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import type { DisplayObject } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { pictureOf } from '../../items.ts';
import { pickUnownedRoleSkins } from '../../pickUnownedRoleSkins.ts';
import { singlePlayer } from '../../SavedPlayer.ts';
import { OneHome } from '../../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoSkinExchangeWnd } from '../ExchangeWnd.ts';
import type { HomeWindows } from '../HomeWnd.ts';
import { HomeWnd } from '../HomeWnd.ts';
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
  protected readonly windows: HomeWindows = {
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
  private get skinOfferButtons() {
    return [this.view.m_skinBtn1, this.view.m_skinBtn2];
  }

  protected override onConstruct(): void {
    super.onConstruct();
    for (const [index, button] of this.skinOfferButtons.entries())
      button.onClick = () =>
        WindowMgr.Instance.openWindow(RivivuZivoSkinExchangeWnd, { list: this.m_ungetSkins ?? [], index });
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_RivivuZivo_SPECIAL_SKIN, this, this.onShowSpecialSkinBtn);
    this.onShowSpecialSkinBtn();
  }

  protected showRoles(): void {
    this.showRole(this.view.m_role, this.player);
  }

  /**
   * Offers two special skins that the player doesn't own yet. It is also called when the player has got a special skin.
   */
  private onShowSpecialSkinBtn(): void {
    this.m_ungetSkins = pickUnownedRoleSkins();
    for (const [i, button] of this.skinOfferButtons.entries()) {
      const skin = this.m_ungetSkins?.[i];
      button.visible = skin !== undefined;
      if (skin) button.icon = pictureOf(`${skin.Icon}-1`);
    }
    this.updateBadges();
  }

  protected override updateBadges(): void {
    super.updateBadges();
    for (const [i, button] of this.skinOfferButtons.entries()) {
      const skin = this.m_ungetSkins?.[i];
      button.m_news.visible = skin !== undefined && this.player.countInBag(skin.PayType) >= skin.Price;
    }
  }
}
