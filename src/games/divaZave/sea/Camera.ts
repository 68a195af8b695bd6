import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { PARALLAX_SHARES } from '../data/constants.ts';
import type { GameWnd } from '../ui/GameDivaZave.gen.ts';

/** While the player is on deck, the middle of the screen is never to the left of this x position of the scene. */
const MIN_SCREEN_CENTER_X_ON_DECK = 1450;

/** Share of the distance to its target that the camera covers per step. */
const CAMERA_CATCH_UP_SHARE_PER_STEP = 0.16;

/** Follows the player on deck and the hook under water, and moves the background. */
export class Camera extends Script<GameWnd> {
  constructor(private readonly getTarget: () => DisplayObject) {
    super();
  }

  override awake(): void {
    this.scrollToTarget();
    this.moveBackground();
  }

  /** Jumps to the target, then goes most of the way back, so that the camera follows smoothly. */
  override update(): void {
    const { m_game: scene } = this.owner;
    // If the screen has become wider, the old position may be beyond the edge of the sea.
    const [startX, startY] = [Math.max(scene.x, this.minSceneX), scene.y];
    this.scrollToTarget();
    scene.moveTo(
      startX + (scene.x - startX) * CAMERA_CATCH_UP_SHARE_PER_STEP,
      startY + (scene.y - startY) * CAMERA_CATCH_UP_SHARE_PER_STEP,
    );
    this.moveBackground();
  }

  /** Position of the scene at which the right end of the sea is at the edge of the screen. */
  private get minSceneX(): number {
    return this.owner.width - this.owner.m_game.width;
  }

  /** Moves the scene at once, so that its target is as close to the middle of the screen as the limits allow. */
  private scrollToTarget(): void {
    const { m_game: scene } = this.owner;
    const target = this.getTarget();
    scrollMapTo(scene, target);
    if (target === scene.m_player) this.keepVisitorsInView();
  }

  /** Limits the position of the scene, so that the buttons don't cover visiting animals. */
  private keepVisitorsInView(): void {
    const { m_game: scene, width } = this.owner;
    const maxSceneX = width / 2 - MIN_SCREEN_CENTER_X_ON_DECK;
    scene.x = Math.min(scene.x, Math.max(maxSceneX, this.minSceneX));
  }

  /** The sky is behind the scene and moves only vertically. Layers in the scene move back partly, to look distant. */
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
