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
    // The scene jumps to its target position only so that this position can be read.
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

  /** Moves the target to the middle of the screen. On deck, the scene stays far enough to the left. */
  private scrollToTarget(): void {
    const { m_game: scene, width } = this.owner;
    const target = this.getTarget();
    scrollMapTo(scene, target);
    const isOnDeck = target === scene.m_player;
    if (!isOnDeck) return;
    const sceneXAtRightEndOfSea = width - scene.width;
    const maxSceneX = Math.max(width / 2 - MIN_SCREEN_CENTER_X_ON_DECK, sceneXAtRightEndOfSea);
    scene.x = Math.min(scene.x, maxSceneX);
  }

  /** The sky moves only vertically. The distant layers of the water follow the camera partly. */
  private moveBackground(): void {
    const { m_bgComp: sky, m_game: scene } = this.owner;
    const { m_far, m_near, m_deeper: darkness } = scene.m_map.m_bg;
    const { x, y } = scene;
    const surfaceY = scene.m_hookPoint.y;
    sky.y = y;
    m_far.moveTo(-x * PARALLAX_SHARES.far, -y * PARALLAX_SHARES.far);
    m_near.moveTo(-x * PARALLAX_SHARES.near, -y * PARALLAX_SHARES.near);
    // The darkness at the bottom of the screen moves with the camera, but never above the surface.
    darkness.y = Math.max(surfaceY, -y);
  }
}
