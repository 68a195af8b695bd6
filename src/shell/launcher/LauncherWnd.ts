import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Handler } from '#engine';
import { AdGate } from '#platform/AdGate';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { canShowMoreGames } from '#platform/gates';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatMgr } from '#platform/PlatMgr';
import { rulesOf } from '#platform/platformRules';
import { settings } from '#platform/settings';
import { launch } from '../launch/launch.ts';
import { setUpClearDataButton, setUpPlatformButtons } from '../launch/platformButtons.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { launcherComp } from '../ui/Home.gen.ts';
import { SettingUiBinder } from '../ui/Setting.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { GameListWnd, RIVIVU_ZIVO_ENTRY } from './GameListWnd.ts';
import { HiddenPanelTrigger } from './HiddenPanelTrigger.ts';
import { resumeShellMusic, shellTracks } from './music.ts';
import { SettingWnd } from './SettingWnd.ts';

const SETTING_PACKAGE = 'res/fgui/Setting';

/**
 * The first screen, with the featured games and a button for the list of all games. It stays open behind every game.
 */
export class LauncherWnd extends BaseWindow<launcherComp> {
  constructor() {
    super(launcherComp, { isFullWindow: true, hidesWindowsBelow: true });
  }

  protected override onConstruct(): void {
    EventBus.On(EventNames.MVC_GO_HOME, this, this.onGoHome);
    EventBus.On(AdGate.AdTypeCodeChanged, this, this.onAdTypeCodeChanged);
    this.setUpMenuButtons();
    this.setUpGameCards();
    this.hideForbiddenGames();
    this.setUpHiddenPanel();
    showLauncherAds();
  }

  private setUpMenuButtons(): void {
    const { view } = this;
    this.addButton(view.m_setBtn, () => this.openSettings());
    this.addButton(view.m_gamesBtn, () => WindowMgr.Instance.openWindow(GameListWnd));
    setUpClearDataButton(view.m_zxBtn, this);
    setUpPlatformButtons(view);
  }

  /** Each card starts a game. */
  private setUpGameCards(): void {
    const { view } = this;
    const startGoldHunt = () => launch('launchRivivuZivo', RIVIVU_ZIVO_ENTRY.goldHunt);
    this.addButton(view.m_startBtn, startGoldHunt);
    this.addButton(view.m_TouchGold, startGoldHunt);
    this.addButton(view.m_shootBtn, () => launch('launchRivivuZivo', RIVIVU_ZIVO_ENTRY.shooting));
    this.addButton(view.m_zuriDevo, () => launch('launchZuriDevo'));
    this.addButton(view.m_Superman, () => launch('launchSuperman'));
    this.addButton(view.m_UpVadidUzira, () => launch('launchVadidUzira'));
    this.addButton(view.m_ZovaraZuz, () => launch('launchZovaraZuz'));
  }

  /** Many taps on the mascot open the hidden panel. */
  private setUpHiddenPanel(): void {
    const mascot = this.view.m_cdBtn;
    mascot.addScript(new HiddenPanelTrigger());
  }

  /** Doesn't call `super`, which would call `update` in every step: this window has none. */
  protected override onShow(): void {
    SoundMgr.instance.playMusic(shellTracks.launcher);
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onHide(): void {}

  override onReturn(): void {
    resumeShellMusic();
  }

  /** Hides the game list and the game cards that the platform doesn't allow. */
  private hideForbiddenGames(): void {
    const { view } = this;
    const canShowMore = canShowMoreGames();
    const { hasGameList, hasGoldHuntCard } = rulesOf(PlatMgr.PLATFORM);
    view.m_gamesBtn.visible = canShowMore && hasGameList;
    view.m_ZovaraZuz.visible = canShowMore;
    view.m_TouchGold.visible = hasGoldHuntCard;
  }

  /** The ad-type code decides which games and ads are shown. On slow networks, it arrives after the launcher has opened. */
  private onAdTypeCodeChanged(): void {
    this.hideForbiddenGames();
    PlatMgr.AdSdk.showLoopBanner();
  }

  private openSettings(): void {
    UiPackageLoader.Instance.Load(SETTING_PACKAGE, null, Handler.create(this, this.onSettingsLoaded));
  }

  private onSettingsLoaded(_path: string, items: readonly unknown[] | null): void {
    // The player may have started a game while the settings were loading.
    if (WindowMgr.Instance.topFullWindow !== this) return;
    if (!items) {
      Tips.showTips('加载失败，请检查网络后重试');
      return;
    }
    SettingUiBinder.bindAll();
    WindowMgr.Instance.openWindow(SettingWnd);
  }

  private onGoHome(): void {
    SoundMgr.instance.playMusic(shellTracks.afterGame);
  }
}

function showLauncherAds(): void {
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopNative();
  if (rulesOf(PlatMgr.PLATFORM).showsIconAdInLauncher) NativeBridge.showIconAd(settings.launcherIconAd);
}
