import { PointInPoly } from '#core/utils/geometry';

export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** How many corners stand for one curve. */
const CORNERS = 6;

/** The area within a way of absolute `M`, `L` and `Q`. */
export class Area {
  readonly corners: readonly Spot[];
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;

  constructor(way: string) {
    const corners: Spot[] = [];
    for (const [, command, numbers] of way.matchAll(/([MLQ])([^MLQZz]*)/g)) {
      const values = numbers!.match(/-?[\d.]+/g)!.map(Number);
      const stops = command === 'Q' ? 4 : 2;
      for (let i = 0; i < values.length; i += stops) {
        const [x, y, toX, toY] = values.slice(i, i + stops);
        if (toX === undefined || toY === undefined) corners.push({ x: x!, y: y! });
        else corners.push(...curve(corners.at(-1)!, { x: x!, y: y! }, { x: toX, y: toY }));
      }
    }
    this.corners = corners;
    const [across, down] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
    this.left = Math.min(...across);
    this.top = Math.min(...down);
    this.width = Math.max(...across) - this.left;
    this.height = Math.max(...down) - this.top;
  }

  /** The way around the part of it between two places along its length. */
  between(from: number, to: number): string {
    const left = cut(this.corners, ({ x }) => x - from);
    return wayThrough(cut(left, ({ x }) => to - x));
  }

  /** The way around all of it that lies lower than a place. */
  below(y: number): string {
    return wayThrough(cut(this.corners, (spot) => spot.y - y));
  }

  /** Whether a spot lies within, so far from the edge. */
  holds(spot: Spot, room = 0): boolean {
    return PointInPoly(spot, this.corners) && (room === 0 || this.distanceToEdge(spot) >= room);
  }

  /** How thick it is at one place along its length. */
  heightAt(x: number): number {
    const steps = 40;
    const step = this.height / steps;
    const within = Array.from({ length: steps }, (_, i) => ({ x, y: this.top + (i + 0.5) * step }));
    return within.filter((spot) => this.holds(spot)).length * step;
  }

  private distanceToEdge({ x, y }: Spot): number {
    return Math.min(
      ...this.corners.map((from, i) => {
        const to = this.corners[(i + 1) % this.corners.length]!;
        const [dx, dy] = [to.x - from.x, to.y - from.y];
        const along = ((x - from.x) * dx + (y - from.y) * dy) / (dx * dx + dy * dy || 1);
        const t = Math.min(1, Math.max(0, along));
        return Math.hypot(x - from.x - dx * t, y - from.y - dy * t);
      }),
    );
  }
}

const tenths = (value: number): number => Math.round(value * 10) / 10;
const wayThrough = (corners: readonly Spot[]): string =>
  `M${corners.map(({ x, y }) => `${tenths(x)} ${tenths(y)}`).join(' L')} Z`;

/** What lies on the good side of a straight line, where the measure is above 0. */
function cut(corners: readonly Spot[], measure: (spot: Spot) => number): Spot[] {
  return corners.flatMap((to, i) => {
    const from = corners.at(i - 1)!;
    const [before, now] = [measure(from), measure(to)];
    const kept = now >= 0 ? [to] : [];
    if (before < 0 === now < 0) return kept;
    const t = before / (before - now);
    return [{ x: from.x + (to.x - from.x) * t, y: from.y + (to.y - from.y) * t }, ...kept];
  });
}

function curve(from: Spot, bend: Spot, to: Spot): Spot[] {
  return Array.from({ length: CORNERS }, (_, i) => {
    const t = (i + 1) / CORNERS;
    const at = (key: 'x' | 'y') => from[key] * (1 - t) ** 2 + 2 * bend[key] * t * (1 - t) + to[key] * t * t;
    return { x: at('x'), y: at('y') };
  });
}
