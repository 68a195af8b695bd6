import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { expForNextLevel } from '../levels.ts';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

/** Shows what a role has learnt, and lets it rise. */
export class LevelBar extends Script {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_EXP_CHANGE, this, this.onExpChange);
    EventBus.On(EventNames.MVC_Hjmw_LEVEL_UP, this, this.show);
    this.show();
    this.onExpChange(this.role.index);
  }

  private show(): void {
    const { m_levelBar } = this.hud;
    const { level, exp } = this.role.own;
    m_levelBar.text = `Lv.${level}`;
    m_levelBar.m_levelBar.max = expForNextLevel(level);
    m_levelBar.m_levelBar.value = exp;
  }

  /** Each change of level or experience is told at once, so this runs again within itself until the rest is too little. */
  private onExpChange(role?: number): void {
    if (!this.role.matches(role)) return;
    const { own, isSinglePlayer } = this.role;
    const { m_levelBar: bar } = this.hud.m_levelBar;
    const neededExp = bar.max;
    bar.value = own.exp;
    if (own.exp < neededExp) return;
    // Alone, each level counts its own threshold; where two play, all that one gain brings are counted by the old one.
    if (isSinglePlayer) own.level++;
    own.exp -= neededExp;
    if (!isSinglePlayer) own.level++;
  }
}
