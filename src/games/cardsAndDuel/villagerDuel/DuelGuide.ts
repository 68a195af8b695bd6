import { Utils } from '#core/Utils';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { VillagerGameUI } from '../ui/Game.gen.ts';
import type { Villager } from './fighters/Villager.ts';
import type { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import type { SkillButton } from './SkillButton.ts';
import { DASH_SKILL_ID } from './skillEntry.ts';

/** From here on a blow reaches the opponent. */
const ATTACK_RANGE_PX = 150;
/** A dash leads to an opponent who is at most so far away. */
const MAX_DASH_DISTANCE_PX = 600;
/** Skills that burst around a villager or change himself. All others go where he looks. */
const UNAIMED_SKILL_IDS: ReadonlySet<number> = new Set([3, 4, 8, 9, 11]);
/** He looks at whom he has within this angle, in radians. */
const MAX_FACING_ANGLE = 0.7;
/** Who turns his back on a near opponent for so long is shown the stick. */
const TURN_HINT_DELAY_MS = 1000;
/** Who has stood still for so long, or left his skills unused, is shown what to press. */
const HINT_DELAY_MS = 3500;

/** Shows what wins a duel: the way to the opponent, then skills, and between them the fist. */
export class DuelGuide extends Guide {
  /** So long a skill could have been used, and none was. */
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

  /** The skills that are of use now. */
  private get usefulSkills(): readonly SkillButton[] {
    const { distance, isInAttackRange, isFacingEnemy } = this;
    return this.skills.filter(({ isReady, entry: { skillId } }) => {
      if (!isReady || !(isFacingEnemy || UNAIMED_SKILL_IDS.has(skillId))) return false;
      return skillId === DASH_SKILL_ID
        ? !isInAttackRange && distance < MAX_DASH_DISTANCE_PX
        : isInAttackRange;
    });
  }

  /** He has never used a skill of this villager. */
  private get isNewcomer(): boolean {
    return this.skills.every(({ isNew }) => isNew);
  }

  /** A skill that is new to the player at once, everything else to who doesn't find it by himself. */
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
