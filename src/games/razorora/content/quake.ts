import type { Art } from '#kit';
import { artAt, line, outlined, oval, path, stroke, verticalGradient, withOpacity } from '#kit';

const FRAMES = 7;
const REACH = 180;
const HIGHEST = 118;
/** Where splinters break out of the ground, as shares of the reach: the outer ones are lower, and come later. */
const PLACES = [0.3, 0.55, 0.8, 1] as const;

/** The ground breaks open to both sides of its middle. */
export function quakeFrames(): Art[] {
  return Array.from({ length: FRAMES }, (_, i) => {
    const moment = (i + 1) / (FRAMES + 1);
    const splinter = (place: number, side: 1 | -1) => {
      const grown = Math.sin(Math.PI * Math.min(1, Math.max(0, moment * 1.5 - place * 0.5)));
      if (grown < 0.05) return '';
      const [x, height, half] = [
        side * place * REACH * 0.9,
        grown * HIGHEST * (1.2 - place * 0.6),
        24 - place * 8,
      ];
      const tip = x + side * 16;
      return (
        path(
          `M${Math.round(x - half)} 4 L${Math.round(tip)} ${Math.round(-height)} L${Math.round(x + half)} 4z`,
          verticalGradient('#fff0a0', '#ff8a2b'),
          outlined,
        ) + line(`M${Math.round(x)} -4 L${Math.round(tip)} ${Math.round(-height * 0.7)}`, '#ffffff', 4, 0.7)
      );
    };
    const ring = oval(0, 0, Math.round(REACH * (0.3 + moment * 0.75)), 18, 'none', stroke('#ffe27a', 8));
    const splinters = PLACES.map((place) => splinter(place, 1) + splinter(place, -1)).join('');
    return artAt(-210, -140, 420, 280, withOpacity(1 - moment * 0.7, ring) + splinters);
  });
}
