import type { DisplayObject } from '#engine';
import { Script } from '#engine';

const LIFE_MS = 620;
const FADE_MS = 240;
/** Px per ms, and per ms². */
const UP = 0.62;
const ASIDE = 0.5;
const GRAVITY = 0.0022;
/** Degrees per ms. */
const SPIN = 0.9;

interface Flying {
  readonly object: DisplayObject;
  vx: number;
  vy: number;
  spin: number;
  age: number;
}

/** What was cut off flies away and is gone. */
export class FlyingPieces extends Script {
  private readonly flying: Flying[] = [];

  /** Takes a piece from where it sits. The faster the stroke, the farther it flies. */
  add(object: DisplayObject, speed: number): void {
    const place = object.parent?.convertTo(this.owner, object.position) ?? object.position;
    this.owner.addChild(object.moveTo(place.x, place.y));
    const force = 0.7 + Math.min(speed / 60, 1) * 0.6;
    this.flying.push({
      object,
      vx: (Math.random() * 1.3 - 0.3) * ASIDE * force,
      vy: -(0.5 + Math.random() * 0.6) * UP * force,
      spin: (Math.random() * 2 - 1) * SPIN,
      age: 0,
    });
  }

  override update(ms: number): void {
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const piece = this.flying[i]!;
      const { object } = piece;
      piece.age += ms;
      if (piece.age >= LIFE_MS) {
        object.dispose();
        this.flying.splice(i, 1);
        continue;
      }
      piece.vy += GRAVITY * ms;
      object.moveTo(object.x + piece.vx * ms, object.y + piece.vy * ms);
      object.angle += piece.spin * ms;
      object.alpha = Math.min(1, (LIFE_MS - piece.age) / FADE_MS);
    }
  }
}
