import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker } from '../color.ts';
import { line, moved, outlined, outlinedLine, oval, path, times } from '../shapes.ts';

const [BONE_COLOR, EYE_SOCKET_COLOR, STRAW_COLOR] = ['#f5e6c8', '#5b4636', '#c09a4a'] as const;

/** Draws sand that the wind has blown over the foot of an object. */
export const driftedSand = (ground: Color, width: number): string =>
  path(`M${-width} 8 Q${-width * 0.5} -9 0 -3 T${width} 8 Q0 20 ${-width} 8z`, ground);

const grassBlades = (tipOffset: number): string =>
  times(5, (i) => {
    const [x, tipX] = [(i - 2) * 5, (i - 2) * 13 + tipOffset];
    return line(
      `M${x} 0 Q${x} -16 ${tipX} ${-30 + Math.abs(i - 2) * 6}`,
      i % 2 ? STRAW_COLOR : darker(STRAW_COLOR, 0.16),
      4.5,
    );
  });
export const dryGrass: Art = artAt(
  -66,
  -44,
  132,
  66,
  moved(-34, 0, grassBlades(-4)) +
    moved(30, -6, grassBlades(5), 0, 0.8) +
    moved(4, 14, grassBlades(2), 0, 0.9),
);

/** The half-buried skeleton of an animal. It is low enough to walk over. */
export const skeleton = (ground: Color): Art =>
  artAt(
    -130,
    -84,
    260,
    108,
    outlinedLine('M-52 -12 Q10 -38 64 -16 T118 2', BONE_COLOR, 8) +
      times(5, (i) => {
        const [x, ribHeight] = [-30 + i * 24, [50, 60, 58, 48, 34][i]!];
        return outlinedLine(`M${x} 6 Q${x - 16} ${-ribHeight} ${x + 16} ${-ribHeight - 6}`, BONE_COLOR, 7);
      }) +
      moved(20, 4, driftedSand(ground, 98)) +
      outlinedLine('M-66 -34 Q-62 -60 -84 -66', BONE_COLOR, 6) +
      path(
        'M-120 4 Q-124 -10 -106 -16 Q-94 -40 -74 -40 Q-52 -38 -52 -16 Q-54 0 -72 2 Q-96 10 -120 4z',
        BONE_COLOR,
        outlined,
      ) +
      oval(-80, -20, 7, 8, EYE_SOCKET_COLOR) +
      line('M-112 -5 l5 -3 M-100 4 v-6 M-90 4 v-6', EYE_SOCKET_COLOR, 3),
  );
