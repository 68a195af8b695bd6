/*
 * Draws a building as one picture, with the ground line at y 0 and everything above it at negative
 * y. The strings are joined from back to front, so their order decides what covers what.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  box,
  darker,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  outlined,
  oval,
  path,
  times,
} from '#kit';
import { peak } from '../palette.ts';

const COLUMN_COLOR: Color = '#b84a3c';
const WALL_COLOR: Color = '#fbf3de';

/** A roof with raised corners. Its lower edge is at the origin. */
function roof(width: number, color: Color): string {
  const [half, top] = [width / 2, width * 0.3];
  return (
    path(
      `M${-half - 16} -10 Q${-half * 0.5} -18 ${-top} -58 H${top} Q${half * 0.5} -18 ${half + 16} -10 Q${half} 8 ${half - 18} 6 H${-half + 18} Q${-half} 8 ${-half - 16} -10z`,
      color,
      outlined,
    ) +
    times(7, (i) => {
      // Runs from -1 to 1, so the fourth of the seven ribs is upright and the others lean outwards
      // towards the eaves.
      const at = (i - 3) / 3;
      return line(
        `M${(at * top * 0.86).toFixed(0)} -52 Q${(at * half * 0.5).toFixed(0)} -20 ${(at * (half - 16)).toFixed(0)} 0`,
        darker(color, 0.2),
        4,
      );
    }) +
    box(-top - 8, -66, top * 2 + 16, 12, 5, lighter(color, 0.25), fineline)
  );
}

/** The hall of the school, or with two storeys its library tower. */
export function pavilion(storeys: 1 | 2, color: Color = peak.main): Art {
  const width = storeys === 1 ? 250 : 190;
  const half = width / 2;
  // `y` is the foot of the walls. The columns end flush with them: at a width of 250 they start at
  // -125, -47, 31 and 109, and the last ends at 125.
  const drawStorey = (y: number, w: number) =>
    box(-w / 2, y - 96, w, 96, 2, WALL_COLOR, outlined) +
    times(4, (i) => box(-w / 2 + (i * (w - 16)) / 3, y - 96, 16, 96, 2, COLUMN_COLOR, fineline)) +
    box(-w / 2, y - 30, w, 12, 2, lighter(COLUMN_COLOR, 0.1), fineline);
  const groundFloor =
    drawStorey(0, width) +
    path('M-24 0 V-66 Q0 -84 24 -66 V0z', '#6b3a2c', outlined) +
    line('M0 -74 V0', '#3a2a28', 4) +
    moved(0, -94, roof(width + 40, color));
  const upperFloor =
    storeys === 2 ? drawStorey(-150, width * 0.66) + moved(0, -244, roof(width * 0.66 + 40, color)) : '';
  const foundation = box(-half - 16, -6, width + 32, 18, 4, peak.stone, outlined);
  const topY = storeys === 2 ? -340 : -190;
  const orb = oval(0, topY + 16, 9, 11, '#ffd65c', fineline);
  // The upper floor goes before the ground floor, so that the ridge of the lower roof, at y -160
  // to -148, hides the foot of the upper walls at -150.
  return artAt(
    -half - 50,
    topY - 10,
    width + 100,
    40 - topY,
    groundShadow(half + 30, 22, 0, 10) + foundation + upperFloor + groundFloor + orb,
  );
}
