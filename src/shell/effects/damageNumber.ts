import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { Box, Updatable } from '#engine';
import { DisplayObject, ease, updateLoop } from '#engine';
import type { LetterSet } from '#toolkit';
import { LetterRow } from '#toolkit';

/** Damage that the player deals (normal or critical), damage that the player takes, and recovered health. */
export type DamageKind = 'dealt' | 'critical' | 'lost' | 'healed';

const LETTERS = '0123456789.-+kmbta万亿';
const LETTER_STYLES: Readonly<Record<DamageKind, LetterSet>> = {
  dealt: { letters: LETTERS, size: 34, color: 0xffd84a, outlineColor: 0x7a2a12, outlineWidth: 4 },
  critical: { letters: LETTERS, size: 46, color: 0xff9a2e, outlineColor: 0x6a1410, outlineWidth: 5 },
  lost: { letters: LETTERS, size: 38, color: 0xe3202c, outlineColor: 0xffffff, outlineWidth: 4 },
  healed: { letters: LETTERS, size: 34, color: 0x7dff8a, outlineColor: 0x14532a, outlineWidth: 4 },
};

const LIFETIME_MS = 800;
/** The same for all numbers, so that they don't run into each other. */
const RISE_PX_PER_MS = 0.09;
const POP_DURATION_MS = 130;
const POP_START_SCALE = 0.5;
const FADE_MS = 250;
/** If there are already this many numbers, new ones are smaller, and each target has only one. */
const MIN_CROWD_SIZE = 5;
const CROWD_SCALE = 0.72;

/** Numbers side by side need a wider gap, or they would read as one number. */
const GAP_PX = { x: 18, y: 1 };
/**
 * If there is no space above the target, a number moves to a column next to it. It takes the nearest free place: moving
 * one column to the side counts as much as moving up by `COLUMN_PENALTY_PX`.
 */
const COLUMN_ORDER = [0, 1, -1, 2, -2];
const COLUMN_PENALTY_PX = 110;
/** If no free place is closer than this, the number replaces those that it would cover. */
const MAX_DISTANCE_TO_FREE_PLACE_PX = 240;

/**
 * Shows a number that rises above a target, or from a position in `layer`: `showDamage(map, wolf, 12, 'dealt')`.
 * Numbers don't overlap, and they are drawn in front of everything else in `layer`. No number starts inside
 * `keepClear`: pass the hero's area if enemies crowd around the hero. `format` can only use the characters in `LETTERS`.
 */
export function showDamage(
  layer: DisplayObject,
  victim: DisplayObject | PointData,
  amount: number,
  kind: DamageKind,
  keepClear: Box | null = null,
  format: (amount: number) => string = Utils.FormatCoin,
): void {
  const sign = kind === 'healed' ? '+' : '-';
  const text = `${sign}${format(Math.abs(amount))}`;
  // When there are many numbers, a new one replaces the previous one of its target. Numbers for lost health have no
  // target, so they don't replace each other.
  const target = kind === 'lost' ? null : victim;
  const group = frontGroupOf(layer);
  const number = group.createNumber(target);
  number.begin(text, LETTER_STYLES[kind]);
  group.addAtFreePlace(number, topOf(victim, layer), keepClear);
}

/** Returns the group of damage numbers in a layer, and moves the group in front of everything else there. */
function frontGroupOf(layer: DisplayObject): DamageNumberGroup {
  const existingGroup = layer.children.findLast((child) => child instanceof DamageNumberGroup);
  const group = existingGroup ?? new DamageNumberGroup();
  if (layer.children.at(-1) !== group) layer.addChild(group);
  return group;
}

/**
 * Returns the middle of an object's upper edge, in the coordinates of `layer`. Figures have no width, so their drawn
 * size is used.
 */
function topOf(victim: DisplayObject | PointData, layer: DisplayObject): PointData {
  if (!(victim instanceof DisplayObject)) return victim;
  const { minX, maxX, minY } = victim.width
    ? { minX: 0, maxX: victim.width, minY: 0 }
    : victim.getLocalBounds();
  return victim.convertPointTo(layer, { x: (minX + maxX) / 2, y: minY });
}

/** All damage numbers of one layer. Numbers that have faded out are reused. */
class DamageNumberGroup extends DisplayObject implements Updatable {
  private readonly recycledNumbers: DamageNumber[] = [];
  declare children: DamageNumber[];

  constructor() {
    super();
    this.touchable = false;
    // Only matters in layers that sort their children.
    this.zIndex = Number.MAX_SAFE_INTEGER;
    updateLoop.add(this);
  }

  /** Creates a number without text. In a crowd, it is smaller and replaces the last number of the same target. */
  createNumber(target: object | null): DamageNumber {
    const isCrowd = this.children.length >= MIN_CROWD_SIZE;
    if (isCrowd && target) this.removeNumberOf(target);
    const number = this.recycledNumbers.pop() ?? new DamageNumber();
    number.target = target;
    number.finalScale = isCrowd ? CROWD_SCALE : 1;
    return number;
  }

  private removeNumberOf(target: object): void {
    const number = this.children.find((other) => other.target === target);
    if (number) this.removeNumber(number);
  }

  /** Shows a number that rises from `start`, or from the nearest free place. */
  addAtFreePlace(number: DamageNumber, start: PointData, keepClear: Box | null): void {
    const positions = COLUMN_ORDER.map((column) => this.findPosition(number, start, column, keepClear));
    const [nearest] = positions.sort((a, b) => a.distance - b.distance);
    if (nearest && nearest.distance < MAX_DISTANCE_TO_FREE_PLACE_PX) number.moveTo(nearest.x, nearest.y);
    else this.replaceNumbersAt(start, number);
    this.addChild(number);
  }

  /** In a crowd, a new number is more important than those that it would cover. */
  private replaceNumbersAt(start: PointData, number: DamageNumber): void {
    number.moveTo(start.x, start.y - number.finalHeight / 2);
    const covered = this.children.filter((other) => other.overlapsNumber(number));
    for (const other of covered) this.removeNumber(other);
  }

  /**
   * Returns the lowest position in a column where a number overlaps neither another number nor `keepClear`, and its
   * distance from `start`. Each column to the side adds `COLUMN_PENALTY_PX`, so that numbers prefer to stay above their
   * target.
   */
  private findPosition(
    number: DamageNumber,
    start: PointData,
    column: number,
    keepClear: Box | null,
  ): PointData & { distance: number } {
    const { finalWidth, finalHeight } = number;
    const columnDistance = Math.abs(column) * COLUMN_PENALTY_PX;
    const x = start.x + column * (finalWidth + GAP_PX.x);
    let y = start.y - finalHeight / 2;
    while (start.y - y + columnDistance < MAX_DISTANCE_TO_FREE_PLACE_PX) {
      // Tries the position out.
      number.moveTo(x, y);
      const obstacleTop = this.obstacleTopAt(number, keepClear);
      if (obstacleTop === null) break;
      y = obstacleTop - finalHeight / 2 - GAP_PX.y;
    }
    return { x, y, distance: start.y - y + columnDistance };
  }

  /** Returns the upper edge of what the number overlaps, or null. */
  private obstacleTopAt(number: DamageNumber, keepClear: Box | null): number | null {
    const other = this.children.find((other) => other.overlapsNumber(number));
    if (other) return other.y - other.finalHeight / 2;
    return keepClear && number.overlapsBox(keepClear) ? keepClear.y : null;
  }

  advance(ms: number): void {
    for (const number of [...this.children]) if (!number.animate(ms)) this.removeNumber(number);
  }

  private removeNumber(number: DamageNumber): void {
    this.removeChild(number);
    this.recycledNumbers.push(number);
  }

  protected override onDispose(): void {
    updateLoop.remove(this);
    for (const number of this.recycledNumbers) number.dispose();
  }
}

class DamageNumber extends LetterRow {
  /** The object that the player has hit, or that was healed. */
  target: object | null = null;
  /** Scale at the end of the pop-up effect. */
  finalScale = 1;
  private ageMs = 0;

  /** Shows a new text at the beginning of the pop-up effect. The number may have been used before. */
  begin(text: string, style: LetterSet): void {
    this.ageMs = 0;
    this.write(text, style);
    this.setAnchor(0.5, 0.5);
    this.alpha = 1;
    this.scale.set(POP_START_SCALE * this.finalScale);
  }

  /** Width at the end of the pop-up effect. */
  get finalWidth(): number {
    return this.width * this.finalScale;
  }

  get finalHeight(): number {
    return this.height * this.finalScale;
  }

  /** Half the gap is enough, so that a slightly wider number still fits into the next column. */
  overlapsNumber(other: DamageNumber): boolean {
    return (
      Math.abs(this.x - other.x) < (this.finalWidth + other.finalWidth) / 2 + GAP_PX.x / 2 &&
      Math.abs(this.y - other.y) < (this.finalHeight + other.finalHeight) / 2
    );
  }

  overlapsBox({ x, y, width, height }: Box): boolean {
    const dx = Math.abs(this.x - x - width / 2);
    const dy = Math.abs(this.y - y - height / 2);
    return dx < (this.finalWidth + width) / 2 && dy < (this.finalHeight + height) / 2;
  }

  /** Returns false when the number has faded out. */
  animate(ms: number): boolean {
    this.ageMs += ms;
    this.y -= ms * RISE_PX_PER_MS;
    // The number grows from `POP_START_SCALE` to its full size.
    const growth = ease.backOut(Math.min(1, this.ageMs / POP_DURATION_MS));
    const popScale = POP_START_SCALE + (1 - POP_START_SCALE) * growth;
    this.scale.set(this.finalScale * popScale);
    this.alpha = Math.min(1, (LIFETIME_MS - this.ageMs) / FADE_MS);
    return this.ageMs < LIFETIME_MS;
  }
}
