import type { Box, DisplayObject } from '#engine';
import { Script, within } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { DuVuBoss, DuVuEnemy } from '../ui/GameDuVu.gen.ts';

/** From one to the next. Heads and weapons are wider than bodies, and each head is seen over those before it. */
const ROOM = { share: 1.1, y: 62 } as const;
/** The fighter is drawn over all others: nobody stands in an oval around his feet, as large as foes are. */
const HIS_ROOM = { aside: 20, across: 0.95, down: 1.4 } as const;
/** So much of what is too close gives way in each step, and by so many pixels one goes back when there is room again. */
const GIVES_WAY = 0.5;
const BACK_PX = 1;
/** Farther away from where he stands nobody is seen. */
const FARTHEST_PX = 260;
/** Feet take so much of the ground. */
const FEET_PX = 30;
/** Nobody farther from the fighter has to be told apart. */
const NEAR_PX = 700;

type Foe = DuVuEnemy | DuVuBoss;

/**
 * All foes go for the fighter's very place, and would hide each other there: they are drawn around him, each with room of
 * his own. Blows reach them where they stand, not where they are seen.
 */
export class Crowd extends Script<Component> {
  constructor(
    private readonly fighter: DisplayObject,
    private readonly walls: () => readonly Box[],
  ) {
    super();
  }

  override update(): void {
    const { fighter, owner } = this;
    const isNear = ({ x, y }: Foe) => Math.hypot(x - fighter.x, y - fighter.y) < NEAR_PX;
    const foes = [...owner.childrenOf(DuVuEnemy), ...owner.childrenOf(DuVuBoss)].filter(isNear);
    const seats = foes.map((foe, i) => new Seat(foe, i));
    seats.forEach((seat, i) => {
      for (let j = i + 1; j < seats.length; j++) seat.part(seats[j]!);
      seat.standOff(fighter);
    });
    const walls = this.walls();
    for (const seat of seats) seat.take(walls);
  }
}

/** Where one of them is drawn. */
class Seat {
  private x: number;
  private y: number;

  constructor(
    private readonly foe: Foe,
    private readonly index: number,
  ) {
    const { x, y, aside, lower } = foe;
    const share = 1 - Math.min(1, BACK_PX / (Math.hypot(aside, lower) || 1));
    this.x = x + aside * share;
    this.y = y + lower * share;
  }

  standOff({ x, y }: DisplayObject): void {
    const { width, height } = this.foe;
    const room = { x: HIS_ROOM.aside + width * HIS_ROOM.across, y: height * HIS_ROOM.down };
    this.leave(x, y, room, GIVES_WAY);
  }

  /** Both give way. */
  part(other: Seat): void {
    const { x, y } = this;
    const room = { x: ((this.foe.width + other.foe.width) / 2) * ROOM.share, y: ROOM.y };
    if (Math.abs(other.x - x) >= room.x || Math.abs(other.y - y) >= room.y) return;
    this.leave(other.x, other.y, room, GIVES_WAY / 2);
    other.leave(x, y, room, GIVES_WAY / 2);
  }

  /** Out of an oval the shortest way; from its very middle each goes another one. */
  private leave(x: number, y: number, room: { readonly x: number; readonly y: number }, share: number): void {
    const [right, down] = [(this.x - x) / room.x, (this.y - y) / room.y];
    const far = Math.hypot(right, down);
    if (far >= 1) return;
    const angle = far > 0 ? Math.atan2(down, right) : this.index;
    this.x += Math.cos(angle) * room.x * (1 - far) * share;
    this.y += Math.sin(angle) * room.y * (1 - far) * share;
  }

  take(walls: readonly Box[]): void {
    const { foe } = this;
    for (const wall of walls) this.stepOff(wall);
    foe.aside = within(this.x - foe.x, -FARTHEST_PX, FARTHEST_PX);
    foe.lower = within(this.y - foe.y, -FARTHEST_PX, FARTHEST_PX);
  }

  private stepOff(wall: Box): void {
    const { width } = this.foe;
    const feet = { x: this.x - width / 2, y: this.y - FEET_PX, width, height: FEET_PX };
    if (!overlap(wall, feet)) return;
    const ways = [
      { x: wall.x - feet.x - width, y: 0 },
      { x: wall.x + wall.width - feet.x, y: 0 },
      { x: 0, y: wall.y - this.y },
      { x: 0, y: wall.y + wall.height - feet.y },
    ];
    const [way] = ways.sort((a, b) => Math.abs(a.x + a.y) - Math.abs(b.x + b.y));
    this.x += way!.x;
    this.y += way!.y;
  }
}
