/*
 * Runs the home screen that two players share, with one of them selected at a time. The index of
 * the selected player is the only state that changes here: `player` and `selectedRole` derive from
 * it, so a switch takes effect the next time they are read. Tapping a figure or the switch button
 * sets the index and then calls `showPlayerData`. The badge and the tutorial hand also look at the
 * player who isn't selected, so a trade open to that player shows up at the switch button.
 */
import type { DisplayObject } from '#engine';
import type { SavedPlayer } from '../../SavedPlayer.ts';
import { duoPlayer } from '../../SavedPlayer.ts';
import { DuoHome } from '../../ui/GameRivivuZivo.gen.ts';
import { canBuyBetterWeapon, countSellableStacks } from '../badges.ts';
import type { HomeWindows } from '../HomeWnd.ts';
import { HomeWnd, showBadge } from '../HomeWnd.ts';
import { RivivuZivoDuoSellWnd } from '../SellScreen.ts';
import { RivivuZivoDuoShopWnd } from '../ShopScreen.ts';
import { RivivuZivoDuoSkinWnd } from '../SkinScreen.ts';
import { RivivuZivoDuoUpgradeWnd } from '../UpgradeWnd.ts';
import { RivivuZivoDuoBagWnd } from '../WarehouseScreen.ts';
import { RivivuZivoDuoMapSelectWnd } from './RivivuZivoDuoMapSelectWnd.ts';

/** Home screen for two players. Shop, bag, degree and skins are those of the selected player. */
export class RivivuZivoDuoHomeWnd extends HomeWnd<DuoHome> {
  /** The selected player: 0 or 1. */
  private m_roleIndex = 0;
  protected readonly windowClasses: HomeWindows = {
    run: RivivuZivoDuoMapSelectWnd,
    shop: RivivuZivoDuoShopWnd,
    sale: RivivuZivoDuoSellWnd,
    warehouse: RivivuZivoDuoBagWnd,
    degree: RivivuZivoDuoUpgradeWnd,
    skins: RivivuZivoDuoSkinWnd,
  };

  constructor() {
    super(DuoHome, 2);
  }

  /**
   * Has the shape of `RoleData`, from which the duo windows find out whose belongings to use.
   */
  protected override get selectedRole() {
    return { roleIndex: this.m_roleIndex };
  }
  protected get player(): SavedPlayer {
    return duoPlayer(this.m_roleIndex);
  }
  protected get levelButton() {
    return this.view.m_levelBtn;
  }
  protected get hiddenPanelButton(): DisplayObject {
    return this.view.m_touchBtn;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_roleBtn.onClick = () => this.selectRole(this.otherRoleIndex);
    this.view.m_role0.onClick = () => this.selectRole(0);
    this.view.m_role1.onClick = () => this.selectRole(1);
  }

  protected override onShow(): void {
    // Reset before the base class runs, so that whatever it reads through `player` belongs to
    // player 0, even if player 1 was selected before.
    this.m_roleIndex = 0;
    super.onShow();
  }

  private get otherRoleIndex(): number {
    // Swaps the two indices: 1 - 0 = 1 and 1 - 1 = 0.
    return 1 - this.m_roleIndex;
  }

  protected override updateButtonHints(): void {
    super.updateButtonHints();
    const otherPlayer = duoPlayer(this.otherRoleIndex);
    showBadge(this.view.m_roleBtn, countSellableStacks(otherPlayer) > 0 || canBuyBetterWeapon(otherPlayer));
  }

  /** If only the other player has something to sell or buy, the hand points at the button that selects this player. */
  protected override tutorialButtonFor(player: SavedPlayer): DisplayObject | null {
    const nextButton = super.tutorialButtonFor(player);
    const nextButtonOfOther = super.tutorialButtonFor(duoPlayer(this.otherRoleIndex));
    // If both players can trade, the selected player's own button wins. If the selected player's
    // hint is null and the other's is the shop button, the hand goes to the switch button.
    const onlyOtherCanTrade = this.isTradeButton(nextButtonOfOther) && !this.isTradeButton(nextButton);
    return onlyOtherCanTrade ? this.view.m_roleBtn : nextButton;
  }

  /**
   * Null matches neither button, so a player without a hint counts as unable to trade.
   */
  private isTradeButton(button: DisplayObject | null): boolean {
    const { m_shopBtn, m_bagBtn: sellButton } = this.view;
    return button === m_shopBtn || button === sellButton;
  }

  private selectRole(roleIndex: number): void {
    // The index changes first, because `player` is looked up through it from here on.
    this.m_roleIndex = roleIndex;
    this.showPlayerData();
  }

  protected showRoles(): void {
    const { view } = this;
    view.m_roleIndex.selectedIndex = this.m_roleIndex;
    this.showRole(view.m_role0, duoPlayer(0));
    this.showRole(view.m_role1, duoPlayer(1));
  }
}
