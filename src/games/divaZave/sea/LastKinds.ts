import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import { boxesOf } from '../knife/boxes.ts';
import type { GameScene, WayArrow } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveFishScript } from './DivaZaveFishScript.ts';
import type { HookScript } from './HookScript.ts';

/** The arrow goes around the hook's line, which ends above its picture, px. */
const AROUND = 150;

/** When only the last box of a sea's collection is still closed, its arrow leads the hook to the kinds that are missing. */
export class LastKinds extends StraightPointer<WayArrow> {
  private hasTold = false;

  constructor(
    private readonly scene: GameScene,
    private readonly mapId: number,
    private readonly hook: HookScript,
  ) {
    super(scene.m_hook, AROUND);
  }

  override update(): void {
    this.goal = this.hook.isRetract ? null : this.nearestMissing();
    super.update();
    if (this.hasTold || !this.owner.visible) return;
    this.hasTold = true;
    Tips.showTips('跟着箭头，去找图鉴里还缺的！');
  }

  private nearestMissing() {
    const boxes = boxesOf(this.mapId);
    if (boxes.at(-2) === 'closed' || boxes.at(-1) !== 'closed') return null;
    const { m_fishComp, m_hook } = this.scene;
    const missing = m_fishComp.children.filter((fish) => {
      const kind = fish.getScript(DivaZaveFishScript)?.record.Level;
      return kind !== undefined && !GameData.inst.hasFishCollection(this.mapId, kind);
    });
    return findNearest(missing, ({ position }) => position, m_hook)?.position ?? null;
  }
}
