import type { DisplayObject } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { DivaZaveDirection } from '../data/constants.ts';
import type { GameScene, GameWnd } from '../ui/GameDivaZave.gen.ts';
import { WayArrow } from '../ui/GameDivaZave.gen.ts';
import type { LastVisitors } from './BoatVisitors.ts';
import { BoatVisitors } from './BoatVisitors.ts';
import { Dive } from './Dive.ts';
import { fillSea } from './fillSea.ts';
import { HookScript } from './HookScript.ts';
import { MissingFishPointer } from './MissingFishPointer.ts';
import { Rocks } from './Rocks.ts';

/** The hook can't turn fast enough to reach fish that are less than this distance below it. */
const MIN_FISH_DISTANCE_BELOW_HOOK_PX = 120;
/** The hook hits a fish if it points at most 10 degrees past it. This is the sine of that angle. */
const AIM_TOLERANCE_SINE = 0.17;

/** Everything that happens while the boat is in one sea: dives and visiting animals. `endSession()` stops it all. */
export class SeaSession {
  readonly dive: Dive;
  readonly visitors: BoatVisitors;
  readonly hook: HookScript;
  private readonly scene: GameScene;
  private readonly arrow: WayArrow;

  constructor(
    { m_game: scene, m_gameUI }: GameWnd,
    readonly mapId: number,
    lastVisitors: LastVisitors,
  ) {
    this.scene = scene;
    const rocks = new Rocks(scene.m_map);
    scene.m_hook.position.copyFrom(scene.m_hookPoint);
    this.hook = scene.m_hook.addScript(new HookScript(mapId, rocks));
    fillSea(scene, mapId, this.hook, rocks);
    this.dive = scene.addScript(new Dive(mapId));
    this.visitors = scene.addScript(new BoatVisitors(mapId, lastVisitors, m_gameUI.m_coin));
    this.arrow = scene.addChild(WayArrow.createInstance());
    this.arrow.addScript(new MissingFishPointer(scene, mapId, this.hook));
  }

  get cameraTarget(): DisplayObject {
    return this.dive.isHookOut ? this.scene.m_hook : this.scene.m_player;
  }

  /** Direction in which the hook has to turn to hit the nearest fish, or `None` if it already points at the fish. */
  get directionToFish(): DivaZaveDirection {
    const fish = this.findNearestReachableFish();
    if (!fish) return DivaZaveDirection.None;
    const neededTurn = this.turnTowards(fish);
    // A sine also works if the hook has turned around more than once.
    const neededTurnSine = Math.sin(neededTurn);
    const pointsAtFish = Math.cos(neededTurn) > 0 && Math.abs(neededTurnSine) < AIM_TOLERANCE_SINE;
    if (pointsAtFish) return DivaZaveDirection.None;
    return neededTurnSine > 0 ? DivaZaveDirection.Left : DivaZaveDirection.Right;
  }

  /** Returns the angle by which the hook has to turn to point at a fish. It may include full turns. */
  private turnTowards(fish: DisplayObject): number {
    const { m_hook: hook } = this.scene;
    // Like the rotation of the hook, this angle is 0 straight down and positive to the left.
    const angleToFish = Math.atan2(hook.x - fish.x, fish.y - hook.y);
    return angleToFish - hook.rotation;
  }

  private findNearestReachableFish(): DisplayObject | null {
    const { m_hook: hook, m_fishComp } = this.scene;
    const minFishY = hook.y + MIN_FISH_DISTANCE_BELOW_HOOK_PX;
    const reachableFish = m_fishComp.children.filter(({ y }) => y > minFishY);
    return findNearest(reachableFish, ({ position }) => position, hook);
  }

  /** Call this before another sea is shown. */
  endSession(): void {
    this.scene.m_hook.removeScript(this.hook);
    this.scene.removeScript(this.dive);
    this.scene.removeScript(this.visitors);
    this.scene.m_fishComp.disposeChildren();
    this.arrow.dispose();
  }
}
