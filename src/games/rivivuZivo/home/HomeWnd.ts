import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { canShowMoreGames } from '#platform/gates';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { Figure } from '#shell/Figure';
import { launch } from '#shell/launch/launch';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { HiddenPanelTrigger } from '#shell/launcher/HiddenPanelTrigger';
import type { BaseWindow, ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { pictureUrl, skinPictureUrl } from '../items.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import type { DegreeButton, DuoHome, OneHome, PlaceButton, StandingRole } from '../ui/GameRivivuZivo.gen.ts';
import { ownedWeaponsOf } from '../weapons.ts';
import { canAffordNewSkin, canBuyBetterWeapon, canLevelUp, countSellableStacks } from './badges.ts';
import { degreeNameOf, maxRoleLevel } from './degrees.ts';
import type { RoleData } from './playerOf.ts';
import { RivivuZivoPauseWnd } from './RivivuZivoPauseWnd.ts';

const HOME_MUSIC = 'RivivuZivo/home';
const WELCOME_MESSAGE_DELAY_MS = 1000;

type HomeWindowName = 'run' | 'shop' | 'sale' | 'warehouse' | 'degree' | 'skins';
/** Window classes that the buttons of a home screen open. */
export type HomeWindows = Readonly<Record<HomeWindowName, new () => BaseWindow>>;

/** The home screen between two runs. It stays open behind the windows that it opens. */
export abstract class HomeWnd<View extends OneHome | DuoHome> extends GameScreen<View> {
  /** The button that the tutorial hand points at. */
  private hintedButton: DisplayObject | null = null;

  constructor(
    view: ViewClass<View>,
    private readonly playerCount: 1 | 2,
  ) {
    super(view);
  }

  /** The player whose data is shown. In the two-player mode, this is the selected player. */
  protected abstract get player(): SavedPlayer;
  protected abstract readonly windowClasses: HomeWindows;
  /** Which of two players is selected. The windows that are opened from here get this value. */
  protected get selectedRole(): RoleData | null {
    return null;
  }
  protected abstract get levelButton(): DegreeButton;
  /** Pressing this part several times opens a hidden panel. */
  protected abstract get hiddenPanelButton(): DisplayObject;
  /** Shows the player, or both players, with their skins and weapons. */
  protected abstract showRoles(): void;

  protected override onConstruct(): void {
    const { view } = this;
    setUpPlatformButtons(view);
    view.m_gamesBtn.visible = canShowMoreGames();
    this.addButton(view.m_gamesBtn, () => launch('openGameList'));
    this.addButton(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(RivivuZivoPauseWnd));
    this.addButton(view.m_startBtn, () => WindowMgr.Instance.openWindow(this.windowClasses.run));
    this.addButtonsOfSelectedPlayer();
    this.hiddenPanelButton.addScript(new HiddenPanelTrigger());
    view.m_hand.addScript(new PointingHand(() => this.hintedButton));
    PlatMgr.AdSdk.showLoopBanner();
  }

  /** In the two-player mode, these buttons open the windows of the selected player. */
  private addButtonsOfSelectedPlayer(): void {
    const { view } = this;
    this.addButton(view.m_shopBtn, () => this.openHomeWindow('shop'));
    this.addButton(view.m_bagBtn, () => this.openHomeWindow('sale'));
    this.addButton(view.m_ckBtn, () => this.openHomeWindow('warehouse'));
    this.addButton(view.m_skinBtn, () => this.openHomeWindow('skins'));
    this.addButton(this.levelButton, () => this.openUpgradeWindow());
  }

  protected override onShow(): void {
    super.onShow();
    this.switchToThisMode();
    SoundMgr.instance.playMusic(HOME_MUSIC);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_RivivuZivo_HOME, this, this.onBattleHome);
    EventBus.On(EventNames.MVC_RivivuZivo_PLAYER_LEVEL_UP, this, this.onPlayerLevelUp);
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.updateButtonHints);
    EventBus.On(EventNames.MVC_RivivuZivo_BAG, this, this.updateButtonHints);
    this.showPlayerData();
    this.addYardFigures();
  }

  /** Each mode has its own money, so the money labels have to change, too. */
  private switchToThisMode(): void {
    GameData.inst.rivivuZivoModel = this.playerCount;
    EventBus.Send(EventNames.MVC_RivivuZivo_MONEY);
  }

  private addYardFigures(): void {
    for (const [i, place] of this.yardFigurePlaces.entries())
      place.addChild(new Figure(`RivivuZivo/${i + 1}`));
  }

  protected override onHide(): void {
    super.onHide();
    for (const place of this.yardFigurePlaces) place.disposeChildren();
    this.clock.clearAll(this);
  }

  override onReturn(): void {
    // The list of games plays its own music.
    SoundMgr.instance.ensureMusic(HOME_MUSIC);
    this.showPlayerData();
  }

  private get yardFigurePlaces(): readonly DisplayObject[] {
    const { m_p1, m_p2, m_p3, m_p4, m_p5 } = this.view;
    return [m_p1, m_p2, m_p3, m_p4, m_p5];
  }

  /** A run is over, because a player has reached the exit or given up. */
  private onBattleHome(hasReachedExit: boolean): void {
    if (hasReachedExit) this.clock.once(WELCOME_MESSAGE_DELAY_MS, this, () => Tips.showTips('平安到家！'));
    SoundMgr.instance.playMusic(HOME_MUSIC);
  }

  // ---- Display

  protected showPlayerData(): void {
    this.showDegree();
    this.updateButtonHints();
    this.showRoles();
  }

  private onPlayerLevelUp(): void {
    this.showDegree();
    this.updateButtonHints();
  }

  private showDegree(): void {
    this.levelButton.text = `当前学位：${degreeNameOf(this.player.level)}`;
  }

  /** Badges show what the player can do now. A hand points at the button that a new player should press next. */
  protected updateButtonHints(): void {
    const { view, player } = this;
    const sellableStacks = countSellableStacks(player);
    showBadge(view.m_bagBtn, sellableStacks > 0, String(sellableStacks));
    showBadge(view.m_shopBtn, canBuyBetterWeapon(player));
    showBadge(view.m_skinBtn, canAffordNewSkin(player));
    showBadge(this.levelButton, canLevelUp(player));
    this.hintedButton = this.tutorialButtonFor(player);
  }

  protected showRole(role: StandingRole, { wornSkinId, heldWeaponId }: SavedPlayer): void {
    const heldWeapon = TableMgr.inst.sys_RivivuZivoEq.getData(heldWeaponId);
    role.icon = skinPictureUrl(wornSkinId);
    role.m_weapon.icon = pictureUrl(heldWeapon?.Icon);
  }

  /**
   * Returns the button that a player without any weapon should press next: sell goods, buy a weapon, or start a run.
   */
  protected tutorialButtonFor(player: SavedPlayer): DisplayObject | null {
    const { view } = this;
    if (ownedWeaponsOf(player).length) return null;
    if (canBuyBetterWeapon(player)) return view.m_shopBtn;
    return countSellableStacks(player) ? view.m_bagBtn : view.m_startBtn;
  }

  // ---- Buttons

  private openUpgradeWindow(): void {
    if (this.player.level < maxRoleLevel()) this.openHomeWindow('degree');
    else Tips.showTips('已满级！');
  }

  private openHomeWindow(windowName: HomeWindowName): void {
    WindowMgr.Instance.openWindow(this.windowClasses[windowName], this.selectedRole);
  }
}

/** Shows or hides the badge in the corner of a button. */
export function showBadge({ m_news }: PlaceButton | DegreeButton, isVisible: boolean, text = '!'): void {
  m_news.visible = isVisible;
  m_news.text = text;
}
