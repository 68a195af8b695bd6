/*
 * Keeps a short history of blade positions and redraws it as fading quads. Callers add positions
 * through `extendTo`, in the owner's coordinates; `update` ages them, drops the expired ones and
 * redraws the rest, oldest first.
 */
import type { PointData } from 'pixi.js';
import { Script } from '#engine';
import { Shape } from '#toolkit';

const TRAIL_DURATION_MS = 170;
const MAX_TRAIL_ALPHA = 0.55;
const TRAIL_COLOR = 0xffffff;
const BLADE_TIP_LINE_COLOR = 0x9fe8ff;

interface BladePosition {
  readonly tip: PointData;
  readonly heel: PointData;
  ageMs: number;
}

/** Draws the bright trail behind a moving blade. */
export class BladeTrail extends Script {
  private readonly shape = new Shape();
  private bladePositions: BladePosition[] = [];

  override awake(): void {
    this.owner.addChild(this.shape);
  }

  /** Extends the trail to the current position of the blade. */
  extendTo(bladePoints: readonly PointData[]): void {
    // Without blade points nothing is recorded, so the trail just fades out.
    const [first] = bladePoints;
    if (!first) return;
    const tip = bladePoints.reduce((highest, point) => (point.y < highest.y ? point : highest), first);
    const heel = bladePoints.reduce((lowest, point) => (point.y > lowest.y ? point : lowest), first);
    // The points are kept by reference, so callers must not change them afterwards.
    this.bladePositions.push({ tip, heel, ageMs: 0 });
  }

  override update(ms: number): void {
    if (this.bladePositions.length === 0) return;
    for (const position of this.bladePositions) position.ageMs += ms;
    this.bladePositions = this.bladePositions.filter(({ ageMs }) => ageMs < TRAIL_DURATION_MS);
    // This also runs when the last position has just expired, which clears the shape before the
    // early return takes over.
    this.drawTrail();
  }

  private drawTrail(): void {
    this.shape.pen.clear();
    for (const [i, position] of this.bladePositions.entries()) {
      const previousPosition = this.bladePositions[i - 1];
      // A single position has no predecessor and draws nothing.
      if (previousPosition) this.drawTrailPart(previousPosition, position);
    }
  }

  /** Fills the area between two positions of the blade, and draws a line along its tip. */
  private drawTrailPart(from: BladePosition, to: BladePosition): void {
    const alpha = MAX_TRAIL_ALPHA * (1 - to.ageMs / TRAIL_DURATION_MS);
    this.shape.pen
      .poly([from.tip, to.tip, to.heel, from.heel].flatMap(({ x, y }) => [x, y]))
      .fill({ color: TRAIL_COLOR, alpha })
      .moveTo(from.tip.x, from.tip.y)
      .lineTo(to.tip.x, to.tip.y)
      .stroke({ width: 7, color: BLADE_TIP_LINE_COLOR, alpha: alpha * 1.5 });
  }
}
