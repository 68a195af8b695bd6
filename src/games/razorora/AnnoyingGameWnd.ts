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
import { EnemyHpBar } from './fight/EnemyHpBar.ts';
import { EnemyMarker } from './fight/EnemyMarker.ts';
import { Fight } from './fight/Fight.ts';
import { SkillSlot } from './fight/SkillSlot.ts';
import type { SkillBtn } from './ui/GameAnnoying.gen.ts';
import { Map as Arena, GameWnd } from './ui/GameAnnoying.gen.ts';
import { AnnoyingPauseWnd } from './windows/AnnoyingPauseWnd.ts';
import { AnnoyingRelifeWnd } from './windows/AnnoyingRelifeWnd.ts';
import { AnnoyingResultWnd, FIGHT_REWARD_COINS } from './windows/AnnoyingResultWnd.ts';

const SKILL_KEYS = ['J', 'K', 'L', 'U', 'I'];
/** Leaves time for the defeated fighter's animation. */
const RESULT_WINDOW_DELAY_MS = 900;

/** The fight screen with its controls: the chosen role fights against a random one. */
export class AnnoyingGameWnd extends GameScreen<GameWnd, AnnoRole> {
  private skillSlots: readonly SkillSlot[] = [];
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
    const skillButtons = [ui.m_skillBtn0, ui.m_skillBtn1, ui.m_skillBtn2, ui.m_skillBtn3, ui.m_skillBtn4];
    this.skillSlots = skillButtons.map((button, i) => this.createSkillSlot(button, SKILL_KEYS[i] ?? ''));
    ui.m_hand.addScript(new PointingHand(() => this.findSkillButtonToTry()));

    const getFirstEnemy = () => this.fight?.m_enemys[0] ?? null;
    ui.m_foeBar.addScript(new EnemyHpBar(getFirstEnemy));
    ui.m_foe.addScript(new EnemyMarker(getFirstEnemy));
  }

  /** The skill is used again and again while the player holds its button. */
  private createSkillSlot(button: SkillBtn, key: string): SkillSlot {
    const slot = button.addScript(new SkillSlot());
    attackWhileHeld(button, key, () => {
      const isFighting = this.fight?.isOver === false;
      if (isFighting) slot.useSkill();
    });
    return slot;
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

  /** Makes new players try each skill once. With only the first skill, they would lose most fights. */
  private findSkillButtonToTry(): DisplayObject | null {
    if (!this.fight?.needsSkillHint) return null;
    const unusedSlot = this.skillSlots.find(({ wasUsed, owner }) => !wasUsed && owner.visible);
    return unusedSlot?.owner ?? null;
  }

  /** Starts a fight in a new arena. */
  private initGame(role: AnnoRole): void {
    const { m_game, m_gameUI } = this.view;
    const arena = m_game.addChild(Arena.createInstance());
    m_game.setSize(arena.width, arena.height);
    this.fight = arena.addScript(new Fight(role, m_gameUI.m_hpBar, (isWon) => this.onFightEnd(isWon)));
    this.skillSlots.forEach((slot, i) => {
      slot.setUp(role.Skills[i]);
    });
  }

  /** Pays for a win at once, because the player may close the page before the result window opens. */
  private onFightEnd(isWon: boolean): void {
    if (isWon) GameData.inst.cmCoin += FIGHT_REWARD_COINS;
    gameClock.once(RESULT_WINDOW_DELAY_MS, this, this.showResult, [isWon]);
  }

  /** After a defeat, the player first gets the chance to revive. */
  private showResult(isWon: boolean): void {
    const role = this.uiOpenData;
    if (isWon) WindowMgr.Instance.openWindow(AnnoyingResultWnd, { win: true, role });
    else WindowMgr.Instance.openWindow(AnnoyingRelifeWnd, role);
  }
}
