import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Round } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { disc, oval, path, stroke, times, withOpacity } from '../shapes.ts';
import { tenth } from '../tenth.ts';

// Pictures that follow each other, for `clips` of a package. All frames of one are equally large.

/** Draws a clip: `moment` goes from 0 to just below 1. */
const frames = (count: number, size: number, draw: (moment: number) => string): Art[] =>
  Array.from({ length: count }, (_, i) => artAt(-size / 2, -size / 2, size, size, draw(i / count)));

/** Parts that fly apart from the middle, as far as `reach`, and grow smaller. */
function flying(seed: number, count: number, reach: number, size: number): Round[] {
  const chance = new Chance(seed);
  return Array.from({ length: count }, (_, i) => {
    const angle = ((i + chance.between(-0.3, 0.3)) / count) * Math.PI * 2;
    const far = reach * chance.between(0.7, 1);
    return [
      tenth(Math.cos(angle) * far),
      tenth(Math.sin(angle) * far),
      tenth(size * chance.between(0.7, 1.1)),
    ];
  });
}

/** Flash, fire, then smoke. */
export function explosionFrames(size = 220, color: Color = '#ff8a2b'): Art[] {
  const r = size / 2;
  return frames(9, size, (moment) => {
    const reach = r * 0.62 * (1 - (1 - moment) ** 2.4);
    const cloud = mix(
      mix(color, '#ffffff', Math.max(0, 0.7 - moment * 3)),
      '#8a7f86',
      Math.max(0, moment * 1.7 - 0.7),
    );
    const parts = flying(3, 9, reach, r * (0.36 - moment * 0.16));
    const core: Round[] = [[0, 0, tenth(r * (0.42 - moment * 0.12))]];
    const ring =
      moment > 0.1
        ? disc(
            0,
            0,
            tenth(r * (0.4 + moment * 0.56)),
            'none',
            stroke(lighter(color, 0.6), tenth(14 * (1 - moment)), 0.8 * (1 - moment)),
          )
        : '';
    return (
      ring +
      // Fire has an outline, thin smoke has none.
      withOpacity(
        moment < 0.5 ? 1 : tenth((1 - moment) * 1.7),
        billow([...core, ...parts], cloud, { line: moment < 0.5 ? 4 : 0 }),
      ) +
      (moment < 0.55
        ? billow(flying(5, 6, reach * 0.5, r * (0.26 - moment * 0.2)), '#ffe27a', {
            line: 0,
            shade: '#ffc23d',
            light: '#ffffff',
          })
        : '') +
      (moment < 0.25 ? disc(0, 0, tenth(r * (0.36 - moment)), '#ffffff') : '')
    );
  });
}

/** Smoke or dust that spreads and thins out. */
export function puffFrames(size = 120, color: Color = '#f1ece4'): Art[] {
  const r = size / 2;
  return frames(7, size, (moment) => {
    const reach = r * (0.2 + 0.44 * (1 - (1 - moment) ** 2));
    const parts = flying(8, 6, reach, r * (0.36 - moment * 0.18));
    return withOpacity(
      tenth(1 - moment * 0.85),
      billow([...parts, [0, 0, tenth(r * (0.34 - moment * 0.26))]], color, {
        line: 0,
        shade: darker(color, 0.15),
        light: '#ffffff',
      }),
    );
  });
}

/** One puff: behind a runner, under a landing. */
export function smokePuff(size = 70, color: Color = '#f1ece4'): Art {
  const u = size / 70;
  const parts: Round[] = [
    [-17 * u, 6 * u, 13 * u],
    [0, -4 * u, 18 * u],
    [17 * u, 7 * u, 12 * u],
  ];
  return artAt(
    -size / 2,
    -size / 2,
    size,
    size,
    withOpacity(0.92, billow(parts, color, { line: 0, shade: darker(color, 0.14), light: '#ffffff' })),
  );
}

/** Water thrown up by what falls in; the surface is at the origin. */
export function splashFrames(size = 140, color: Color = '#8fdcff'): Art[] {
  const r = size / 2;
  return frames(8, size, (moment) => {
    const lift = Math.sin(moment * Math.PI) * r * 0.86;
    const spread = r * (0.22 + moment * 0.6);
    const drop = (i: number) => {
      const side = (i - 3) / 3;
      const size = 7.5 - Math.abs(side) * 3 - moment * 2;
      return disc(
        tenth(side * spread),
        tenth(-lift * (1 - side * side * 0.5)),
        tenth(Math.max(size, 1.5)),
        color,
        stroke('#ffffff', 2),
      );
    };
    const crown = tenth(lift * 0.6);
    const [w, foot] = [tenth(spread * 0.74), 4];
    return (
      oval(
        0,
        foot,
        tenth(spread * 1.15),
        tenth(spread * 0.3),
        'none',
        stroke('#ffffff', 4, tenth(1 - moment)),
      ) +
      (crown > 6
        ? path(
            `M${-w} ${foot} Q${-w * 1.1} ${-crown * 0.6} ${-w * 1.3} ${-crown} Q${-w * 0.6} ${-crown * 0.4} ${-w * 0.4} ${-crown * 0.5} Q${-w * 0.2} ${-crown * 1.1} 0 ${-crown * 1.3} Q${w * 0.2} ${-crown * 1.1} ${w * 0.4} ${-crown * 0.5} Q${w * 0.6} ${-crown * 0.4} ${w * 1.3} ${-crown} Q${w * 1.1} ${-crown * 0.6} ${w} ${foot} Q0 ${foot + w * 0.4} ${-w} ${foot}z`,
            color,
            ` opacity="${tenth(1 - moment * 0.5)}"${stroke('#ffffff', 3)}`,
          )
        : '') +
      times(7, drop)
    );
  });
}

/** A flame that burns on the origin, without end. */
export function fireFrames(size = 100, color: Color = '#ff7a2e'): Art[] {
  const u = size / 100;
  return Array.from({ length: 8 }, (_, i) => {
    const swing = (phase: number, by: number) => tenth(Math.sin((i / 8 + phase) * Math.PI * 2) * by);
    const tongue = (w: number, h: number, phase: number, fill: Color, more = '') => {
      const [lean, top] = [swing(phase, 9), h + swing(phase + 0.3, 7)];
      return path(
        `M${-w} -4 Q${-w * 1.35} ${-top * 0.42} ${-w * 0.36 + lean * 0.4} ${-top * 0.66} Q${-w * 0.1 + lean * 0.5} ${-top * 0.8} ${lean} ${-top} Q${w * 0.5 + lean * 0.4} ${-top * 0.66} ${w * 0.9} ${-top * 0.44} Q${w * 1.25} ${-top * 0.2} ${w} -4 Q0 6 ${-w} -4z`,
        fill,
        more,
      );
    };
    return artAt(
      -size / 2,
      -size,
      size,
      size + 8,
      `<g transform="scale(${u})">${tongue(27, 82, 0, color, stroke(darker(color, 0.35), 4)) + tongue(18, 56, 0.3, '#ffb53d') + tongue(10, 32, 0.6, '#fff0a0')}</g>`,
    );
  });
}
