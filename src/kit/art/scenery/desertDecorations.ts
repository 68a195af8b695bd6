import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker } from '../color.ts';
import { line, moved, outlined, outlinedLine, oval, path, scaledAt, times } from '../shapes.ts';

const [BONE_COLOR, EYE_SOCKET_COLOR, STRAW_COLOR] = ['#f5e6c8', '#5b4636', '#c09a4a'] as const;

/** Draws sand that the wind has blown over the foot of an object. */
export const driftedSand = (groundColor: Color, width: number): string =>
  path(`M${-width} 8 Q${-width * 0.5} -9 0 -3 T${width} 8 Q0 20 ${-width} 8z`, groundColor);

/** Three tufts of dry grass. */
export const dryGrass: Art = drawDryGrass();

function drawDryGrass(): Art {
  const leftTuft = moved(-34, 0, drawTuft(-4));
  const rightTuft = scaledAt(30, -6, 0.8, drawTuft(5));
  const frontTuft = scaledAt(4, 14, 0.9, drawTuft(2));
  return artAt(-66, -44, 132, 66, leftTuft + rightTuft + frontTuft);
}

/** Draws five blades of grass that spread like a fan. `tipOffset` bends them all to one side. */
function drawTuft(tipOffset: number): string {
  const drawBlade = (i: number) => {
    const stepsFromMiddle = i - 2;
    const x = stepsFromMiddle * 5;
    const tipX = stepsFromMiddle * 13 + tipOffset;
    const tipY = -30 + Math.abs(stepsFromMiddle) * 6;
    const color = i % 2 ? STRAW_COLOR : darker(STRAW_COLOR, 0.16);
    return line(`M${x} 0 Q${x} -16 ${tipX} ${tipY}`, color, 4.5);
  };
  return times(5, drawBlade);
}

/** The half-buried skeleton of an animal. It is low enough to walk over. */
export function buriedSkeleton(groundColor: Color): Art {
  const drawRib = (x: number, height: number) =>
    outlinedLine(`M${x} 6 Q${x - 16} ${-height} ${x + 16} ${-height - 6}`, BONE_COLOR, 7);
  const spine = outlinedLine('M-52 -12 Q10 -38 64 -16 T118 2', BONE_COLOR, 8);
  const ribs = drawRib(-30, 50) + drawRib(-6, 60) + drawRib(18, 58) + drawRib(42, 48) + drawRib(66, 34);
  const sand = moved(20, 4, driftedSand(groundColor, 98));
  const horn = outlinedLine('M-66 -34 Q-62 -60 -84 -66', BONE_COLOR, 6);
  const skull = path(
    'M-120 4 Q-124 -10 -106 -16 Q-94 -40 -74 -40 Q-52 -38 -52 -16 Q-54 0 -72 2 Q-96 10 -120 4z',
    BONE_COLOR,
    outlined,
  );
  const eyeSocket = oval(-80, -20, 7, 8, EYE_SOCKET_COLOR);
  const nostrilAndTeeth = line('M-112 -5 l5 -3 M-100 4 v-6 M-90 4 v-6', EYE_SOCKET_COLOR, 3);
  const head = horn + skull + eyeSocket + nostrilAndTeeth;
  return artAt(-130, -84, 260, 108, spine + ribs + sand + head);
}
