import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { isGameAvailable, switchToGame } from '../launch/launch.ts';
import { gameListComp, simpleBtn1 } from '../ui/Home.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { resumeShellMusic } from './music.ts';

/** Numbers of the buttons that start RivivuZivo. The game gets the number, but opens the same window for each. */
export const RIVIVU_ZIVO_ENTRY = { shooting: 0, goldHunt: 1 } as const;

/** The buttons of the menu, and what they pass to `switchToGame`. */
const GAME_BUTTONS = [
  ['m_godWpBtn', 'launchZezOzovud'],
  ['m_startGame', 'launchZavIrov'],
  ['m_RivivuZivoBtn', 'launchRivivuZivo', RIVIVU_ZIVO_ENTRY.goldHunt],
  ['m_fishBtn', 'launchVaviVivo'],
  ['m_annoyingBtn', 'launchAnnoying'],
  ['m_shootBtn', 'launchCardBattle'],
  ['m_dlGame', 'launchDouLuo'],
  ['m_rouBtn', 'launchZoreravMeat'],
  ['m_duvuBtn', 'launchDuVu'],
  ['m_duelBtn', 'launchVillagerDuel'],
  ['m_maoBtn', 'launchMao'],
  ['m_schoolBtn', 'launchSchool'],
  ['m_divaZaveBtn', 'launchDivaZave'],
  ['m_rirUzavBtn', 'launchRirUzav'],
  ['m_zsdyBtn', 'launchChineseFishing'],
  ['m_zaRudBtn', 'launchZaRUD'],
  ['m_zoreravBtn', 'launchZorerav'],
  ['m_ultimateBtn', 'launchDarevoriReziv'],
  ['m_zuriDevo', 'launchZuriDevo'],
  ['m_Superman', 'launchSuperman'],
] as const;

/** The list of all games. It stays open behind the game that it starts. */
export class GameListWnd extends BaseWindow<gameListComp> {
  constructor() {
    super(gameListComp, { isFullWindow: true, hidesWindowsBelow: true });
  }

  protected override onConstruct(): void {
    const { m_menu, m_closeBtn } = this.view;
    for (const [buttonName, gameName, ...launchArguments] of GAME_BUTTONS)
      this.addGameButton(m_menu[buttonName], gameName, ...launchArguments);
    this.showAvailableFirst();
    this.addButton(m_closeBtn, () => {
      // At this event, the launcher replaces the music of the last game.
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
