import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { SEA_GOES_ALONG } from '../data/constants.ts';
import type { GameWnd } from '../ui/GameDivaZave.gen.ts';

/** Who stands nearer to the bow is not followed there: guests would wait beneath the buttons, px of the scene. */
const BOW_SIGHT = 1450;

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
    const { m_game, width } = this.owner;
    const { y } = m_game;
    // A screen that has just become wider shows no end of the sea either.
    const x = Math.max(m_game.x, width - m_game.width);
    this.aim();
    m_game.moveTo(x + (m_game.x - x) * PACE, y + (m_game.y - y) * PACE);
    this.moveDistance();
  }

  /** Is there at once. */
  jump(): void {
    this.aim();
    this.moveDistance();
  }

  private aim(): void {
    const { m_game, width } = this.owner;
    const hero = this.hero();
    scrollMapTo(m_game, hero);
    // As far as there is sea on a wide screen.
    const atBow = Math.max(width / 2 - BOW_SIGHT, width - m_game.width);
    if (hero === m_game.m_player) m_game.x = Math.min(m_game.x, atBow);
  }

  /** The sky moves up and down only; the water has its farther layers, and is darker below wherever one looks. */
  private moveDistance(): void {
    const { m_bgComp, m_game } = this.owner;
    const { m_far, m_near, m_deeper } = m_game.m_map.m_bg;
    const { x, y } = m_game;
    m_bgComp.y = y;
    m_far.moveTo(-x * SEA_GOES_ALONG.far, -y * SEA_GOES_ALONG.far);
    m_near.moveTo(-x * SEA_GOES_ALONG.near, -y * SEA_GOES_ALONG.near);
    m_deeper.y = Math.max(m_game.m_hookPoint.y, -y);
  }
}
