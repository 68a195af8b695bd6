import { Utils } from '#core/Utils';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { VillagerGameUI } from '../ui/Game.gen.ts';
import type { Villager } from './fighters/Villager.ts';
import type { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import type { SkillButton } from './SkillButton.ts';
import { SkillId } from './SkillId.ts';

const ATTACK_RANGE_PX = 150;
/** The guide recommends a dash only if the opponent is closer than this. */
const MAX_DASH_DISTANCE_PX = 600;
/** Skills that work in all directions or change the fighter. All others go in the direction that the fighter faces. */
const UNAIMED_SKILLS: ReadonlySet<number> = new Set([
  SkillId.Whirl,
  SkillId.Rocks,
  SkillId.Grow,
  SkillId.FireRing,
  SkillId.Cactus,
]);
/** The player faces the opponent if the angle between them is smaller than this, in radians. */
const MAX_FACING_ANGLE_RADIANS = 0.7;
/** After this time with the back to a close opponent, the guide points at the joystick. */
const TURN_HINT_DELAY_MS = 1000;
/** After this time without moving or without using a skill, the guide shows what to press. */
const HINT_DELAY_MS = 3500;

/** Shows how to win a duel: approach the opponent, use skills, and attack in between. */
export class DuelGuide extends Guide {
  /** How long a useful skill has been ready without being used. */
  private unusedSkillMs = 0;
  private backTurnedMs = 0;

  constructor(
    private readonly hud: VillagerGameUI,
    private readonly player: VillagerPlayerScript,
    private readonly enemy: Villager,
    private readonly skills: readonly SkillButton[],
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  override update(ms: number): void {
    const hasBackTurned = this.isInAttackRange && !this.isFacingEnemy;
    this.backTurnedMs = hasBackTurned ? this.backTurnedMs + ms : 0;
    this.unusedSkillMs = this.usefulSkills.length > 0 ? this.unusedSkillMs + ms : 0;
    super.update(ms);
  }

  private get enemyDistance(): number {
    return Utils.GetDistance(this.player.X, this.player.Y, this.enemy.X, this.enemy.Y);
  }

  private get isInAttackRange(): boolean {
    return this.enemyDistance < ATTACK_RANGE_PX;
  }

  private get isFacingEnemy(): boolean {
    const { player, enemy } = this;
    const { drawnX, drawnY } = enemy.owner;
    const angleToEnemy = Utils.GetAngle(drawnX, drawnY, player.X, player.Y);
    return Math.cos(angleToEnemy - player.defaultAimAngle) > Math.cos(MAX_FACING_ANGLE_RADIANS);
  }

  /** The skills that are ready and would have an effect now. */
  private get usefulSkills(): readonly SkillButton[] {
    return this.skills.filter(({ isReady, skill }) => isReady && this.isUsefulNow(skill.skillId));
  }

  /** Whether a skill would hit the opponent now, or bring the player closer. */
  private isUsefulNow(skillId: number): boolean {
    const hasRightDirection = this.isFacingEnemy || UNAIMED_SKILLS.has(skillId);
    if (!hasRightDirection) return false;
    if (skillId !== SkillId.Dash) return this.isInAttackRange;
    return !this.isInAttackRange && this.enemyDistance < MAX_DASH_DISTANCE_PX;
  }

  /** Whether the player has never used any of this villager's skills. */
  private get isNewcomer(): boolean {
    return this.skills.every(({ hasNeverBeenUsed }) => hasNeverBeenUsed);
  }

  protected nextHint(): GuideHint | null {
    if (this.player.isDead || this.enemy.isDead) return null;
    return this.skillHint() ?? this.fightHint();
  }

  /** Skills that the player has never used are shown immediately, others only after a delay. */
  private skillHint(): GuideHint | null {
    const isReminderDue = this.unusedSkillMs > HINT_DELAY_MS;
    const button = this.usefulSkills.find(({ hasNeverBeenUsed }) => hasNeverBeenUsed || isReminderDue);
    if (!button) return null;
    const isDash = button.skill.skillId === SkillId.Dash;
    return [isDash ? '点一下，冲向对手' : '点一下，放出绝招', button.owner];
  }

  /** Shows how to turn, attack or approach the opponent, if the player seems to need help. */
  private fightHint(): GuideHint | null {
    const { m_ctrl: joystick, m_atkBtn: attackBtn } = this.hud;
    if (this.backTurnedMs > TURN_HINT_DELAY_MS) return ['朝对手推一下摇杆', joystick.m_wheel];
    const needsHint = this.isNewcomer || this.player.idleMs >= HINT_DELAY_MS;
    if (!needsHint) return null;
    return this.isInAttackRange ? ['按住它，连续出击', attackBtn] : ['推动摇杆，走近对手', joystick.m_wheel];
  }
}
