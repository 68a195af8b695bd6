import type { Art } from '#kit';
import { artAt, line, outlined, oval, path, stroke, verticalGradient, withOpacity } from '#kit';

const FRAME_COUNT = 7;
const QUAKE_RADIUS = 180;
const MAX_SPLINTER_HEIGHT = 118;
/** Positions of the splinters as shares of the radius. The outer ones are lower and appear later. */
const SPLINTER_POSITIONS = [0.3, 0.55, 0.8, 1] as const;

/** Draws the animation of a quake: splinters break out of the ground on both sides of the center. */
export function quakeFrames(): Art[] {
  return Array.from({ length: FRAME_COUNT }, (_, i) => {
    const progress = (i + 1) / (FRAME_COUNT + 1);
    const splinter = (position: number, side: 1 | -1) => {
      const growth = Math.sin(Math.PI * Math.min(1, Math.max(0, progress * 1.5 - position * 0.5)));
      if (growth < 0.05) return '';
      const [x, height, halfWidth] = [
        side * position * QUAKE_RADIUS * 0.9,
        growth * MAX_SPLINTER_HEIGHT * (1.2 - position * 0.6),
        24 - position * 8,
      ];
      const tip = x + side * 16;
      return (
        path(
          `M${Math.round(x - halfWidth)} 4 L${Math.round(tip)} ${Math.round(-height)} L${Math.round(x + halfWidth)} 4z`,
          verticalGradient('#fff0a0', '#ff8a2b'),
          outlined,
        ) + line(`M${Math.round(x)} -4 L${Math.round(tip)} ${Math.round(-height * 0.7)}`, '#ffffff', 4, 0.7)
      );
    };
    const shockwave = oval(
      0,
      0,
      Math.round(QUAKE_RADIUS * (0.3 + progress * 0.75)),
      18,
      'none',
      stroke('#ffe27a', 8),
    );
    const splinters = SPLINTER_POSITIONS.map(
      (position) => splinter(position, 1) + splinter(position, -1),
    ).join('');
    return artAt(-210, -140, 420, 280, withOpacity(1 - progress * 0.7, shockwave) + splinters);
  });
}
