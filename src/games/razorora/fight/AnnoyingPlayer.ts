import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { UIHelper } from '#shell/UIHelper';
import { AnnoyingAction, AnnoyingCamp, SkillKind } from '../kinds.ts';
import type { HpBar } from '../ui/GameAnnoying.gen.ts';
import { AnnoyingActor, ROLL_PX_PER_STEP } from './AnnoyingActor.ts';

const ROLL_DURATION_MS = 400;
/** When a `StoppingDash` has reached an enemy, this skill hits several times. */
const HITS_AFTER_DASH = { skillId: 13, delaysMs: [80, 160, 240, 320, 400] } as const;

/** The fighter that the player controls. */
export class AnnoyingPlayer extends AnnoyingActor {
  constructor(
    walls: readonly Box[],
    role: AnnoRole,
    private readonly hudHpBar: HpBar,
  ) {
    super(walls, role, AnnoyingCamp.My);
  }

  override awake(): void {
    super.awake();
    const { owner, hudHpBar } = this;
    const { Hp, Head } = this.m_roleData;
    owner.zIndex = FRONT_Z_INDEX;
    owner.m_figure.m_camp.selectedPage = 'me';
    // The player's hit points are shown at the edge of the screen instead of above the figure.
    owner.m_hpBar.visible = false;
    this.m_hpBar = hudHpBar;
    hudHpBar.max = Hp;
    hudHpBar.value = Hp;
    hudHpBar.m_head.icon = UIHelper.getItemURL('GameAnnoying', Head);
    this.listenToEvents();
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_JOYSTICK_JUMP, this, this.onPlayerJump);
    EventBus.On(EventNames.MVC_PLAYER_JUMP, this, this.onPlayerJump);
    EventBus.On(EventNames.MVC_PLAYER_ROLL, this, this.onPlayerRoll);
    EventBus.On(EventNames.MVC_PLAYER_SKILL, this, this.onPlayerSkill);
    EventBus.On(EventNames.MVC_TJ_HK, this, this.onTjHk);
  }

  /**
   * The joystick sends its angle in every step while the player holds it. It has no effect during a roll or an attack.
   * Afterwards, the fighter walks on.
   */
  private onMove(angle: number): void {
    if (!this.actionInProgress) this.walkTowards(Math.sign(horizontalPartOf(angle)));
  }

  override onPlayerJump(): void {
    if (this.actionInProgress !== 'over') super.onPlayerJump();
  }

  override onPlayerSkill(skill: AnnoSkill): void {
    if (this.actionInProgress !== 'over') super.onPlayerSkill(skill);
  }

  /** The player has pressed the roll button. A roll interrupts an attack. */
  private onPlayerRoll(): void {
    const isRollingOrOver = this.actionInProgress === 'roll' || this.actionInProgress === 'over';
    if (isRollingOrOver || this.isWallAhead(ROLL_PX_PER_STEP)) return;
    this.m_skillNow = null;
    this.startAction('roll', ROLL_DURATION_MS);
    this.playAct(AnnoyingAction.Roll);
    this.m_speed.x = ROLL_PX_PER_STEP * this.facing;
    SoundMgr.instance.playSound('Razorora/roll');
  }

  /** A `StoppingDash` has reached someone. By then, the player may have started a roll or another skill. */
  private onTjHk(): void {
    const isDashing = this.m_skillNow?.Type === SkillKind.StoppingDash;
    if (isDashing) this.stopAndHitSeveralTimes();
  }

  private stopAndHitSeveralTimes(): void {
    this.m_speed.x = 0;
    const followUpSkill = TableMgr.inst.sys_AnnoSkill.getData(HITS_AFTER_DASH.skillId);
    if (!followUpSkill) return;
    this.playAct(AnnoyingAction.Atk);
    const hitHere = () => this.createSkillObject(followUpSkill, { x: this.X, y: this.Y });
    hitHere();
    for (const delayMs of HITS_AFTER_DASH.delaysMs) this.runLater(delayMs, hitHere);
  }

  // ---- The end of a fight

  /** The player cheers or falls down, and can't be controlled any more. */
  endFight(isWon: boolean): void {
    this.startAction('over', Number.POSITIVE_INFINITY);
    this.m_speed.x = 0;
    this.playAct(isWon ? AnnoyingAction.Victorious : AnnoyingAction.Defeated);
  }

  revive(): void {
    this.endAction();
    this.m_hpBar.value = this.m_hpBar.max;
  }
}
