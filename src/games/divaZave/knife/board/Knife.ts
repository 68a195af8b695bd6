import type { DisplayObject, Point } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { DivaZaveKnifeRecord } from '../../data/DivaZaveKnifeLevels.ts';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';

const LAST_LEVEL = DivaZaveKnifeLevels.length - 1;

/** The knife in the player's hand: its first child is its picture, the others stand along its blade. */
export class Knife {
  readonly record: DivaZaveKnifeRecord;
  private readonly view: DisplayObject | null;

  constructor(layer: DisplayObject, level: number) {
    this.record = DivaZaveKnifeLevels[level]!;
    this.view = UIHelper.getComp('GameDivaZave', this.record.res);
    if (!this.view) return;
    this.view.touchable = false;
    // Above the fish, whenever that comes.
    layer.sortableChildren = true;
    this.view.zIndex = 10;
    layer.addChild(this.view.moveTo(layer.width / 2, layer.height / 2));
  }

  moveTo(x: number, y: number): void {
    this.view?.moveTo(x, y);
  }

  /** Where the blade is drawn now, in another object. */
  bladePointsIn(other: DisplayObject): Point[] {
    return (this.view?.children.slice(1) ?? []).map((bladePoint) =>
      bladePoint.convertPointTo(other, { x: 0, y: 0 }),
    );
  }

  dispose(): void {
    this.view?.dispose();
  }
}

/** The first knife that takes such pieces off in one stroke; the last one when none does, or when all do. */
export function getUpLevel(scaleHp: number): number {
  const level = DivaZaveKnifeLevels.findIndex(({ Atk }) => Atk >= scaleHp);
  return level > 0 ? level : LAST_LEVEL;
}
