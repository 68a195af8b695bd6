/*
 * Runs the home screen: it connects the buttons, puts the player figure on the map and keeps the
 * map scrolled to it. The buttons and the guide are set up once in `onConstruct`, before `onShow`
 * creates the first figure, because `initPlayer` already needs the guide. From then on, `player`
 * decides what happens: `update` and `leaveHome` do nothing while it is null. Coming home replaces
 * the figure, and leaving or hiding the screen removes it.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { isStandingIn } from '../isStandingIn.ts';
import { ZavIrovBagWindow } from '../items/ZavIrovBagWindow.ts';
import { ZavIrovPropMenuWindow } from '../shop/ZavIrovPropMenuWindow.ts';
import type { PlayerXX } from '../ui/GameZavIrov.gen.ts';
import { HomeXXWnd } from '../ui/GameZavIrov.gen.ts';
import { ZavIrovEvents } from '../ZavIrovEvents.ts';
import { ZavIrovMapWindow } from '../ZavIrovMapWindow.ts';
import { addPlayerTo } from '../ZavIrovPlayerScript.ts';
import { HomeGuide } from './HomeGuide.ts';
import { ZavIrovLevelUpWindow } from './ZavIrovLevelUpWindow.ts';

/** The home map on the summit. It stays open in the background during battles, but without a player figure. */
export class ZavIrovHomeWnd extends GameScreen<HomeXXWnd> {
  /**
   * Null while the player is away or the screen is hidden.
   */
  private player: PlayerXX | null = null;
  private guide!: HomeGuide;

  constructor() {
    super(HomeXXWnd, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_ctrl: joystick, m_hint } = this.view.m_gameUI;
    this.initPlatformButtons();
    joystick.addScript(new SteeringJoystick());
    m_hint.addScript(new StayBelowTips());
    this.initGameButtons();
    this.guide = m_hint.addScript(new HomeGuide(this.view));
    PlatMgr.AdSdk.showLoopBanner();
  }

  private initPlatformButtons(): void {
    const { m_ysBtn, m_deskBtn, m_moreBtn } = this.view;
    // The shared setup knows the desktop button as `m_tableBtn`, so it is passed under that name.
    // The privacy button must be shown after this call, so that the setup can't override it.
    setUpPlatformButtons({ m_ysBtn, m_tableBtn: m_deskBtn, m_moreBtn });
    // This game shows the privacy button on all platforms.
    m_ysBtn.visible = true;
  }

  private initGameButtons(): void {
    const { m_propBtn: shopBtn, m_bagBtn, m_abBtn: attributesBtn, m_closeBtn } = this.view;
    const { m_handBtn: leaveBtn } = this.view.m_gameUI;
    this.addButton(shopBtn, () => WindowMgr.Instance.openWindow(ZavIrovPropMenuWindow));
    this.addButton(m_bagBtn, () => WindowMgr.Instance.openWindow(ZavIrovBagWindow, { isGame: false }));
    this.addButton(attributesBtn, () => WindowMgr.Instance.openWindow(ZavIrovLevelUpWindow));
    this.addButton(leaveBtn, () => this.leaveHome());
    this.setCloseButton(m_closeBtn);
    leaveBtn.text = '下山';
    leaveBtn.addScript(new ButtonKey('E'));
    m_bagBtn.addScript(new ButtonKey('B'));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.onGoHome);
    // The figure may be missing when the event arrives, hence the optional access.
    EventBus.On(ZavIrovEvents.MVC_ZAVIROV_BROUGHT_HOME, this, () => this.player?.m_figure.m_getUp.play());
    // The event only announces later returns, so the first figure and the music are started
    // directly.
    this.onGoHome();
  }

  protected override onHide(): void {
    super.onHide();
    this.removePlayer();
  }

  protected override update(): void {
    const { m_map, m_gameUI } = this.view;
    const { player } = this;
    if (!player) return;
    scrollMapTo(m_map, player, MAP_MARGINS);
    // This also steers the guide: `HomeGuide` points at the leave button while it is visible, and
    // at the door otherwise.
    m_gameUI.m_handBtn.visible = isStandingIn(player, m_map.m_door);
  }

  private onGoHome(): void {
    this.initPlayer();
    SoundMgr.instance.playMusic('ZavIrov/homeBgm');
  }

  private initPlayer(): void {
    const { m_map, m_gameUI } = this.view;
    this.removePlayer();
    this.player = addPlayerTo(m_map, m_gameUI);
    this.guide.addArrowTo(this.player);
  }

  /** Call this before adding another figure: each one reacts to the joystick, so there must be only one. */
  private removePlayer(): void {
    this.player?.dispose();
    this.player = null;
  }

  private leaveHome(): void {
    // Without a figure the player has already left, so a second press or the key E doesn't open
    // the map window again.
    if (!this.player) return;
    WindowMgr.Instance.openWindow(ZavIrovMapWindow);
    this.removePlayer();
  }
}
