import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { PARALLAX_SHARES } from '../data/constants.ts';
import type { GameWnd } from '../ui/GameDivaZave.gen.ts';

/**
 * While the player is on deck, the middle of the screen is never to the left of this x position of the scene.
 * Otherwise, the buttons would cover visiting animals.
 */
const MIN_SCREEN_CENTER_X_ON_DECK = 1450;

/** Share of the distance to its target that the camera covers per step. */
const CAMERA_CATCH_UP_SHARE_PER_STEP = 0.16;

/** Follows the player on deck and the hook under water, and moves the background. */
export class Camera extends Script<GameWnd> {
  constructor(private readonly getTarget: () => DisplayObject) {
    super();
  }

  override awake(): void {
    this.jumpToTarget();
  }

  /** Moves the scene a part of the way to its target position, so that the camera follows smoothly. */
  override update(): void {
    const { m_game: scene, width } = this.owner;
    // If the screen has become wider, the old position may be beyond the edge of the sea.
    const startX = Math.max(scene.x, width - scene.width);
    const startY = scene.y;
    this.scrollToTarget();
    const { x: targetX, y: targetY } = scene;
    scene.moveTo(
      startX + (targetX - startX) * CAMERA_CATCH_UP_SHARE_PER_STEP,
      startY + (targetY - startY) * CAMERA_CATCH_UP_SHARE_PER_STEP,
    );
    this.moveBackground();
  }

  jumpToTarget(): void {
    this.scrollToTarget();
    this.moveBackground();
  }

  /** Moves the target to the middle of the screen. On deck, the view stays far enough to the right. */
  private scrollToTarget(): void {
    const { m_game: scene, width } = this.owner;
    const target = this.getTarget();
    scrollMapTo(scene, target);
    const isOnDeck = target === scene.m_player;
    if (!isOnDeck) return;
    const xForMinCenter = width / 2 - MIN_SCREEN_CENTER_X_ON_DECK;
    const xAtRightEndOfSea = width - scene.width;
    // Moves the scene far enough to the left, but on a very wide screen only to the right end of the sea.
    scene.x = Math.min(scene.x, Math.max(xForMinCenter, xAtRightEndOfSea));
  }

  /** The sky moves only vertically. The distant layers of the water follow the camera partly. */
  private moveBackground(): void {
    const { m_bgComp, m_game } = this.owner;
    const { m_far, m_near, m_deeper } = m_game.m_map.m_bg;
    const { x, y } = m_game;
    m_bgComp.y = y;
    m_far.moveTo(-x * PARALLAX_SHARES.far, -y * PARALLAX_SHARES.far);
    m_near.moveTo(-x * PARALLAX_SHARES.near, -y * PARALLAX_SHARES.near);
    // The darkness at the bottom of the screen moves with the camera, but never above the surface.
    m_deeper.y = Math.max(m_game.m_hookPoint.y, -y);
  }
}
