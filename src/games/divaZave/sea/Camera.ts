import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { follow } from '#shell/map/follow';
import type { GameWnd } from '../ui/GameDivaZave.gen.ts';

/** Of the way to where it should be, the camera goes this share in a step. */
const PACE = 0.16;

/** Follows the player on deck and the hook in the depths, and takes the sky along. */
export class Camera extends Script<GameWnd> {
  constructor(private readonly hero: () => DisplayObject) {
    super();
  }

  override awake(): void {
    this.jump();
  }

  override update(): void {
    const { m_game } = this.owner;
    const { x, y } = m_game;
    follow(m_game, this.hero());
    m_game.moveTo(x + (m_game.x - x) * PACE, y + (m_game.y - y) * PACE);
    this.moveSky();
  }

  /** Is there at once. */
  jump(): void {
    follow(this.owner.m_game, this.hero());
    this.moveSky();
  }

  private moveSky(): void {
    this.owner.m_bgComp.y = this.owner.m_game.y;
  }
}
