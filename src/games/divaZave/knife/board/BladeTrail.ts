import type { PointData } from 'pixi.js';
import { Script } from '#engine';
import { Shape } from '#toolkit';

const LIFE_MS = 170;
const COLOR = 0xffffff;
const EDGE_COLOR = 0x9fe8ff;

interface Trace {
  readonly tip: PointData;
  readonly heel: PointData;
  age: number;
}

/** The light that a blade draws behind itself. */
export class BladeTrail extends Script {
  private readonly shape = new Shape();
  private traces: Trace[] = [];

  override awake(): void {
    this.owner.addChild(this.shape);
  }

  /** The blade is here now, from its tip to its heel. */
  follow(edge: readonly PointData[]): void {
    const [first] = edge;
    if (!first) return;
    const tip = edge.reduce((best, spot) => (spot.y < best.y ? spot : best), first);
    const heel = edge.reduce((best, spot) => (spot.y > best.y ? spot : best), first);
    this.traces.push({ tip, heel, age: 0 });
  }

  override update(ms: number): void {
    if (!this.traces.length) return;
    for (const trace of this.traces) trace.age += ms;
    this.traces = this.traces.filter(({ age }) => age < LIFE_MS);
    const { pen } = this.shape;
    pen.clear();
    for (const [i, to] of this.traces.entries()) {
      const from = this.traces[i - 1];
      if (!from) continue;
      const alpha = 0.55 * (1 - to.age / LIFE_MS);
      pen
        .poly([from.tip, to.tip, to.heel, from.heel].flatMap(({ x, y }) => [x, y]))
        .fill({ color: COLOR, alpha })
        .moveTo(from.tip.x, from.tip.y)
        .lineTo(to.tip.x, to.tip.y)
        .stroke({ width: 7, color: EDGE_COLOR, alpha: alpha * 1.5 });
    }
  }
}
