import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { expForNextLevel } from '../levels.ts';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

/** Shows the level and the experience of a player. Raises the level when there is enough experience. */
export class LevelBar extends Script {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_EXP_CHANGE, this, this.onExpChange);
    EventBus.On(EventNames.MVC_Hjmw_LEVEL_UP, this, this.showLevelAndExp);
    this.showLevelAndExp();
    this.onExpChange(this.role.index);
  }

  private showLevelAndExp(): void {
    const { m_levelBar: levelLabel } = this.hud;
    const { m_levelBar: expBar } = levelLabel;
    const { level, exp } = this.role.own;
    levelLabel.text = `Lv.${level}`;
    expBar.max = expForNextLevel(level);
    expBar.value = exp;
  }

  private onExpChange(role?: number): void {
    if (!this.role.matches(role)) return;
    const { exp } = this.role.own;
    const { m_levelBar: expBar } = this.hud.m_levelBar;
    const neededExp = expBar.max;
    expBar.value = exp;
    if (exp >= neededExp) this.raiseLevel(neededExp);
  }

  /** Setting `own.exp` calls `onExpChange` again, which raises the level again if there is still enough experience. */
  private raiseLevel(neededExp: number): void {
    const { own, isSinglePlayer } = this.role;
    if (isSinglePlayer) {
      // The level comes first, so that each further level from a large gain costs more.
      own.level++;
      own.exp -= neededExp;
    } else {
      // In the two-player world, all levels from one gain cost the same.
      own.exp -= neededExp;
      own.level++;
    }
  }
}
