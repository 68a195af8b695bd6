import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { lerp } from '../lerp.ts';
import type { Circle } from '../mergedCircles.ts';
import { mergedCircles } from '../mergedCircles.ts';
import { roundToTenth } from '../roundToTenth.ts';
import { disc, oval, path, stroke, times, withOpacity } from '../shapes.ts';
import { centredArt } from './centredArt.ts';

// Frames of animations, for the `clips` of a package. All frames of one animation have the same size.

/** Draws the frames of an animation. `progress` goes from 0 to just below 1. */
const drawFrames = (count: number, size: number, draw: (progress: number) => string): Art[] =>
  Array.from({ length: count }, (_, i) => centredArt(size, draw(i / count)));

/** Turns steady progress from 0 to 1 into a movement that starts fast and slows down. */
const slowingDown = (progress: number, strength: number): number => 1 - (1 - progress) ** strength;

interface CircleScatter {
  readonly seed: number;
  readonly count: number;
  readonly maxDistance: number;
  readonly circleRadius: number;
}

/** Returns circles in all directions around the origin, each with a slightly different size and distance. */
function scatteredCircles({ seed, count, maxDistance, circleRadius }: CircleScatter): Circle[] {
  const chance = new Chance(seed);
  return Array.from({ length: count }, (_, i) => {
    const angle = ((i + chance.between(-0.3, 0.3)) / count) * Math.PI * 2;
    const distance = maxDistance * chance.between(0.7, 1);
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance];
    const r = circleRadius * chance.between(0.7, 1.1);
    return [roundToTenth(x), roundToTenth(y), roundToTenth(r)];
  });
}

/** A flash, then fire, then smoke. */
export function explosionFrames(size = 220, color: Color = '#ff8a2b'): Art[] {
  const halfSize = size / 2;
  return drawFrames(9, size, (progress) => {
    const shockWave = drawShockWave(halfSize, progress, lighter(color, 0.6));
    /** Distance that the fire has reached so far. */
    const spread = halfSize * 0.62 * slowingDown(progress, 2.4);
    const cloud = drawExplosionCloud(halfSize, progress, spread, color);
    const flames = drawYellowFlames(halfSize, progress, spread);
    const flash = drawFlash(halfSize, progress);
    return shockWave + cloud + flames + flash;
  });
}

/** Draws a ring that grows, becomes thinner and fades. It starts shortly after the flash. */
function drawShockWave(halfSize: number, progress: number, color: Color): string {
  if (progress <= 0.1) return '';
  const r = roundToTenth(halfSize * lerp(0.4, 0.96, progress));
  const thickness = roundToTenth(14 * (1 - progress));
  const opacity = 0.8 * (1 - progress);
  return disc(0, 0, r, 'none', stroke(color, thickness, opacity));
}

/** Draws a cloud of fire that turns into smoke halfway through. */
function drawExplosionCloud(halfSize: number, progress: number, spread: number, fireColor: Color): string {
  const puffs = explosionPuffs(halfSize, progress, spread);
  const color = explosionColor(progress, fireColor);
  const isBurning = progress < 0.5;
  if (isBurning) return withOpacity(1, mergedCircles(puffs, color, { outlineWidth: 4 }));
  const smokeOpacity = roundToTenth((1 - progress) * 1.7);
  return withOpacity(smokeOpacity, mergedCircles(puffs, color, { outlineWidth: 0 }));
}

/** Returns puffs that fly apart around a core. All of them shrink. */
function explosionPuffs(halfSize: number, progress: number, spread: number): Circle[] {
  const coreRadius = halfSize * lerp(0.42, 0.3, progress);
  const core: Circle = [0, 0, roundToTenth(coreRadius)];
  const circleRadius = halfSize * lerp(0.36, 0.2, progress);
  const puffs = scatteredCircles({ seed: 3, count: 9, maxDistance: spread, circleRadius });
  return [core, ...puffs];
}

/** Returns a colour that is nearly white at first, then that of the fire, and from 40 % on more and more grey. */
function explosionColor(progress: number, fireColor: Color): Color {
  const whiteShare = Math.max(0, 0.7 - progress * 3);
  const greyShare = Math.max(0, progress * 1.7 - 0.7);
  return mix(mix(fireColor, '#ffffff', whiteShare), '#8a7f86', greyShare);
}

/** Draws the brightest flames in the middle of an explosion. They shrink and end halfway through. */
function drawYellowFlames(halfSize: number, progress: number, spread: number): string {
  if (progress >= 0.55) return '';
  const circleRadius = halfSize * lerp(0.26, 0.06, progress);
  const flames = scatteredCircles({ seed: 5, count: 6, maxDistance: spread * 0.5, circleRadius });
  return mergedCircles(flames, '#ffe27a', {
    outlineWidth: 0,
    shadeColor: '#ffc23d',
    highlightColor: '#ffffff',
  });
}

/** Draws the white flash at the start of an explosion. It shrinks quickly. */
function drawFlash(halfSize: number, progress: number): string {
  if (progress >= 0.25) return '';
  return disc(0, 0, roundToTenth(halfSize * (0.36 - progress)), '#ffffff');
}

/** Smoke or dust that flies apart and fades. */
export function puffFrames(size = 120, color: Color = '#f1ece4'): Art[] {
  return drawFrames(7, size, (progress) => {
    const puffs = mergedCircles(shrinkingPuffs(size / 2, progress), color, {
      outlineWidth: 0,
      shadeColor: darker(color, 0.15),
      highlightColor: '#ffffff',
    });
    const opacity = roundToTenth(lerp(1, 0.15, progress));
    return withOpacity(opacity, puffs);
  });
}

/** Returns puffs that fly apart around a core. All of them shrink. */
function shrinkingPuffs(r: number, progress: number): Circle[] {
  const maxDistance = r * lerp(0.2, 0.64, slowingDown(progress, 2));
  const circleRadius = r * lerp(0.36, 0.18, progress);
  const puffs = scatteredCircles({ seed: 8, count: 6, maxDistance, circleRadius });
  const coreRadius = r * lerp(0.34, 0.08, progress);
  const core: Circle = [0, 0, roundToTenth(coreRadius)];
  return [...puffs, core];
}

/** A single puff of dust, for example behind a runner. */
export function smokePuff(size = 70, color: Color = '#f1ece4'): Art {
  const scale = size / 70;
  const left: Circle = [-17 * scale, 6 * scale, 13 * scale];
  const middle: Circle = [0, -4 * scale, 18 * scale];
  const right: Circle = [17 * scale, 7 * scale, 12 * scale];
  const puff = mergedCircles([left, middle, right], color, {
    outlineWidth: 0,
    shadeColor: darker(color, 0.14),
    highlightColor: '#ffffff',
  });
  return centredArt(size, withOpacity(0.92, puff));
}

/** Middle of the ring that a splash leaves on the water. */
const RIPPLE_Y = 4;

/** A splash of water. The surface is at the origin. */
export function splashFrames(size = 140, color: Color = '#8fdcff'): Art[] {
  const r = size / 2;
  return drawFrames(8, size, (progress) => {
    // The water rises and falls again while it spreads.
    const height = Math.sin(progress * Math.PI) * r * 0.86;
    const spread = r * lerp(0.22, 0.82, progress);
    const ripple = drawRipple(spread, progress);
    const crown = drawSplashCrown(spread, height, progress, color);
    const drops = drawDrops(spread, height, progress, color);
    return ripple + crown + drops;
  });
}

/** Draws the ring on the water, which grows and fades. */
function drawRipple(spread: number, progress: number): string {
  const [rx, ry] = [roundToTenth(spread * 1.15), roundToTenth(spread * 0.3)];
  return oval(0, RIPPLE_Y, rx, ry, 'none', stroke('#ffffff', 4, roundToTenth(1 - progress)));
}

/** Draws the water that rises around the middle of a splash: a high tip between two lower ones. */
function drawSplashCrown(spread: number, splashHeight: number, progress: number, color: Color): string {
  const height = roundToTenth(splashHeight * 0.6);
  const isTooLow = height <= 6;
  if (isTooLow) return '';
  const halfWidth = roundToTenth(spread * 0.74);
  const opacity = ` opacity="${roundToTenth(1 - progress * 0.5)}"`;
  const whiteEdge = stroke('#ffffff', 3);
  return path(crownPath(halfWidth, height), color, opacity + whiteEdge);
}

/** Returns the path of a crown with three tips, clockwise from its left foot. */
function crownPath(halfWidth: number, height: number): string {
  const point = (xShare: number, heightShare: number) => `${halfWidth * xShare} ${-height * heightShare}`;
  return [
    `M${-halfWidth} ${RIPPLE_Y}`,
    `Q${point(-1.1, 0.6)} ${point(-1.3, 1)}`, // up to the left tip
    `Q${point(-0.6, 0.4)} ${point(-0.4, 0.5)}`, // down to the left gap
    `Q${point(-0.2, 1.1)} ${point(0, 1.3)}`, // up to the middle tip
    `Q${point(0.2, 1.1)} ${point(0.4, 0.5)}`, // down to the right gap
    `Q${point(0.6, 0.4)} ${point(1.3, 1)}`, // up to the right tip
    `Q${point(1.1, 0.6)} ${halfWidth} ${RIPPLE_Y}`, // down to the right foot
    `Q0 ${RIPPLE_Y + halfWidth * 0.4} ${-halfWidth} ${RIPPLE_Y}z`, // back along the water
  ].join(' ');
}

/** Draws seven drops that fly in an arc. The middle one is the highest and largest. */
function drawDrops(spread: number, height: number, progress: number, color: Color): string {
  return times(7, (i) => {
    /** From -1 for the drop on the left to 1 for the one on the right. */
    const side = (i - 3) / 3;
    const x = side * spread;
    // The outermost drops are only half as high as the middle one.
    const y = -height * (1 - side * side * 0.5);
    const startRadius = 7.5 - Math.abs(side) * 3;
    const r = startRadius - progress * 2;
    return disc(roundToTenth(x), roundToTenth(y), roundToTenth(r), color, stroke('#ffffff', 2));
  });
}

/** A flame that burns on the ground. The frames can be repeated endlessly. */
export function fireFrames(size = 100, color: Color = '#ff7a2e'): Art[] {
  const frameCount = 8;
  return Array.from({ length: frameCount }, (_, i) => {
    const progress = i / frameCount;
    // The three flames are at different points of the same movement, so that they don't sway in step.
    const outerFlame = path(swayingFlamePath(27, 82, progress), color, stroke(darker(color, 0.35), 4));
    const middleFlame = path(swayingFlamePath(18, 56, progress + 0.3), '#ffb53d');
    const innerFlame = path(swayingFlamePath(10, 32, progress + 0.6), '#fff0a0');
    // The flames are drawn for a size of 100.
    const fire = `<g transform="scale(${size / 100})">${outerFlame + middleFlame + innerFlame}</g>`;
    return artAt(-size / 2, -size, size, size + 8, fire);
  });
}

/** Returns the path of a flame whose tip moves sideways, up and down. This movement repeats when `progress` grows by 1. */
function swayingFlamePath(halfWidth: number, height: number, progress: number): string {
  const swayingValue = (phase: number, max: number) => roundToTenth(Math.sin(phase * Math.PI * 2) * max);
  const tipX = swayingValue(progress, 9);
  const addedHeight = swayingValue(progress + 0.3, 7);
  return flamePath(halfWidth, height + addedHeight, tipX);
}

/** Returns the path of a flame, clockwise from its left foot. The tip is `tipX` beside the middle. */
function flamePath(halfWidth: number, height: number, tipX: number): string {
  /** `tipShare` is 1 for a point that moves sideways with the tip, and 0 for one that stays. */
  const point = (xShare: number, heightShare: number, tipShare: number) =>
    `${halfWidth * xShare + tipX * tipShare} ${-height * heightShare}`;
  return [
    `M${-halfWidth} -4`,
    `Q${point(-1.35, 0.42, 0)} ${point(-0.36, 0.66, 0.4)}`, // up to the left neck
    `Q${point(-0.1, 0.8, 0.5)} ${point(0, 1, 1)}`, // up to the tip
    `Q${point(0.5, 0.66, 0.4)} ${point(0.9, 0.44, 0)}`, // down to the right shoulder
    `Q${point(1.25, 0.2, 0)} ${halfWidth} -4`, // down to the right foot
    `Q0 6 ${-halfWidth} -4z`, // back along the ground
  ].join(' ');
}
