import type { DisplayObject } from '#engine';
import { Point, Script } from '#engine';

/** So long a piece flies as the stroke has thrown it, and then to its counter. */
const THROW_MS = 300;
const HOME_MS = 380;
/** It arrives so much smaller. */
const SMALL = 0.45;
/** Px per ms, and per ms². */
const UP = 0.62;
const ASIDE = 0.5;
const GRAVITY = 0.0022;
/** Degrees per ms. */
const SPIN = 0.9;

interface Flying {
  readonly object: DisplayObject;
  readonly size: number;
  /** Where it turned to the counter. */
  readonly turn: Point;
  vx: number;
  vy: number;
  spin: number;
  age: number;
}

/** What was cut off is thrown up by the stroke, then flies to where it is counted. */
export class FlyingPieces extends Script {
  private readonly flying: Flying[] = [];

  constructor(private readonly counter: DisplayObject) {
    super();
  }

  /** Takes a piece from where it sits. The faster the stroke, the farther it flies. */
  add(object: DisplayObject, speed: number): void {
    const place = object.parent?.convertPointTo(this.owner, object.position) ?? object.position;
    this.owner.addChild(object.moveTo(place.x, place.y));
    const force = 0.7 + Math.min(speed / 60, 1) * 0.6;
    this.flying.push({
      object,
      size: object.scaleX,
      turn: new Point(),
      vx: (Math.random() * 1.3 - 0.3) * ASIDE * force,
      vy: -(0.5 + Math.random() * 0.6) * UP * force,
      spin: (Math.random() * 2 - 1) * SPIN,
      age: 0,
    });
  }

  override update(ms: number): void {
    if (this.flying.length === 0) return;
    const { height } = this.counter;
    const home = this.counter.convertPointTo(this.owner, { x: 0, y: height / 2 });
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const piece = this.flying[i]!;
      piece.age += ms;
      piece.object.angle += piece.spin * ms;
      if (piece.age < THROW_MS) rise(piece, ms);
      else if (piece.age < THROW_MS + HOME_MS) goHome(piece, home);
      else {
        piece.object.dispose();
        this.flying.splice(i, 1);
      }
    }
  }
}

function rise(piece: Flying, ms: number): void {
  const { object, turn, vx } = piece;
  piece.vy += GRAVITY * ms;
  object.moveTo(object.x + vx * ms, object.y + piece.vy * ms);
  turn.copyFrom(object);
}

function goHome({ object, size, turn, age }: Flying, home: Point): void {
  const way = ((age - THROW_MS) / HOME_MS) ** 2;
  object.moveTo(turn.x + (home.x - turn.x) * way, turn.y + (home.y - turn.y) * way);
  object.scale.set(size * (1 + (SMALL - 1) * way));
}
