import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { Box, Updatable } from '#engine';
import { DisplayObject, ease, updateLoop } from '#engine';
import type { LetterSet } from '#toolkit';
import { LetterRow } from '#toolkit';

/** What the player deals, also with a lucky blow; what he loses; the life that somebody gets back. */
export type DamageKind = 'dealt' | 'critical' | 'lost' | 'healed';

const letters = '0123456789.-+kmbta';
const INKS: Readonly<Record<DamageKind, LetterSet>> = {
  dealt: { letters, size: 34, color: 0xffd84a, outlineColor: 0x7a2a12, outlineWidth: 4 },
  critical: { letters, size: 46, color: 0xff9a2e, outlineColor: 0x6a1410, outlineWidth: 5 },
  lost: { letters, size: 38, color: 0xe3202c, outlineColor: 0xffffff, outlineWidth: 4 },
  healed: { letters, size: 34, color: 0x7dff8a, outlineColor: 0x14532a, outlineWidth: 4 },
};

const LIFE_MS = 800;
/** All rise alike: what begins apart stays apart. */
const RISE_PX_PER_MS = 0.09;
const POP_MS = 130;
const POP_FROM = 0.5;
const FADE_MS = 250;
/** From so many numbers on one looks at the fight, not at each of them: further ones are smaller, and nobody struck has two. */
const CROWD = 5;
const CROWD_SIZE = 0.72;

/** Numbers side by side would read as one, those above each other do not. */
const GAP_PX = { x: 18, y: 1 };
/** Where there is no room over the head: columns beside it, each of them worth so much height. */
const COLUMNS = [0, 1, -1, 2, -2];
const COLUMN_WORTH_PX = 110;
const HIGHEST_PX = 240;

/**
 * Lets a number rise over the one whom it concerns, or from a place of `layer`: `showDamage(map, wolf, 12, 'dealt')`.
 * Numbers of one moment stand beside each other. They lie over all else in `layer` and go with it. None begins on `free`:
 * where beasts crowd around a hero, that is himself.
 */
export function showDamage(
  layer: DisplayObject,
  victim: DisplayObject | PointData,
  amount: number,
  kind: DamageKind,
  free: Box | null = null,
): void {
  const cloud = layer.children.findLast((child) => child instanceof DamageCloud) ?? new DamageCloud();
  if (layer.children.at(-1) !== cloud) layer.addChild(cloud);
  const sign = kind === 'healed' ? '+' : '-';
  const text = `${sign}${Utils.FormatCoin(Math.abs(amount))}`;
  cloud.show(text, INKS[kind], kind === 'lost' ? null : victim, headOf(victim, layer), free);
}

/** Above the middle of an object; a figure is as large as its body. */
function headOf(victim: DisplayObject | PointData, layer: DisplayObject): PointData {
  if (!(victim instanceof DisplayObject)) return victim;
  const { minX, maxX, minY } = victim.width
    ? { minX: 0, maxX: victim.width, minY: 0 }
    : victim.getLocalBounds();
  return victim.convertPointTo(layer, { x: (minX + maxX) / 2, y: minY });
}

/** All numbers of one layer. Those that have been seen to their end are written anew. */
class DamageCloud extends DisplayObject implements Updatable {
  private readonly spare: DamageNumber[] = [];
  declare children: DamageNumber[];

  constructor() {
    super();
    this.touchable = false;
    // Counts where a layer sorts its children.
    this.zIndex = Number.MAX_SAFE_INTEGER;
    updateLoop.add(this);
  }

  show(text: string, ink: LetterSet, struck: object | null, head: PointData, free: Box | null): void {
    const isCrowd = this.children.length >= CROWD;
    const older = isCrowd && struck && this.children.find((other) => other.struck === struck);
    if (older) this.putAway(older);
    const number = this.spare.pop() ?? new DamageNumber();
    number.struck = struck;
    number.begin(text, ink, isCrowd ? CROWD_SIZE : 1);
    const places = COLUMNS.map((column) => this.climb(number, head, column, free));
    const [nearest] = places.sort((a, b) => a.way - b.way);
    if (nearest && nearest.way < HIGHEST_PX) number.moveTo(nearest.x, nearest.y);
    else {
      // In a crowd the new one matters more than those that it would cover.
      number.moveTo(head.x, head.y - number.tall / 2);
      for (const other of this.children.filter((other) => other.meets(number))) this.putAway(other);
    }
    this.addChild(number);
  }

  /** Lifts a number in one column until it meets no other, nor what is to stay free. */
  private climb(
    number: DamageNumber,
    head: PointData,
    column: number,
    free: Box | null,
  ): PointData & { way: number } {
    const { wide, tall } = number;
    number.moveTo(head.x + column * (wide + GAP_PX.x), head.y - tall / 2);
    const wayTo = (y: number) => head.y - y + Math.abs(column) * COLUMN_WORTH_PX;
    while (wayTo(number.y) < HIGHEST_PX) {
      const other = this.children.find((other) => other.meets(number));
      const top = other ? other.y - other.tall / 2 : free && number.liesOn(free) ? free.y : null;
      if (top === null) break;
      number.y = top - tall / 2 - GAP_PX.y;
    }
    return { x: number.x, y: number.y, way: wayTo(number.y) };
  }

  advance(ms: number): void {
    for (const number of [...this.children]) if (!number.rise(ms)) this.putAway(number);
  }

  private putAway(number: DamageNumber): void {
    this.removeChild(number);
    this.spare.push(number);
  }

  protected override onDispose(): void {
    updateLoop.remove(this);
    for (const number of this.spare) number.dispose();
  }
}

class DamageNumber extends LetterRow {
  /** Whom the player has hit, or healed. */
  struck: object | null = null;
  private age = 0;
  private size = 1;

  begin(text: string, ink: LetterSet, size: number): void {
    this.age = 0;
    this.size = size;
    this.write(text, ink);
    this.setAnchor(0.5, 0.5);
    this.alpha = 1;
    this.scale.set(POP_FROM * size);
  }

  /** As it will be when it has popped up. */
  get wide(): number {
    return this.width * this.size;
  }

  get tall(): number {
    return this.height * this.size;
  }

  /** Whether it runs into another one. */
  meets(other: DamageNumber): boolean {
    return (
      Math.abs(this.x - other.x) < (this.wide + other.wide) / 2 + GAP_PX.x / 2 &&
      Math.abs(this.y - other.y) < (this.tall + other.tall) / 2
    );
  }

  liesOn({ x, y, width, height }: Box): boolean {
    const [dx, dy] = [Math.abs(this.x - x - width / 2), Math.abs(this.y - y - height / 2)];
    return dx < (this.wide + width) / 2 && dy < (this.tall + height) / 2;
  }

  /** False when it has been seen to its end. */
  rise(ms: number): boolean {
    this.age += ms;
    this.y -= ms * RISE_PX_PER_MS;
    const share = POP_FROM + (1 - POP_FROM) * ease.backOut(Math.min(1, this.age / POP_MS));
    this.scale.set(this.size * share);
    this.alpha = Math.min(1, (LIFE_MS - this.age) / FADE_MS);
    return this.age < LIFE_MS;
  }
}
