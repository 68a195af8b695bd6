import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import { radialGradient } from '../paint.ts';
import {
  disc,
  fineline,
  line,
  outlined,
  path,
  pointOnCircle,
  polygonPath,
  scaledPath,
  starPath,
  stroke,
} from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { centredArt } from './centredArt.ts';

// The origin of each effect is the point where it happens, for example where a hit lands.

/** The flash when a hit lands. */
export function hitStar(size = 120, color: Color = '#ffb52e'): Art {
  const r = size / 2 - 5;
  const edgeColor = darker(color, 0.3);
  const edge = path(spikyStarPath(r, r * 0.52), edgeColor, stroke(edgeColor, 5));
  const star = path(spikyStarPath(r * 0.94, r * 0.5), color);
  const brightStar = path(spikyStarPath(r * 0.7, r * 0.36), lighter(color, 0.6));
  const whiteStar = path(spikyStarPath(r * 0.44, r * 0.24), '#ffffff');
  return centredArt(size, edge + star + brightStar + whiteStar);
}

/** Returns the path of a star with eight points. Every other point is a little shorter. */
function spikyStarPath(outerRadius: number, innerRadius: number): string {
  // A long point, a gap, a short point and a gap, four times.
  const radii = [outerRadius, innerRadius, outerRadius * 0.78, innerRadius];
  const corners = Array.from({ length: 16 }, (_, i) => {
    const radius = radii[i % 4]!;
    const angle = (i * Math.PI) / 8 - Math.PI / 2;
    return pointOnCircle(radius, angle);
  });
  return `M${corners.join('L')}z`;
}

/** The trail of a blade or a kick, curved to the right. */
export function slashArc(size = 180, color: Color = '#58c8ff'): Art {
  const r = size / 2 - 2;
  const haze = path(crescentPath(r, { outerX: 0.9, innerX: 0.3, tipY: 1 }), faded(color, 0.35));
  const trail = path(crescentPath(r, { outerX: 0.82, innerX: 0.42, tipY: 0.94 }), color);
  const lightTrail = path(crescentPath(r, { outerX: 0.78, innerX: 0.56, tipY: 0.86 }), lighter(color, 0.55));
  const whiteTrail = path(crescentPath(r, { outerX: 0.74, innerX: 0.64, tipY: 0.78 }), '#ffffff');
  return centredArt(size, haze + trail + lightTrail + whiteTrail);
}

/** Two curves between an upper and a lower tip. At half height, they are at `innerX` and `outerX`. */
interface Crescent {
  readonly outerX: number;
  readonly innerX: number;
  readonly tipY: number;
}

/** Returns the path of a crescent whose measures are fractions of `r`. */
function crescentPath(r: number, { outerX, innerX, tipY }: Crescent): string {
  const [upperTip, lowerTip] = [`${-r * 0.5} ${-r * tipY}`, `${-r * 0.5} ${r * tipY}`];
  // The control point is twice as far from the tips as the curve itself.
  const controlPoint = (curveX: number) => `${r * (curveX * 2 + 0.5)} 0`;
  return `M${upperTip} Q${controlPoint(outerX)} ${lowerTip} Q${controlPoint(innerX)} ${upperTip}z`;
}

// The upper edges of the flames at a muzzle, as fractions of the picture's size. Their lower edges mirror them.
const OUTER_FLAME: readonly Point[] = [
  [0, -0.07],
  [0.3, -0.36],
  [0.36, -0.14],
  [0.96, 0],
];
const INNER_FLAME: readonly Point[] = [
  [0, -0.05],
  [0.27, -0.24],
  [0.32, -0.1],
  [0.8, 0],
];
const FLAME_CORE: readonly Point[] = [
  [0, -0.04],
  [0.5, 0],
];

/** The flash at the muzzle of a gun that points right. */
export function muzzleFlash(size = 90, color: Color = '#ffb52e'): Art {
  const flameColor = darker(color, 0.1);
  const flame = path(flamePath(OUTER_FLAME, size), flameColor, stroke(flameColor, 5));
  const lightFlame = path(flamePath(INNER_FLAME, size), lighter(color, 0.5));
  const whiteCore = path(flamePath(FLAME_CORE, size), '#ffffff', stroke('#ffffff', 5));
  return artAt(-size * 0.14, -size * 0.4, size * 1.14, size * 0.8, flame + lightFlame + whiteCore);
}

/** Returns the path of a flame. `upperEdge` ends at the tip, and the lower edge is its mirror image. */
function flamePath(upperEdge: readonly Point[], size: number): string {
  const upperPoints = upperEdge.map(([x, y]): Point => [size * x, size * y]);
  const lowerPoints = upperPoints.slice(0, -1).map(([x, y]): Point => [x, -y]);
  return polygonPath(...upperPoints, ...lowerPoints.reverse());
}

/** A sparkle with four points, for treasure, new items or trails. */
export function spark(size = 40, color: Color = '#fff1a8'): Art {
  const r = size / 2;
  const glow = disc(0, 0, r * 0.8, radialGradient(faded(color, 0.7), faded(color, 0)));
  const sparkle = path(sparklePath(r), color);
  const whiteCore = path(sparklePath(r * 0.55), '#ffffff');
  return centredArt(size, glow + sparkle + whiteCore);
}

/** Returns the path of a star with four points and curved sides. */
const sparklePath = (r: number): string =>
  scaledPath('M0 -1 Q0.12 -0.12 1 0 Q0.12 0.12 0 1 Q-0.12 0.12 -1 0 Q-0.12 -0.12 0 -1z', r);

/** A bullet that flies right, with its trail. */
export function bullet(length = 56, color: Color = '#ffd65c'): Art {
  const trail = path(`M${-length} 0 L-8 -7 A7.5 7.5 0 0 1 -8 7z`, faded(color, 0.6));
  const whiteTrail = path(`M${-length * 0.6} 0 L-6 -4.5 A5 5 0 0 1 -6 4.5z`, '#ffffff');
  const head = disc(0, 0, 7, color);
  const shine = disc(1, -1, 3.6, '#ffffff');
  return artAt(-length, -9, length + 10, 18, trail + whiteTrail + head + shine);
}

/** A ball of fire, ice, poison or magic, depending on its colour. */
export function energyBall(size = 64, color: Color = '#58b7ff'): Art {
  const r = size / 2;
  const glow = disc(0, 0, r, radialGradient(faded(color, 1), faded(color, 0.55), faded(color, 0)));
  const ball = disc(0, 0, r * 0.62, color);
  const light = disc(-r * 0.06, -r * 0.08, r * 0.44, lighter(color, 0.5));
  const whiteCore = disc(-r * 0.12, -r * 0.16, r * 0.24, '#ffffff');
  const swirls = drawSwirls(r, lighter(color, 0.6));
  return centredArt(size, glow + ball + light + whiteCore + swirls);
}

/** Draws two arcs around a ball of energy. */
function drawSwirls(r: number, color: Color): string {
  const arc = `A${r * 0.78} ${r * 0.78} 0 0 0`;
  const lowerLeftArc = `M${-r * 0.74} ${r * 0.2} ${arc} ${r * 0.3} ${r * 0.72}`;
  const upperRightArc = `M${r * 0.74} ${-r * 0.2} ${arc} ${-r * 0.3} ${-r * 0.72}`;
  return line(`${lowerLeftArc} ${upperRightArc}`, color, r * 0.09, 0.9);
}

/** An arrow that points down at the player's next target. */
export function arrowMarker(color: Color = '#ffc83d', size = 56): Art {
  const edge = path('M-11 -52 H11 V-30 H23 L0 -4 L-23 -30 H-11z', darker(color, 0.2), outlined);
  const face = path('M-9 -50 H9 V-28 H18 L0 -10 L-18 -28 H-9z', color);
  const shine = line('M-4 -45 V-31', '#ffffff', 5, 0.85);
  // The shapes above are drawn for a size of 56.
  const arrow = `<g transform="scale(${size / 56})">${edge + face + shine}</g>`;
  return artAt(-size / 2, -size - 2, size, size + 4, arrow);
}

/** A ring on the ground around a selected target. */
export function targetRing(color: Color = '#ff5a4d', size = 120): Art {
  const [rx, ry] = [size / 2 - 4, size * 0.17];
  const ring = `<ellipse rx="${rx}" ry="${ry}" fill="${faded(color, 0.2)}" stroke="${color}" stroke-width="5"/>`;
  const dashedRing = `<ellipse rx="${rx - 10}" ry="${ry - 5}" fill="none" stroke="#ffffff" stroke-opacity=".7" stroke-width="2.5" stroke-dasharray="16 10"/>`;
  return artAt(-size / 2, -size * 0.22, size, size * 0.44, ring + dashedRing);
}

/** Small crosses that rise from a character who is healed. */
export function healingCrosses(color: Color = '#6be36b'): Art {
  const edge = stroke(darker(color, 0.35), 3);
  const leftCross = path('M-27 -1 h10 v10 h10 v10 h-10 v10 h-10 v-10 h-10 v-10 h10z', color, edge);
  const rightCross = path('M13.5 -23.5 h13 v13 h13 v13 h-13 v13 h-13 v-13 h-13 v-13 h13z', color, edge);
  const upperCross = path('M-14 -38 h8 v8 h8 v8 h-8 v8 h-8 v-8 h-8 v-8 h8z', color, edge);
  return centredArt(100, leftCross + rightCross + upperCross);
}

/** Stars that circle above the head of a stunned character. */
export function dizzyStars(color: Color = '#ffd65c'): Art {
  const drawStar = (x: number, y: number, r: number) => path(starPath(x, y, r, 0.5), color, fineline);
  const orbit = `<ellipse rx="38" ry="12" fill="none" stroke="#ffffff" stroke-opacity=".75" stroke-width="4"/>`;
  const stars = drawStar(-36, -2, 10) + drawStar(4, 11, 12) + drawStar(34, -5, 10);
  return artAt(-50, -24, 100, 48, orbit + stars);
}
