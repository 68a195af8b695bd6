import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import type { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import { Rise } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** Shows an effect and a message when a player reaches a new level. */
export class LevelUpEffects extends Script<Player> {
  private lastKnownLevel: number;

  constructor(
    private readonly role: Role,
    private readonly world: World,
  ) {
    super();
    this.lastKnownLevel = role.own.level;
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_LEVEL_UP, this, this.onLevelUp);
  }

  /** The event doesn't say which player has a new level, so compare the levels. */
  private onLevelUp(): void {
    const { level } = this.role.own;
    if (level <= this.lastKnownLevel) return;
    this.lastKnownLevel = level;
    this.showRays();
    Tips.showTips(`升到${level}级，生命上限提高了`);
  }

  private showRays(): void {
    const { x, y, height } = this.owner;
    for (const rays of this.world.addGroundObject(Rise.createInstance, x, y - height / 2))
      rays.m_open.play({ done: () => rays.dispose() });
  }
}
