import type { DisplayObject } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { DivaZaveDirection } from '../data/constants.ts';
import type { GameScene, GameWnd } from '../ui/GameDivaZave.gen.ts';
import { WayArrow } from '../ui/GameDivaZave.gen.ts';
import { Dive } from './Dive.ts';
import { fillSea } from './fillSea.ts';
import { HookScript } from './HookScript.ts';
import { LastKinds } from './LastKinds.ts';
import { Rocks } from './Rocks.ts';
import type { Turns } from './Visitors.ts';
import { Visitors } from './Visitors.ts';

/** Fish that are less far below the hook cannot be steered to any more, px. */
const TURNING_ROOM = 120;
/** Whoever aims less far beside a fish meets it: the sine of 10 degrees. */
const AIMED = 0.17;

/** The boat's stay in one sea. Its end ends whatever goes on there: a dive, a feeding, a guest on its way. */
export class Trip {
  readonly dive: Dive;
  readonly visitors: Visitors;
  readonly hook: HookScript;
  private readonly scene: GameScene;
  private readonly arrow: WayArrow;

  constructor(
    { m_game: scene, m_gameUI }: GameWnd,
    readonly mapId: number,
    turns: Turns,
  ) {
    this.scene = scene;
    const rocks = new Rocks(scene.m_map);
    scene.m_hook.position.copyFrom(scene.m_hookPoint);
    this.hook = scene.m_hook.addScript(new HookScript(mapId, rocks));
    fillSea(scene, mapId, this.hook, rocks);
    this.dive = scene.addScript(new Dive(mapId));
    this.visitors = scene.addScript(new Visitors(mapId, turns, m_gameUI.m_coin));
    this.arrow = scene.addChild(WayArrow.createInstance());
    this.arrow.addScript(new LastKinds(scene, mapId, this.hook));
  }

  /** Whom the camera follows. */
  get hero(): DisplayObject {
    return this.dive.isHookOut ? this.scene.m_hook : this.scene.m_player;
  }

  /** Where the hook has to turn to meet the next fish that it can reach. */
  get wayToFish(): DivaZaveDirection {
    const { m_hook, m_fishComp } = this.scene;
    const below = m_fishComp.children.filter(({ y }) => y > m_hook.y + TURNING_ROOM);
    const fish = findNearest(below, ({ position }) => position, m_hook);
    if (!fish) return DivaZaveDirection.None;
    const turn = Math.atan2(m_hook.x - fish.x, fish.y - m_hook.y) - m_hook.rotation;
    // The hook may have turned around more than once.
    const sideways = Math.sin(turn);
    if (Math.cos(turn) > 0 && Math.abs(sideways) < AIMED) return DivaZaveDirection.None;
    return sideways > 0 ? DivaZaveDirection.Left : DivaZaveDirection.Right;
  }

  end(): void {
    this.scene.m_hook.removeScript(this.hook);
    this.scene.removeScript(this.dive);
    this.scene.removeScript(this.visitors);
    this.scene.m_fishComp.disposeChildren();
    this.arrow.dispose();
  }
}
