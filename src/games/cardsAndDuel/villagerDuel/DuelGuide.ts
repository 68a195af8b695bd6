import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { VillagerGameUI } from '../ui/Game.gen.ts';
import type { Villager } from './fighters/Villager.ts';
import type { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import type { SkillButton } from './SkillButton.ts';
import { DASH_SKILL } from './skillEntry.ts';

/** From here on a blow reaches the opponent. */
const STRIKE_PX = 150;
/** A dash leads to an opponent who is at most so far away. */
const DASH_PX = 600;
/** Who has stood still for so long, or left his skills unused, is shown what to press. */
const PATIENCE_MS = 3500;

/** Shows what wins a duel: the way to the opponent, then skills, and between them the fist. */
export class DuelGuide extends Script<VillagerGameUI> {
  /** So long a skill could have been used, and none was. */
  private neglectMs = 0;

  constructor(
    private readonly player: VillagerPlayerScript,
    private readonly enemy: Villager,
    private readonly skills: readonly SkillButton[],
  ) {
    super();
  }

  private get distance(): number {
    return Utils.GetDistance(this.player.X, this.player.Y, this.enemy.X, this.enemy.Y);
  }

  override update(ms: number): void {
    this.neglectMs = this.fitting.length > 0 ? this.neglectMs + ms : 0;
  }

  /** The skills that are of use now. */
  private get fitting(): readonly SkillButton[] {
    const { distance } = this;
    const isNear = distance < STRIKE_PX;
    return this.skills.filter(
      ({ isReady, entry }) =>
        isReady && (entry.skillId === DASH_SKILL ? !isNear && distance < DASH_PX : isNear),
    );
  }

  /** A skill that is new to the player at once, everything else to who doesn't find it by himself. */
  get next(): DisplayObject | null {
    const { m_ctrl, m_atkBtn } = this.owner;
    if (this.player.isDown || this.enemy.isDown) return null;
    const { fitting } = this;
    const skill = fitting.find(({ isNew }) => isNew || this.neglectMs > PATIENCE_MS);
    if (skill) return skill.owner;
    if (this.player.idleMs < PATIENCE_MS) return null;
    return this.distance > STRIKE_PX ? m_ctrl.m_wheel : m_atkBtn;
  }
}
