import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { PARALLAX_SHARES } from '../data/constants.ts';
import type { GameWnd } from '../ui/GameDivaZave.gen.ts';

/** Who stands nearer to the bow is not followed there: guests would wait beneath the buttons, px of the scene. */
const MIN_DECK_CENTER_X = 1450;

/** Of the way to where it should be, the camera goes this share in a step. */
const CAMERA_LERP = 0.16;

/** Follows the player on deck and the hook in the depths, and takes the sky along. */
export class Camera extends Script<GameWnd> {
  constructor(private readonly getTarget: () => DisplayObject) {
    super();
  }

  override awake(): void {
    this.jumpToTarget();
  }

  override update(): void {
    const { m_game, width } = this.owner;
    const { y } = m_game;
    // A screen that has just become wider shows no end of the sea either.
    const x = Math.max(m_game.x, width - m_game.width);
    this.scrollToTarget();
    m_game.moveTo(x + (m_game.x - x) * CAMERA_LERP, y + (m_game.y - y) * CAMERA_LERP);
    this.moveBackground();
  }

  /** Is there at once. */
  jumpToTarget(): void {
    this.scrollToTarget();
    this.moveBackground();
  }

  private scrollToTarget(): void {
    const { m_game, width } = this.owner;
    const target = this.getTarget();
    scrollMapTo(m_game, target);
    // As far as there is sea on a wide screen.
    const maxX = Math.max(width / 2 - MIN_DECK_CENTER_X, width - m_game.width);
    if (target === m_game.m_player) m_game.x = Math.min(m_game.x, maxX);
  }

  /** The sky moves up and down only; the water has its farther layers, and is darker below wherever one looks. */
  private moveBackground(): void {
    const { m_bgComp, m_game } = this.owner;
    const { m_far, m_near, m_deeper } = m_game.m_map.m_bg;
    const { x, y } = m_game;
    m_bgComp.y = y;
    m_far.moveTo(-x * PARALLAX_SHARES.far, -y * PARALLAX_SHARES.far);
    m_near.moveTo(-x * PARALLAX_SHARES.near, -y * PARALLAX_SHARES.near);
    m_deeper.y = Math.max(m_game.m_hookPoint.y, -y);
  }
}
