import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { isGameAvailable, switchToGame } from '../launch/launch.ts';
import { gameListComp, simpleBtn1 } from '../ui/Home.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { resumeShellMusic } from './music.ts';

/** The list of all games. It stays open behind the game that it starts. */
export class GameListWnd extends BaseWindow<gameListComp> {
  constructor() {
    super(gameListComp, { isFullWindow: true, hidesWindowsBelow: true });
  }

  protected override onConstruct(): void {
    const { m_menu, m_closeBtn } = this.view;
    this.addGameButton(m_menu.m_godWpBtn, 'launchZezOzovud');
    this.addGameButton(m_menu.m_startGame, 'launchZavIrov');
    this.addGameButton(m_menu.m_RivivuZivoBtn, 'launchRivivuZivo', 1);
    this.addGameButton(m_menu.m_fishBtn, 'launchVaviVivo');
    this.addGameButton(m_menu.m_annoyingBtn, 'launchAnnoying');
    this.addGameButton(m_menu.m_shootBtn, 'launchCardBattle');
    this.addGameButton(m_menu.m_dlGame, 'launchDouLuo');
    this.addGameButton(m_menu.m_rouBtn, 'launchZoreravMeat');
    this.addGameButton(m_menu.m_duvuBtn, 'launchDuVu');
    this.addGameButton(m_menu.m_duelBtn, 'launchVillagerDuel');
    this.addGameButton(m_menu.m_maoBtn, 'launchMao');
    this.addGameButton(m_menu.m_schoolBtn, 'launchSchool');
    this.addGameButton(m_menu.m_divaZaveBtn, 'launchDivaZave');
    this.addGameButton(m_menu.m_rirUzavBtn, 'launchRirUzav');
    this.addGameButton(m_menu.m_zsdyBtn, 'launchChineseFishing');
    this.addGameButton(m_menu.m_zaRudBtn, 'launchZaRUD');
    this.addGameButton(m_menu.m_zoreravBtn, 'launchZorerav');
    this.addGameButton(m_menu.m_ultimateBtn, 'launchDarevoriReziv');
    this.addGameButton(m_menu.m_zuriDevo, 'launchZuriDevo');
    this.addGameButton(m_menu.m_Superman, 'launchSuperman');
    this.showAvailableFirst();
    this.addButton(m_closeBtn, () => {
      // The launcher then plays its music.
      EventBus.Send(EventNames.MVC_GO_HOME);
      this.close();
    });
  }

  /** Doesn't call `super`, which would call `update` in every step: this window has none. */
  protected override onShow(): void {
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onHide(): void {}

  override onReturn(): void {
    resumeShellMusic();
  }

  private addGameButton(button: simpleBtn1, name: string, ...args: readonly unknown[]): void {
    this.addButton(button, () => switchToGame(name, ...args));
    button.m_lock.selectedPage = isGameAvailable(name) ? 'ready' : 'coming';
  }

  /** Moves games that are not available yet to the end of the list. */
  private showAvailableFirst(): void {
    const buttons = this.view.m_menu.childrenOf(simpleBtn1);
    const positions = buttons.map(({ x, y }) => ({ x, y }));
    // The first page of `m_lock` means that the game is available.
    buttons.sort((one, other) => one.m_lock.selectedIndex - other.m_lock.selectedIndex);
    for (const [i, button] of buttons.entries()) button.position.copyFrom(positions[i]!);
  }
}
