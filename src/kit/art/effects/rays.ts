import type { Art } from '../Art.ts';
import type { Color } from '../color.ts';
import { faded } from '../color.ts';
import { radialGradient } from '../paint.ts';
import type { Fill } from '../shapes.ts';
import { disc, path, times } from '../shapes.ts';
import { centredArt } from './centredArt.ts';

/** Draws beams from the origin outwards. The gaps between them are as wide as the beams. */
export function beamsAround(r: number, count: number, fill: Fill, attributes = ''): string {
  const halfBeamAngle = Math.PI / count / 2;
  const pointAt = (angle: number) =>
    `${(Math.cos(angle) * r).toFixed(1)} ${(Math.sin(angle) * r).toFixed(1)}`;
  const beamPath = (i: number) => {
    const middleAngle = (i * 2 * Math.PI) / count;
    return `M0 0 L${pointAt(middleAngle - halfBeamAngle)} L${pointAt(middleAngle + halfBeamAngle)}z`;
  };
  return path(times(count, beamPath), fill, attributes);
}

/** Rays that rotate behind a reward. */
export function rays(size: number, color: Color = '#fff1a8', count = 12): Art {
  const r = size / 2;
  const fadingColor = radialGradient(faded(color, 0.95), faded(color, 0.5), faded(color, 0));
  const beams = beamsAround(r, count, fadingColor);
  return centredArt(size, beams + glowDisc(r * 0.8, color));
}

/** A soft light around the origin, for treasures, lamps and magic. */
export function glow(size: number, color: Color = '#fff1a8'): Art {
  return centredArt(size, glowDisc(size / 2, color));
}

const glowDisc = (r: number, color: Color): string =>
  disc(0, 0, r, radialGradient(faded(color, 0.9), faded(color, 0.42), faded(color, 0.12), faded(color, 0)));
