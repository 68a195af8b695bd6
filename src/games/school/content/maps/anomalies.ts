import type { Art, Color } from '#kit';
import {
  artAt,
  box,
  disc,
  line,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
  picture,
  scaledSvg,
  times,
  withOpacity,
} from '#kit';
import { movingPicture } from './movingPicture.ts';

// Drawings for anomalies. Each room uses them in its own way.

/** A clock without hands. The origin is its centre. */
export function clockFace(frame: Color, size: number, square = false): Art {
  const half = size / 2;
  return artAt(
    -half - 4,
    -half - 4,
    size + 8,
    size + 8,
    (square ? box(-half, -half, size, size, 12, frame, outlined) : disc(0, 0, half, frame, outlined)) +
      disc(0, 0, half - 9, '#fdf6dc') +
      times(12, (i) => moved(0, 0, box(-2, -half + 13, 4, i % 3 ? 6 : 11, 1, OUTLINE), i * 30)),
  );
}

const clockHand = (length: number, width: number) => line(`M0 0 V${-length}`, OUTLINE, width);
const clockHands = (size: number): string =>
  moved(0, 0, clockHand(size * 0.2, 7), 58) +
  moved(0, 0, clockHand(size * 0.31, 5), -14) +
  disc(0, 0, 5, '#c0392b');

/** A fading trail behind a clock hand that runs backwards, so that its direction is visible at once. */
export function clockHandTrail(length: number): string {
  const [segmentCount, segmentAngle] = [7, 18];
  const tip = (degrees: number) => {
    const radians = (degrees / 180) * Math.PI;
    return `${length * Math.sin(radians)} ${-length * Math.cos(radians)}`;
  };
  return times(segmentCount, (i) =>
    withOpacity(
      0.85 * (1 - i / segmentCount),
      path(
        `M0 0 L${tip(i * segmentAngle)} A${length} ${length} 0 0 1 ${tip((i + 1) * segmentAngle)}z`,
        '#e0322a',
      ),
    ),
  );
}

/** The hands of a clock. Normally the clock has stopped. As an anomaly, it glows red and runs backwards. */
export function clockAnomaly(name: string, x: number, y: number, size: number) {
  const centeredArt = (svg: string) => artAt(-size / 2, -size / 2, size, size, svg);
  const handLength = size * 0.36;
  return {
    usual: [picture(centeredArt(clockHands(size)), { x, y })],
    odd: [
      picture(centeredArt(withOpacity(0.45, disc(0, 0, size / 2 - 9, '#ff7a5c'))), { x, y }),
      movingPicture(`${name}Hour`, centeredArt(clockHand(size * 0.22, 8)), 'turnsBackSlowly', x, y),
      movingPicture(
        name,
        centeredArt(clockHandTrail(handLength) + clockHand(handLength, 6) + disc(0, 0, 6, '#c0392b')),
        'turnsBack',
        x,
        y,
      ),
    ],
  };
}

/** A pale arm in a sleeve. The origin is its lower end, where it comes out of a piece of furniture. */
export const paleArm = (sleeve: Color, length = 96, scale = 1): Art =>
  artAt(
    -48 * scale,
    -(length + 60) * scale,
    96 * scale,
    (length + 66) * scale,
    scaledSvg(
      scale,
      path(`M-15 4 L-12 ${-length} H12 L15 4z`, '#c9dfe0', outlined) +
        path(`M-19 4 L-17 ${-length * 0.5} H17 L19 4z`, sleeve, outlined) +
        [-24, -11, 2, 14]
          .map((x, i) =>
            moved(x * 0.62, -length - 12, box(-5.5, -38, 11, 42, 5.5, '#d8ecec', outlined), x * 0.9 + i),
          )
          .join('') +
        moved(14, -length - 2, box(-5, -30, 11, 34, 5.5, '#d8ecec', outlined), 62) +
        box(-18, -length - 26, 36, 34, 13, '#d8ecec') +
        line(`M-18 ${-length - 6} q0 14 8 14 M18 ${-length - 6} q0 14 -8 14`, OUTLINE, 4),
    ),
  );

/** Sound waves on both sides of an object. */
export const soundRings = (size = 1): Art =>
  artAt(
    -74 * size,
    -50 * size,
    148 * size,
    100 * size,
    scaledSvg(
      size,
      [34, 50, 66]
        .map((r, i) =>
          withOpacity(
            1 - i * 0.22,
            line(`M${r} ${-r * 0.5} q${r * 0.24} ${r * 0.5} 0 ${r}`, '#ffd65c', 7) +
              line(`M${-r} ${-r * 0.5} q${-r * 0.24} ${r * 0.5} 0 ${r}`, '#ffd65c', 7),
          ),
        )
        .join(''),
    ),
  );

const footprint = (color: Color): string =>
  oval(0, 0, 8, 13, color) +
  oval(1, 18, 6.5, 8, color) +
  [-7, -2.5, 2.5, 7].map((x, i) => disc(x, -17 + Math.abs(i - 1) * 1.6, 3.1, color)).join('');

/** Footprints that lead up a wall. The lowest one is at the origin. */
export function footprints(color: Color, stepCount: number, tilt = 14): Art {
  const stepHeight = 46;
  const halfWidth = Math.abs(tilt) * stepCount + 40;
  return artAt(
    -halfWidth,
    -stepCount * stepHeight - 26,
    halfWidth * 2,
    stepCount * stepHeight + 60,
    times(stepCount, (i) =>
      moved(i * tilt + (i % 2 ? 17 : -17), -i * stepHeight, footprint(color), (i % 2 ? 12 : -8) + tilt, 1.25),
    ),
  );
}

/** A dark shadow on the wall, for anomalies. */
export const shadow = (x: number, y: number, width: number, height: number, svg: string): Art =>
  artAt(x, y, width, height, withOpacity(0.62, svg));
/** The normal shadow of an object. It is faint, so that players don't take it for an anomaly. */
export const faintShadow = (x: number, y: number, width: number, height: number, svg: string): Art =>
  artAt(x, y, width, height, withOpacity(0.25, svg));
export const SHADOW_COLOR: Color = '#0a1020';

/** The shadow of a person with long hair who stretches out both arms. The origin is at the feet. */
export const reachingShadow = shadow(
  -110,
  -300,
  220,
  304,
  path(
    'M-26 0 Q-34 -90 -28 -150 Q-70 -176 -92 -214 L-104 -210 L-96 -222 L-108 -228 L-94 -230 L-98 -242 L-84 -232 Q-56 -196 -26 -184 Q-46 -300 0 -300 Q46 -300 28 -184 Q58 -196 84 -236 L98 -246 L94 -234 L108 -232 L96 -226 L104 -214 L92 -216 Q70 -176 30 -150 Q36 -90 28 0z',
    SHADOW_COLOR,
  ) +
    oval(-10, -252, 5, 8, '#e8f2ff') +
    oval(12, -252, 5, 8, '#e8f2ff'),
);

/** A pale girl who stares at the player out of a mirror or picture. */
export const staringGirl = (scale = 1): Art =>
  artAt(
    -62 * scale,
    -120 * scale,
    124 * scale,
    124 * scale,
    scaledSvg(
      scale,
      path('M-58 0 Q-66 -112 0 -116 Q66 -112 58 0z', '#10141f') +
        path('M-50 0 Q-46 -22 -16 -26 H16 Q46 -22 50 0z', '#e6ebe4') +
        oval(0, -56, 33, 38, '#dfe9ea') +
        path('M-36 -60 Q-30 -100 0 -98 Q30 -100 36 -60 Q20 -84 4 -82 Q-20 -84 -36 -60z', '#10141f') +
        [-13, 13].map((x) => oval(x, -56, 9, 11, '#0a0d14') + disc(x, -56, 3, '#ff5a4d')).join('') +
        line('M-9 -32 q9 5 18 0', '#7a3a44', 4),
    ),
  );
