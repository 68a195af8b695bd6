import type { DisplayObject } from '#engine';
import { Point, Script } from '#engine';

/** Time for which a cut piece flies up. */
const THROW_DURATION_MS = 300;
/** After flying up, a piece needs this time to reach the counter. */
const COUNTER_FLIGHT_DURATION_MS = 380;
const FLIGHT_DURATION_MS = THROW_DURATION_MS + COUNTER_FLIGHT_DURATION_MS;
/** Scale of a piece when it reaches the counter. */
const PIECE_SCALE_AT_COUNTER = 0.45;
/** Faster strokes don't throw pieces farther. */
const MAX_STROKE_PX_PER_STEP = 60;
/** Force of a throw: `min` for the slowest strokes, `min + range` for the fastest. */
const THROW_FORCE = { min: 0.7, range: 0.6 } as const;
/** Speeds in px per ms, gravity in px per ms². */
const THROW_UPWARD_PX_PER_MS = 0.62;
const THROW_SIDEWAYS_PX_PER_MS = 0.5;
const GRAVITY = 0.0022;
/** Rotation speed, degrees per ms. */
const MAX_SPIN_DEGREES_PER_MS = 0.9;
/** The speeds are multiplied by random factors between `min` and `min + range`. Most pieces fly to the right. */
const RANDOM_SPEED_FACTORS = {
  sideways: { min: -0.3, range: 1.3 },
  upward: { min: 0.5, range: 0.6 },
  spin: { min: -1, range: 2 },
} as const;

interface FlyingPiece {
  readonly object: DisplayObject;
  readonly startScale: number;
  /** Position while the piece flies up. Afterwards, the flight to the counter starts there. */
  readonly latestThrowPosition: Point;
  /** Speed in px per ms. */
  velocityX: number;
  velocityY: number;
  /** Rotation speed in degrees per ms. */
  spinDegreesPerMs: number;
  ageMs: number;
}

/** Throws cut pieces up and lets them fly to the counter. */
export class FlyingPieces extends Script {
  private readonly flyingPieces: FlyingPiece[] = [];

  constructor(private readonly counter: DisplayObject) {
    super();
  }

  /** Throws a piece from its current position. Faster strokes throw it farther. `strokeSpeed` is in px per step. */
  throwPiece(object: DisplayObject, strokeSpeed: number): void {
    const { x, y } = object.parent?.convertPointTo(this.owner, object.position) ?? object.position;
    this.owner.addChild(object.moveTo(x, y));
    const force = THROW_FORCE.min + THROW_FORCE.range * Math.min(strokeSpeed / MAX_STROKE_PX_PER_STEP, 1);
    this.flyingPieces.push({
      object,
      startScale: object.scaleX,
      latestThrowPosition: new Point(x, y),
      velocityX: randomFactor(RANDOM_SPEED_FACTORS.sideways) * THROW_SIDEWAYS_PX_PER_MS * force,
      velocityY: -randomFactor(RANDOM_SPEED_FACTORS.upward) * THROW_UPWARD_PX_PER_MS * force,
      spinDegreesPerMs: randomFactor(RANDOM_SPEED_FACTORS.spin) * MAX_SPIN_DEGREES_PER_MS,
      ageMs: 0,
    });
  }

  /** Each piece flies up, then to the counter, where it disappears. */
  override update(ms: number): void {
    if (this.flyingPieces.length === 0) return;
    const { counter } = this;
    const counterPosition = counter.convertPointTo(this.owner, { x: 0, y: counter.height / 2 });
    // Backwards, because pieces that have arrived are removed.
    for (let i = this.flyingPieces.length - 1; i >= 0; i--) {
      const piece = this.flyingPieces[i]!;
      piece.ageMs += ms;
      piece.object.angle += piece.spinDegreesPerMs * ms;
      if (piece.ageMs < THROW_DURATION_MS) moveThrownPiece(piece, ms);
      else if (piece.ageMs < FLIGHT_DURATION_MS) moveTowardsCounter(piece, counterPosition);
      else {
        piece.object.dispose();
        this.flyingPieces.splice(i, 1);
      }
    }
  }
}

const randomFactor = ({ min, range }: { readonly min: number; readonly range: number }): number =>
  min + Math.random() * range;

function moveThrownPiece(piece: FlyingPiece, ms: number): void {
  const { object, latestThrowPosition, velocityX: vx } = piece;
  piece.velocityY += GRAVITY * ms;
  object.moveTo(object.x + vx * ms, object.y + piece.velocityY * ms);
  latestThrowPosition.copyFrom(object);
}

/** The piece gets faster and smaller on its way. */
function moveTowardsCounter(piece: FlyingPiece, counterPosition: Point): void {
  const { object, startScale, latestThrowPosition, ageMs } = piece;
  const progress = ((ageMs - THROW_DURATION_MS) / COUNTER_FLIGHT_DURATION_MS) ** 2;
  object.moveTo(
    latestThrowPosition.x + (counterPosition.x - latestThrowPosition.x) * progress,
    latestThrowPosition.y + (counterPosition.y - latestThrowPosition.y) * progress,
  );
  object.scale.set(startScale * (1 + (PIECE_SCALE_AT_COUNTER - 1) * progress));
}
