import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy } from '../ui/GameDuVu.gen.ts';

/** From one to the next. Heads and weapons are wider than bodies, and each head is seen over those before it. */
const ROOM = { x: 88, y: 62 } as const;
/** The fighter is drawn over all others: nobody stands in an oval around his feet, least of all with his head beneath them. */
const HIS_ROOM = { x: 96, y: 126, lower: 16 } as const;
const BOSS_ROOM = { x: 108, y: 62 } as const;
/** So much of what is too close gives way in each step, and by so many pixels one goes back when there is room again. */
const GIVES_WAY = 0.5;
const BACK_PX = 1;
/** Farther away from where he stands nobody is seen. */
const FARTHEST_PX = 110;
/** Who stands within the staff's reach is seen there, too. */
const REACH_PX = 140;
/** Feet take so much of the ground. */
const FEET_PX = 30;
/** Nobody farther from the fighter has to be told apart, nor more than so many. */
const [NEAR_PX, MOST] = [700, 60] as const;

/**
 * All followers go for the fighter's very place, and would hide each other there: they are drawn around him and their boss,
 * each with room of his own. Blows reach them where they stand, not where they are seen.
 */
export class Crowd extends Script<DuVuPlayer> {
  constructor(
    private readonly foes: Component,
    private readonly walls: () => readonly Box[],
  ) {
    super();
  }

  override update(): void {
    const { owner: fighter, foes } = this;
    const seats = foes
      .childrenOf(DuVuEnemy)
      .map((foe) => ({ foe, px: Math.hypot(foe.x - fighter.x, foe.y - fighter.y) }))
      .filter(({ px }) => px < NEAR_PX)
      .sort((one, other) => one.px - other.px)
      .slice(0, MOST)
      .map(({ foe }, i) => new Seat(foe, i));
    const bosses = foes.childrenOf(DuVuBoss);
    seats.forEach((seat, i) => {
      for (let j = i + 1; j < seats.length; j++) seat.part(seats[j]!);
      for (const boss of bosses) seat.leave({ x: boss.drawnX, y: boss.y }, BOSS_ROOM);
      seat.leave({ x: fighter.x, y: fighter.y + HIS_ROOM.lower }, HIS_ROOM);
    });
    const walls = this.walls();
    for (const seat of seats) seat.take(fighter, walls);
  }
}

/** Where one of them is drawn. */
class Seat {
  x: number;
  y: number;

  constructor(
    private readonly foe: DuVuEnemy,
    private readonly index: number,
  ) {
    const { x, y, drawOffsetX, drawOffsetY } = foe;
    const share = 1 - Math.min(1, BACK_PX / (Math.hypot(drawOffsetX, drawOffsetY) || 1));
    this.x = x + drawOffsetX * share;
    this.y = y + drawOffsetY * share;
  }

  /** Both give way. */
  part(other: Seat): void {
    const { x, y } = this;
    if (Math.abs(other.x - x) >= ROOM.x || Math.abs(other.y - y) >= ROOM.y) return;
    this.leave(other, ROOM, GIVES_WAY / 2);
    other.leave({ x, y }, ROOM, GIVES_WAY / 2);
  }

  /** Out of an oval the shortest way; from its very middle each goes another one. */
  leave({ x, y }: Readonly<PointData>, room: Readonly<PointData>, share = GIVES_WAY): void {
    const [right, down] = [(this.x - x) / room.x, (this.y - y) / room.y];
    const far = Math.hypot(right, down);
    if (far >= 1) return;
    const angle = far > 0 ? Math.atan2(down, right) : this.index;
    this.x += Math.cos(angle) * room.x * (1 - far) * share;
    this.y += Math.sin(angle) * room.y * (1 - far) * share;
  }

  take(fighter: DisplayObject, walls: readonly Box[]): void {
    const { foe } = this;
    const distance = Math.hypot(foe.x - fighter.x, foe.y - fighter.y);
    this.stayNear(fighter, Math.max(distance, REACH_PX));
    for (const wall of walls) this.stepOff(wall);
    this.stayNear(foe, FARTHEST_PX);
    foe.drawOffsetX = this.x - foe.x;
    foe.drawOffsetY = this.y - foe.y;
  }

  private stayNear({ x, y }: Readonly<PointData>, px: number): void {
    const [aside, lower] = [this.x - x, this.y - y];
    const share = Math.min(1, px / (Math.hypot(aside, lower) || 1));
    this.x = x + aside * share;
    this.y = y + lower * share;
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
