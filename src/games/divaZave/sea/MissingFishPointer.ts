import type { PointData } from 'pixi.js';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import { boxStatesOf } from '../knife/collection.ts';
import type { GameScene, WayArrow } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveFishScript } from './DivaZaveFishScript.ts';
import type { HookScript } from './HookScript.ts';

/** Radius of the arrow's circle around the hook's upper end, px. */
const ARROW_DISTANCE_FROM_HOOK_PX = 150;

/**
 * When only the last box of a sea's collection is still closed, an arrow points from the hook to the nearest fish or
 * treasure that the player has never caught in this sea.
 */
export class MissingFishPointer extends StraightPointer<WayArrow> {
  private hasShownTip = false;

  constructor(
    private readonly scene: GameScene,
    private readonly mapId: number,
    private readonly hook: HookScript,
  ) {
    super(scene.m_hook, ARROW_DISTANCE_FROM_HOOK_PX);
  }

  /**
   * While the hook sinks and only the last reward box is closed, the arrow points at the nearest missing fish. A
   * message explains the arrow when it appears for the first time.
   */
  override update(): void {
    const needsArrow = !this.hook.isRetract && this.isOnlyLastRewardBoxClosed;
    this.goal = needsArrow ? this.findNearestMissingFish() : null;
    // Shows or hides the arrow.
    super.update();
    if (this.hasShownTip || !this.owner.visible) return;
    this.hasShownTip = true;
    Tips.showTips('跟着箭头，去找图鉴里还缺的！');
  }

  private get isOnlyLastRewardBoxClosed(): boolean {
    const boxStates = boxStatesOf(this.mapId);
    return boxStates.at(-1) === 'closed' && boxStates.at(-2) !== 'closed';
  }

  private findNearestMissingFish(): PointData | null {
    const { m_fishComp, m_hook } = this.scene;
    const missingFish = m_fishComp.children.filter((fish) => this.isMissingInCollection(fish));
    return findNearest(missingFish, ({ position }) => position, m_hook)?.position ?? null;
  }

  /** Whether the player has never caught this kind of fish here. */
  private isMissingInCollection(fish: DisplayObject): boolean {
    const fishId = fish.getScript(DivaZaveFishScript)?.record.Level;
    return fishId !== undefined && !GameData.inst.hasFishCollection(this.mapId, fishId);
  }
}
