import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { onPress } from '#shell/controls/onPress';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { trackSingleButton } from '#shell/controls/trackHeldButton';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DuVuEvents } from './DuVuEvents.ts';
import { FightGuide } from './FightGuide.ts';
import { Arena } from './fight/Arena.ts';
import { Spell } from './fight/Vitals.ts';
import type { MapName } from './maps.ts';
import { ARENA_MAP } from './maps.ts';
import { Scene } from './Scene.ts';
import { HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from './windows/DuVuAttributeWnd.ts';
import { DuVuExitWnd } from './windows/DuVuExitWnd.ts';
import { DuVuMapSelectWnd } from './windows/DuVuMapSelectWnd.ts';
import type { RunOutcome } from './windows/DuVuResultWnd.ts';
import { DuVuResultWnd } from './windows/DuVuResultWnd.ts';
import { ReLifeWnd } from './windows/ReLifeWnd.ts';

/** After a paid revival, the player can't be hurt for this time. */
const REVIVE_PROTECTION_MS = 3000;
/** Delay before the result window after a victory, so that the effect of the last attack is visible. */
const RESULT_WINDOW_DELAY_MS = 900;
const STANCE_COUNT = 3;

/** Shows one of three maps: home, the mountain or the arena. The player stays the same when the map changes. */
export class DuVuGameWnd extends GameScreen<HomeWnd> {
  private scene!: Scene;
  /** Prevents a second result in the same run. */
  private hasRunEnded = false;
  private arena!: Arena;

  constructor() {
    super(HomeWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui, m_startBtn: unusedButton } = this.view;
    unusedButton.visible = false;
    ui.m_ctrl.addScript(new SteeringJoystick());
    this.connectAttackButtons();
    this.connectSkillButtons();
    this.addButtonWithKey(ui.m_handBtn, 'E', () => this.onClickHandBtn());
    this.addButton(ui.m_backBtn, () => WindowMgr.Instance.openWindow(DuVuExitWnd));
    this.arena = new Arena(ui.m_timeTF, (x, y) => this.scene.addEnemy(x, y, 'wave'));
    ui.m_hint.addScript(new FightGuide(this.view));
    ui.m_hint.addScript(new StayBelowTips());
    PlatMgr.AdSdk.showLoopBanner();
  }

  private connectAttackButtons(): void {
    const { m_atkBtn, m_tjBtn: dashButton, m_gunAtkBtn: chargeButton } = this.view.m_gameUI;
    attackWhileHeld(m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ATK_NORMAL));
    onPress(dashButton, 'L', () => EventBus.Send(EventNames.MVC_ATK_TUIJIN));
    const startCharging = () => EventBus.Send(EventNames.MVC_ATK_SKILL, [true]);
    const releaseCharge = () => EventBus.Send(EventNames.MVC_ATK_SKILL, [false]);
    trackSingleButton(chargeButton, { key: 'K', onPress: startCharging, onRelease: releaseCharge });
  }

  private connectSkillButtons(): void {
    const { m_gunBtn: stance, m_hlBtn: gourd, m_langBtn: armour, m_dsBtn: stun } = this.view.m_gameUI;
    const cast = (spell: Spell) => EventBus.Send(EventNames.MVC_USE_SKILL, [spell]);
    this.addButtonWithKey(stance, 'Q', () => this.onClickGunBtn());
    this.addButtonWithKey(gourd, 'H', () => EventBus.Send(EventNames.MVC_USE_HULU));
    this.addButtonWithKey(armour, 'U', () => cast(Spell.Armour));
    this.addButtonWithKey(stun, 'I', () => cast(Spell.Stun));
  }

  private addButtonWithKey(button: DisplayObject, key: string, onClick: () => void): void {
    this.addButton(button, onClick);
    button.addScript(new ButtonKey(key));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CHANGE_MAP, this, this.changeMap);
    EventBus.On(EventNames.MVC_UP_LEVEL, this, this.onUpLevel);
    EventBus.On(EventNames.MVC_RELIFE_WND, this, this.onRelifeWnd);
    EventBus.On(EventNames.MVC_MALORELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_SHOW_RESULT, this, this.onShowResult);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(DuVuEvents.MVC_DUVU_TREMBLE, this, (force: number) => this.scene.screenShake.begin(force));
    SoundMgr.instance.playMusic('DuVu/bgm');
    this.scene = new Scene(this.view);
    this.changeMap('HomeMap');
  }

  protected override onHide(): void {
    super.onHide();
    this.stopRunTimers();
    this.scene.close();
  }

  protected override update(): void {
    this.scene.update();
    this.updateHandButton();
  }

  // ---- Maps

  /** Each map starts a new run. `gameCoin` counts only the coins of the current run. */
  private changeMap(name: MapName): void {
    this.stopRunTimers();
    this.hasRunEnded = false;
    GameData.inst.gameCoin = 0;
    this.scene.openMap(name);
    this.showButtonsFor(name);
    if (name === ARENA_MAP) this.arena.open();
  }

  /** Stops the countdown and the waves of the arena, and cancels a result window that was about to open. */
  private stopRunTimers(): void {
    this.arena.close();
    gameClock.clear(this, this.showResult);
  }

  /** On the home map, there is a button that leaves the game, and the platform shows the buttons that it needs. */
  private showButtonsFor(name: MapName): void {
    const { m_gameUI, m_ysBtn, m_tableBtn, m_moreBtn } = this.view;
    const isHome = name === 'HomeMap';
    m_gameUI.m_backBtn.visible = isHome;
    m_gameUI.m_mode.selectedPage = name === ARENA_MAP ? 'arena' : 'map';
    for (const button of [m_ysBtn, m_tableBtn, m_moreBtn]) button.visible = false;
    if (isHome) setUpPlatformButtons(this.view);
  }

  /** The button appears only where the player can leave or train. `data` says which of the two. */
  private updateHandButton(): void {
    const { m_handBtn } = this.view.m_gameUI;
    const { availableAction: action } = this.scene;
    m_handBtn.data = action;
    m_handBtn.visible = action !== null;
    m_handBtn.text = action === 'leave' ? '出发' : '练功';
  }

  // ---- Events

  /** Changes to the next stance. The charge button shows it, too. */
  private onClickGunBtn(): void {
    const { m_gunBtn, m_gunAtkBtn } = this.view.m_gameUI;
    const nextStance = (m_gunBtn.m_gun.selectedIndex + 1) % STANCE_COUNT;
    m_gunBtn.m_gun.selectedIndex = nextStance;
    m_gunAtkBtn.m_gun.selectedIndex = nextStance;
    EventBus.Send(EventNames.MVC_CHANGE_SKILL, [nextStance]);
  }

  private onClickHandBtn(): void {
    const isAtExit = this.view.m_gameUI.m_handBtn.data === 'leave';
    if (isAtExit) WindowMgr.Instance.openWindow(DuVuMapSelectWnd);
    else WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  }

  private onUpLevel(): void {
    SoundMgr.instance.playSound('DuVu/shengji');
    WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  }

  private onRelifeWnd(): void {
    if (!this.hasRunEnded) WindowMgr.Instance.openWindow(ReLifeWnd);
  }

  private onRelife(): void {
    this.scene.player.makeInvulnerable(REVIVE_PROTECTION_MS);
    EventBus.Send(EventNames.MVC_USE_SKILL_SUCCESS, [REVIVE_PROTECTION_MS]);
  }

  /** The run has ended. If the player has died together with the boss, the revival window is still open. */
  private onShowResult(): void {
    if (this.hasRunEnded) return;
    this.hasRunEnded = true;
    WindowMgr.Instance.getOpenWindow(ReLifeWnd)?.close();
    const { runOutcome: outcome } = this;
    const isLost = outcome === 'lost';
    SoundMgr.instance.playSound(isLost ? 'DuVu/lose' : 'DuVu/win');
    const delayMs = isLost ? 0 : RESULT_WINDOW_DELAY_MS;
    gameClock.once(delayMs, this, this.showResult, [outcome]);
  }

  /** A run that ends before its goal is reached is lost. */
  private get runOutcome(): RunOutcome {
    const isInArena = this.view.m_gameUI.m_mode.selectedPage === 'arena';
    if (isInArena) return this.arena.isTimeUp ? 'held' : 'lost';
    return this.scene.hasBoss ? 'lost' : 'won';
  }

  private showResult(outcome: RunOutcome): void {
    WindowMgr.Instance.openWindow(DuVuResultWnd).showOutcome(outcome);
  }
}
