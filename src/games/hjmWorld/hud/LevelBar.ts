import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import type { ProgressBar } from '#toolkit';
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

  private get expBar(): ProgressBar {
    return this.hud.m_levelBar.m_levelBar;
  }

  private showLevelAndExp(): void {
    const { hud, expBar } = this;
    const { level, exp } = this.role.own;
    hud.m_levelBar.text = `Lv.${level}`;
    expBar.max = expForNextLevel(level);
    expBar.value = exp;
  }

  /** The player reaches the next level when the bar is full. */
  private onExpChange(roleIndex?: number): void {
    if (!this.role.matches(roleIndex)) return;
    const { expBar } = this;
    const { exp } = this.role.own;
    const neededExp = expBar.max;
    expBar.value = exp;
    if (exp >= neededExp) this.raiseLevel(neededExp);
  }

  /**
   * Setting `own.exp` calls `onExpChange` again, so a large gain raises several levels. For a single player, the level
   * changes first, so that each further level costs more. In the two-player world, all levels from one gain cost the same.
   */
  private raiseLevel(neededExp: number): void {
    const { own, isSinglePlayer } = this.role;
    if (isSinglePlayer) own.level++;
    own.exp -= neededExp;
    if (!isSinglePlayer) own.level++;
  }
}
