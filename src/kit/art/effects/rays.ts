import type { Art } from '../Art.ts';
import type { Color } from '../color.ts';
import { faded } from '../color.ts';
import { radialGradient } from '../paint.ts';
import { disc, path, pointOnCircle, times } from '../shapes.ts';
import { centredArt } from './centredArt.ts';

/** Returns the path of beams from the origin outwards. The gaps between them are as wide as the beams. */
export function beamsPath(r: number, count: number): string {
  const fullCircle = 2 * Math.PI;
  const beamsAndGaps = 2 * count;
  const beamAngle = fullCircle / beamsAndGaps;
  return times(count, (i) => {
    const middleAngle = (i * fullCircle) / count;
    const start = pointOnCircle(r, middleAngle - beamAngle / 2);
    const end = pointOnCircle(r, middleAngle + beamAngle / 2);
    return `M0 0 L${start} L${end}z`;
  });
}

/** Rays that rotate behind a reward. */
export function rays(size: number, color: Color = '#fff1a8', count = 12): Art {
  const r = size / 2;
  const fadingColor = radialGradient(faded(color, 0.95), faded(color, 0.5), faded(color, 0));
  const beams = path(beamsPath(r, count), fadingColor);
  return centredArt(size, beams + glowDisc(r * 0.8, color));
}

/** A soft light around the origin, for treasures, lamps and magic. */
export function glow(size: number, color: Color = '#fff1a8'): Art {
  return centredArt(size, glowDisc(size / 2, color));
}

const glowDisc = (r: number, color: Color): string =>
  disc(0, 0, r, radialGradient(faded(color, 0.9), faded(color, 0.42), faded(color, 0.12), faded(color, 0)));
