/*
 * Builds two village props as SVG markup strings that `artAt` wraps into pictures with a frame.
 * Coordinates are relative to the spot where the object stands, so most y values are negative.
 * Parts are joined from back to front, because later markup covers earlier markup.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, fineline, groundShadow, line, OUTLINE, outlined, oval, path, times } from '../shapes.ts';

// Objects in villages. They stand on the origin and include their shadow.

const [ROOF_COLOR, STRAW_COLOR] = ['#c8503f', '#e9bf62'] as const;

/** A well with a roof, and a bucket on a rope. */
export function well({ wood, stone }: Palette): Art {
  const wall = path('M-44 -34 V-4 Q0 18 44 -4 V-34z', darker(stone, 0.12), outlined);
  // The curved joint is lowest at y = -6 (-16 / 4 + 4 / 2 - 16 / 4). The middle upright joint
  // starts there and ends at 7, the lowest point of the wall.
  const joints = line('M-42 -16 Q0 4 42 -16 M-22 -24 v14 M20 -24 v14 M-2 -6 v13', darker(stone, 0.36), 3);
  const rim = oval(0, -34, 44, 16, stone, outlined);
  const water = oval(0, -33, 32, 10, '#3f7f9a', fineline);
  const rope = line('M0 -82 V-44', '#5a3a24', 3);
  const bucket = path('M-9 -52 H9 L7 -36 H-7z', lighter(wood, 0.1), fineline);
  const posts = box(-45, -98, 10, 66, 3, wood, outlined) + box(35, -98, 10, 66, 3, wood, outlined);
  const crossbeam = box(-44, -86, 88, 8, 4, darker(wood, 0.2), fineline);
  const roof =
    path('M-62 -88 L-34 -124 H34 L62 -88z', ROOF_COLOR, outlined) +
    line('M-44 -100 H44 M-34 -112 H34', darker(ROOF_COLOR, 0.22), 3);
  // The bucket hides the rope's lower end, and the crossbeam its upper end.
  const building = wall + joints + rim + water + rope + bucket + posts + crossbeam + roof;
  return artAt(-70, -132, 140, 146, groundShadow(58, 12) + building);
}

/** A straw dummy for weapon practice. */
export function trainingDummy({ wood }: Palette): Art {
  const post = box(-6, -60, 12, 62, 3, wood, outlined);
  const arms = box(-56, -96, 112, 13, 5, wood, outlined);
  const body = path('M-26 -104 Q-34 -60 -24 -36 Q0 -26 24 -36 Q34 -60 26 -104z', STRAW_COLOR, outlined);
  // The straws start at x = -15, -5, 5 and 15, and lean left and right in turn.
  const straws = times(4, (i) =>
    line(`M${-15 + i * 10} -42 l${i % 2 ? 2 : -2} -12`, darker(STRAW_COLOR, 0.25), 3),
  );
  const target =
    disc(0, -72, 17, '#ffffff', fineline) + disc(0, -72, 10, '#e2503f') + disc(0, -72, 4, '#ffffff');
  const head = disc(0, -116, 21, lighter(STRAW_COLOR, 0.2), outlined);
  const crossedEyesAndMouth = line(
    'M-11 -122 l7 7 m0 -7 l-7 7 M4 -122 l7 7 m0 -7 l-7 7 M-7 -106 h14',
    OUTLINE,
    3,
  );
  const figure = post + arms + body + straws + target + head + crossedEyesAndMouth;
  // The frame reaches from y = -142 to 10, which leaves room for the head's outline and the
  // shadow.
  return artAt(-62, -142, 124, 152, groundShadow(34, 8) + figure);
}
