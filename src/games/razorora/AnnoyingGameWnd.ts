import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { onPress } from '#shell/controls/onPress';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BrawlerJoystick } from './fight/BrawlerJoystick.ts';
import { Fight } from './fight/Fight.ts';
import { FoeLife } from './fight/FoeLife.ts';
import { FoeMarker } from './fight/FoeMarker.ts';
import { SkillSlot } from './fight/SkillSlot.ts';
import { Map as Arena, GameWnd } from './ui/GameAnnoying.gen.ts';
import { AnnoyingPauseWnd } from './windows/AnnoyingPauseWnd.ts';
import { AnnoyingRelifeWnd } from './windows/AnnoyingRelifeWnd.ts';
import { AnnoyingResultWnd, REWARD } from './windows/AnnoyingResultWnd.ts';

const SKILL_KEYS = ['J', 'K', 'L', 'U', 'I'];
/** Whoever is beaten is seen to fall before a window tells of it. */
const FALL_MS = 900;

/** The ring, with stick and buttons: the role that the player has chosen fights one drawn by chance. */
export class AnnoyingGameWnd extends GameScreen<GameWnd, AnnoRole> {
  private slots: readonly SkillSlot[] = [];
  private fight: Fight | null = null;

  constructor() {
    super(GameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui } = this.view;
    ui.m_ctrl.addScript(new BrawlerJoystick());
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(AnnoyingPauseWnd));
    onPress(ui.m_jumpBtn, '空格', () => EventBus.Send(EventNames.MVC_PLAYER_JUMP));
    onPress(ui.m_rollBtn, 'E', () => EventBus.Send(EventNames.MVC_PLAYER_ROLL));
    const buttons = [ui.m_skillBtn0, ui.m_skillBtn1, ui.m_skillBtn2, ui.m_skillBtn3, ui.m_skillBtn4];
    this.slots = buttons.map((button, i) => {
      const slot = button.addScript(new SkillSlot());
      attackWhileHeld(button, SKILL_KEYS[i] ?? '', () => this.fight?.isOver === false && slot.press());
      return slot;
    });
    const foe = () => this.fight?.m_enemys[0] ?? null;
    ui.m_foeBar.addScript(new FoeLife(foe));
    ui.m_foe.addScript(new FoeMarker(foe));
    ui.m_hand.addScript(new PointingHand(() => (this.fight?.isLesson ? this.untried : null)));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Razorora/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    if (this.uiOpenData) this.initGame(this.uiOpenData);
  }

  protected override onHide(): void {
    super.onHide();
    gameClock.clearAll(this);
    this.view.m_game.disposeChildren();
  }

  /** With the blow alone few are beaten: a newcomer is shown all that he can do. */
  private get untried(): DisplayObject | null {
    return this.slots.find(({ isTried, owner }) => !isTried && owner.visible)?.owner ?? null;
  }

  private initGame(role: AnnoRole): void {
    const { m_game, m_gameUI } = this.view;
    const arena = m_game.addChild(Arena.createInstance());
    m_game.setSize(arena.width, arena.height);
    this.fight = arena.addScript(new Fight(role, m_gameUI.m_hpBar, (isWon) => this.end(isWon)));
    this.slots.forEach((slot, i) => {
      slot.load(role.Skills[i]);
    });
  }

  /** Whoever has won is paid at once: the page may go before a window tells of it. */
  private end(isWon: boolean): void {
    if (isWon) GameData.inst.cmCoin += REWARD;
    gameClock.once(FALL_MS, this, () => {
      if (isWon) WindowMgr.Instance.openWindow(AnnoyingResultWnd, { win: true, role: this.uiOpenData });
      else WindowMgr.Instance.openWindow(AnnoyingRelifeWnd, this.uiOpenData);
    });
  }
}
