import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Circle } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { roundToTenth } from '../roundToTenth.ts';
import { disc, oval, path, stroke, times, withOpacity } from '../shapes.ts';

// Frames of animations, for the `clips` of a package. All frames of one animation have the same size.

/** Draws the frames of an animation. `progress` goes from 0 to just below 1. */
const drawFrames = (count: number, size: number, draw: (progress: number) => string): Art[] =>
  Array.from({ length: count }, (_, i) => artAt(-size / 2, -size / 2, size, size, draw(i / count)));

/** Returns circles in all directions around the origin, at most `maxDistance` away. */
function scatteredCircles(seed: number, count: number, maxDistance: number, circleSize: number): Circle[] {
  const chance = new Chance(seed);
  return Array.from({ length: count }, (_, i) => {
    const angle = ((i + chance.between(-0.3, 0.3)) / count) * Math.PI * 2;
    const distance = maxDistance * chance.between(0.7, 1);
    return [
      roundToTenth(Math.cos(angle) * distance),
      roundToTenth(Math.sin(angle) * distance),
      roundToTenth(circleSize * chance.between(0.7, 1.1)),
    ];
  });
}

/** A flash, then fire, then smoke. */
export function explosionFrames(size = 220, color: Color = '#ff8a2b'): Art[] {
  const r = size / 2;
  return drawFrames(9, size, (progress) => {
    const smokeDistance = r * 0.62 * (1 - (1 - progress) ** 2.4);
    const smokeColor = mix(
      mix(color, '#ffffff', Math.max(0, 0.7 - progress * 3)),
      '#8a7f86',
      Math.max(0, progress * 1.7 - 0.7),
    );
    const smoke = scatteredCircles(3, 9, smokeDistance, r * (0.36 - progress * 0.16));
    const core: Circle[] = [[0, 0, roundToTenth(r * (0.42 - progress * 0.12))]];
    const shockWave =
      progress > 0.1
        ? disc(
            0,
            0,
            roundToTenth(r * (0.4 + progress * 0.56)),
            'none',
            stroke(lighter(color, 0.6), roundToTenth(14 * (1 - progress)), 0.8 * (1 - progress)),
          )
        : '';
    return (
      shockWave +
      // Fire has an outline, thin smoke has none.
      withOpacity(
        progress < 0.5 ? 1 : roundToTenth((1 - progress) * 1.7),
        billow([...core, ...smoke], smokeColor, { outlineWidth: progress < 0.5 ? 4 : 0 }),
      ) +
      (progress < 0.55
        ? billow(scatteredCircles(5, 6, smokeDistance * 0.5, r * (0.26 - progress * 0.2)), '#ffe27a', {
            outlineWidth: 0,
            shadeColor: '#ffc23d',
            highlightColor: '#ffffff',
          })
        : '') +
      (progress < 0.25 ? disc(0, 0, roundToTenth(r * (0.36 - progress)), '#ffffff') : '')
    );
  });
}

/** Smoke or dust that spreads and fades. */
export function puffFrames(size = 120, color: Color = '#f1ece4'): Art[] {
  const r = size / 2;
  return drawFrames(7, size, (progress) => {
    const distance = r * (0.2 + 0.44 * (1 - (1 - progress) ** 2));
    const circles = scatteredCircles(8, 6, distance, r * (0.36 - progress * 0.18));
    return withOpacity(
      roundToTenth(1 - progress * 0.85),
      billow([...circles, [0, 0, roundToTenth(r * (0.34 - progress * 0.26))]], color, {
        outlineWidth: 0,
        shadeColor: darker(color, 0.15),
        highlightColor: '#ffffff',
      }),
    );
  });
}

/** A single puff of dust, for example behind a runner. */
export function smokePuff(size = 70, color: Color = '#f1ece4'): Art {
  const scale = size / 70;
  const circles: Circle[] = [
    [-17 * scale, 6 * scale, 13 * scale],
    [0, -4 * scale, 18 * scale],
    [17 * scale, 7 * scale, 12 * scale],
  ];
  return artAt(
    -size / 2,
    -size / 2,
    size,
    size,
    withOpacity(
      0.92,
      billow(circles, color, { outlineWidth: 0, shadeColor: darker(color, 0.14), highlightColor: '#ffffff' }),
    ),
  );
}

/** A splash of water. The surface is at the origin. */
export function splashFrames(size = 140, color: Color = '#8fdcff'): Art[] {
  const r = size / 2;
  return drawFrames(8, size, (progress) => {
    const maxHeight = Math.sin(progress * Math.PI) * r * 0.86;
    const spread = r * (0.22 + progress * 0.6);
    const drop = (i: number) => {
      const offset = (i - 3) / 3;
      const dropRadius = 7.5 - Math.abs(offset) * 3 - progress * 2;
      return disc(
        roundToTenth(offset * spread),
        roundToTenth(-maxHeight * (1 - offset * offset * 0.5)),
        roundToTenth(Math.max(dropRadius, 1.5)),
        color,
        stroke('#ffffff', 2),
      );
    };
    const crownHeight = roundToTenth(maxHeight * 0.6);
    const [crownRadius, baseY] = [roundToTenth(spread * 0.74), 4];
    return (
      oval(
        0,
        baseY,
        roundToTenth(spread * 1.15),
        roundToTenth(spread * 0.3),
        'none',
        stroke('#ffffff', 4, roundToTenth(1 - progress)),
      ) +
      (crownHeight > 6
        ? path(
            `M${-crownRadius} ${baseY} Q${-crownRadius * 1.1} ${-crownHeight * 0.6} ${-crownRadius * 1.3} ${-crownHeight} Q${-crownRadius * 0.6} ${-crownHeight * 0.4} ${-crownRadius * 0.4} ${-crownHeight * 0.5} Q${-crownRadius * 0.2} ${-crownHeight * 1.1} 0 ${-crownHeight * 1.3} Q${crownRadius * 0.2} ${-crownHeight * 1.1} ${crownRadius * 0.4} ${-crownHeight * 0.5} Q${crownRadius * 0.6} ${-crownHeight * 0.4} ${crownRadius * 1.3} ${-crownHeight} Q${crownRadius * 1.1} ${-crownHeight * 0.6} ${crownRadius} ${baseY} Q0 ${baseY + crownRadius * 0.4} ${-crownRadius} ${baseY}z`,
            color,
            ` opacity="${roundToTenth(1 - progress * 0.5)}"${stroke('#ffffff', 3)}`,
          )
        : '') +
      times(7, drop)
    );
  });
}

/** A flame that burns on the ground. The frames can be repeated endlessly. */
export function fireFrames(size = 100, color: Color = '#ff7a2e'): Art[] {
  const scale = size / 100;
  return Array.from({ length: 8 }, (_, i) => {
    const sway = (phase: number, distance: number) =>
      roundToTenth(Math.sin((i / 8 + phase) * Math.PI * 2) * distance);
    const drawFlame = (halfWidth: number, height: number, phase: number, fill: Color, attributes = '') => {
      const [tipX, tipHeight] = [sway(phase, 9), height + sway(phase + 0.3, 7)];
      return path(
        `M${-halfWidth} -4 Q${-halfWidth * 1.35} ${-tipHeight * 0.42} ${-halfWidth * 0.36 + tipX * 0.4} ${-tipHeight * 0.66} Q${-halfWidth * 0.1 + tipX * 0.5} ${-tipHeight * 0.8} ${tipX} ${-tipHeight} Q${halfWidth * 0.5 + tipX * 0.4} ${-tipHeight * 0.66} ${halfWidth * 0.9} ${-tipHeight * 0.44} Q${halfWidth * 1.25} ${-tipHeight * 0.2} ${halfWidth} -4 Q0 6 ${-halfWidth} -4z`,
        fill,
        attributes,
      );
    };
    return artAt(
      -size / 2,
      -size,
      size,
      size + 8,
      `<g transform="scale(${scale})">${drawFlame(27, 82, 0, color, stroke(darker(color, 0.35), 4)) + drawFlame(18, 56, 0.3, '#ffb53d') + drawFlame(10, 32, 0.6, '#fff0a0')}</g>`,
    );
  });
}
