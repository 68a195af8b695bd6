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
const MAX_FACING_ANGLE = 0.7;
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

  private get distance(): number {
    return Utils.GetDistance(this.player.X, this.player.Y, this.enemy.X, this.enemy.Y);
  }

  private get isInAttackRange(): boolean {
    return this.distance < ATTACK_RANGE_PX;
  }

  private get isFacingEnemy(): boolean {
    const { player, enemy } = this;
    const { drawnX, drawnY } = enemy.owner;
    const angleToEnemy = Utils.GetAngle(drawnX, drawnY, player.X, player.Y) - player.defaultAngle;
    return Math.cos(angleToEnemy) > Math.cos(MAX_FACING_ANGLE);
  }

  override update(ms: number): void {
    this.backTurnedMs = this.isInAttackRange && !this.isFacingEnemy ? this.backTurnedMs + ms : 0;
    this.unusedSkillMs = this.usefulSkills.length > 0 ? this.unusedSkillMs + ms : 0;
    super.update(ms);
  }

  /** The skills that are ready and would have an effect now. */
  private get usefulSkills(): readonly SkillButton[] {
    const { distance, isInAttackRange, isFacingEnemy } = this;
    return this.skills.filter(({ isReady, entry: { skillId } }) => {
      if (!isReady || !(isFacingEnemy || UNAIMED_SKILLS.has(skillId))) return false;
      return skillId === SkillId.Dash ? !isInAttackRange && distance < MAX_DASH_DISTANCE_PX : isInAttackRange;
    });
  }

  /** Whether the player has never used any of this villager's skills. */
  private get isNewcomer(): boolean {
    return this.skills.every(({ isNew }) => isNew);
  }

  /** Skills that the player has never used are shown immediately, other hints only after a delay. */
  protected nextHint(): GuideHint | null {
    const { m_ctrl, m_atkBtn } = this.hud;
    if (this.player.isDead || this.enemy.isDead) return null;
    const { usefulSkills } = this;
    const skill = usefulSkills.find(({ isNew }) => isNew || this.unusedSkillMs > HINT_DELAY_MS);
    if (skill) return ['点一下，放出绝招', skill.owner];
    if (this.backTurnedMs > TURN_HINT_DELAY_MS) return ['朝对手推一下摇杆', m_ctrl.m_wheel];
    if (!this.isNewcomer && this.player.idleMs < HINT_DELAY_MS) return null;
    return this.isInAttackRange ? ['按住它，连续出击', m_atkBtn] : ['推动摇杆，走近对手', m_ctrl.m_wheel];
  }
}
