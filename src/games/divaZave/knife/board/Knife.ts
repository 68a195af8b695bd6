import type { DisplayObject, Point } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { DivaZaveKnifeRecord } from '../../data/DivaZaveKnifeLevels.ts';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';

const LAST_LEVEL = DivaZaveKnifeLevels.length - 1;

/** The knife in the player's hand: its first child is its picture, the others stand along its blade. */
export class Knife {
  readonly record: DivaZaveKnifeRecord;
  private readonly comp: DisplayObject | null;

  constructor(layer: DisplayObject, level: number) {
    this.record = DivaZaveKnifeLevels[level]!;
    this.comp = UIHelper.getComp('GameDivaZave', this.record.res);
    if (!this.comp) return;
    this.comp.touchable = false;
    // Above the fish, whenever that comes.
    layer.sortableChildren = true;
    this.comp.zIndex = 10;
    layer.addChild(this.comp.moveTo(layer.width / 2, layer.height / 2));
  }

  moveTo(x: number, y: number): void {
    this.comp?.moveTo(x, y);
  }

  /** Where the blade is drawn now, in another object. */
  edgeIn(other: DisplayObject): Point[] {
    return (this.comp?.children.slice(1) ?? []).map((mark) => mark.convertPointTo(other, { x: 0, y: 0 }));
  }

  dispose(): void {
    this.comp?.dispose();
  }
}

/** The first knife that takes such pieces off in one stroke; the last one when none does, or when all do. */
export function getUpLevel(scaleHp: number): number {
  const level = DivaZaveKnifeLevels.findIndex(({ Atk }) => Atk >= scaleHp);
  return level > 0 ? level : LAST_LEVEL;
}
