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
    const { m_levelBar } = this.hud;
    const { level, exp } = this.role.own;
    m_levelBar.text = `Lv.${level}`;
    m_levelBar.m_levelBar.max = expForNextLevel(level);
    m_levelBar.m_levelBar.value = exp;
  }

  /**
   * Setting `own.exp` sends this event again, so this method calls itself until the remaining experience is too little
   * for another level.
   */
  private onExpChange(role?: number): void {
    if (!this.role.matches(role)) return;
    const { own, isSinglePlayer } = this.role;
    const { m_levelBar: bar } = this.hud.m_levelBar;
    const neededExp = bar.max;
    bar.value = own.exp;
    if (own.exp < neededExp) return;
    // The order matters for large gains: a single player needs more experience for each further level, but in the
    // two-player world all levels from one gain cost the same.
    if (isSinglePlayer) own.level++;
    own.exp -= neededExp;
    if (!isSinglePlayer) own.level++;
  }
}
