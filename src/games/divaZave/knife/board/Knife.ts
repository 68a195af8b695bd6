import type { DisplayObject, Point } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { DivaZaveKnifeRecord } from '../../data/DivaZaveKnifeLevels.ts';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';

const LAST_KNIFE_LEVEL = DivaZaveKnifeLevels.length - 1;

/**
 * The knife in the player's hand. The first child of its component is the picture, the others
 * are points along the blade.
 */
export class Knife {
  readonly record: DivaZaveKnifeRecord;
  private readonly view: DisplayObject | null;

  constructor(layer: DisplayObject, level: number) {
    this.record = DivaZaveKnifeLevels[level]!;
    this.view = UIHelper.getComp('GameDivaZave', this.record.res);
    if (!this.view) return;
    this.view.touchable = false;
    // Keeps the knife above fish that are added later.
    layer.sortableChildren = true;
    this.view.zIndex = 10;
    layer.addChild(this.view.moveTo(layer.width / 2, layer.height / 2));
  }

  moveTo(x: number, y: number): void {
    this.view?.moveTo(x, y);
  }

  /** Returns the current points of the blade in the coordinates of another object. */
  bladePointsIn(other: DisplayObject): Point[] {
    return (this.view?.children.slice(1) ?? []).map((bladePoint) =>
      bladePoint.convertPointTo(other, { x: 0, y: 0 }),
    );
  }

  dispose(): void {
    this.view?.dispose();
  }
}

/**
 * Returns the first knife level that cuts pieces with `scaleHp` in one stroke, or the last level if no knife can do it.
 * This is called only if the player's knife is too weak, so the first level is never the answer.
 */
export function getUpLevel(scaleHp: number): number {
  const level = DivaZaveKnifeLevels.findIndex(({ Atk }) => Atk >= scaleHp);
  return level > 0 ? level : LAST_KNIFE_LEVEL;
}
