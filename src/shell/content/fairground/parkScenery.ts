import type { Art, Color } from '#kit';
import {
  art,
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  blade,
  bush,
  Chance,
  clouds,
  darker,
  floor,
  flower,
  hills,
  lamp,
  lighter,
  line,
  mix,
  moved,
  oval,
  path,
  scatterOnFloor,
  sky,
  sun,
  times,
  tree,
  verticalGradient,
  woods,
} from '#kit';
import { park } from '../park.ts';

const HORIZON_Y = 452;

/** A striped tent with a flag. Its origin is at the middle of its base. */
function circusTent(color: Color): string {
  const stripe = (i: number) => {
    const [left, right] = [-120 + i * 40, -80 + i * 40];
    const [topLeft, topRight] = [left * 0.1, right * 0.1];
    return (
      path(`M${left} -92 L${topLeft} -186 L${topRight} -186 L${right} -92z`, i % 2 ? '#fff6e6' : color) +
      path(`M${left + 8 - i * 2.7} -92 h37 v92 h-37z`, i % 2 ? '#f2e2c8' : darker(color, 0.1)) +
      path(`M${left} -94 h40 v6 a20 17 0 0 1 -40 0z`, i % 2 ? '#ffffff' : lighter(color, 0.15))
    );
  };
  return (
    times(6, stripe) +
    path('M-26 0 q2 -58 26 -72 q24 14 26 72z', '#6a3a34') +
    line('M0 -186 V-218', '#8a5a36', 5) +
    path('M2 -218 h34 l-9 9 l9 9 h-34z', '#ffd23c')
  );
}

/** The track of a distant roller coaster. */
function rollerCoaster(color: Color): string {
  const track = 'M-40 430 C90 430 110 236 220 236 S350 420 440 420 S540 300 620 300 S720 430 820 430';
  const post = (x: number, top: number) => line(`M${x} ${top} V470`, mix(color, '#ffffff', 0.35), 5);
  return (
    [
      [70, 380],
      [120, 306],
      [170, 252],
      [220, 238],
      [270, 256],
      [320, 326],
      [370, 396],
      [560, 320],
      [620, 302],
      [680, 322],
      [740, 388],
    ]
      .map(([x, top]) => post(x!, top!))
      .join('') +
    line(track, darker(color, 0.12), 13) +
    line(track, lighter(color, 0.3), 5)
  );
}

/** The park on a summer day, without moving parts such as the Ferris wheel. */
export function parkScenery(): Art {
  const chance = new Chance(5);
  const { leaf, haze, ground } = park;
  const plaza = `M-20 730 C240 560 520 610 800 600 S1360 560 1620 730z`;
  const objectAt = (x: number, y: number, picture: Art, scale = 1) => moved(x, y, picture.svg, 0, scale);
  return art(
    BACKDROP_WIDTH,
    BACKDROP_HEIGHT,
    sky(park, HORIZON_Y) +
      sun(1330, 96, 50) +
      clouds(chance, 4, 120, 260) +
      hills(chance, 420, 40, mix(leaf, haze, 0.55)) +
      moved(640, -6, rollerCoaster('#f08ab0')) +
      woods(chance, 446, 28, mix(leaf, haze, 0.18), 470) +
      floor(ground, HORIZON_Y + 6) +
      scatterOnFloor(chance, HORIZON_Y + 10, 60, blade(ground)) +
      objectAt(60, 520, tree(park, 'round', 1), 1.15) +
      objectAt(1550, 524, tree(park, 'round', 2), 1.2) +
      moved(230, 536, circusTent('#ff6a5c'), 0, 1.05) +
      moved(520, 524, circusTent('#4fa8f5'), 0, 0.8) +
      path(plaza, verticalGradient(lighter('#f6d9a4', 0.3), '#edc584')) +
      line('M-20 730 C240 560 520 610 800 600 S1360 560 1620 730', '#ffffff', 7, 0.6) +
      times(26, (i) =>
        oval(
          40 + i * 62 + chance.between(-16, 16),
          664 + chance.between(-26, 46),
          13,
          4,
          '#dfb272',
          ' opacity=".6"',
        ),
      ) +
      [96, 1500].map((x) => objectAt(x, 628, lamp(), 0.95)).join('') +
      [
        [18, 604],
        [180, 590],
        [1420, 590],
        [1590, 604],
      ]
        .map(([x, y], i) => objectAt(x!, y!, bush(park, i, true), 0.9))
        .join('') +
      [
        [60, 640],
        [230, 600],
        [1380, 600],
        [1540, 640],
      ]
        .map(([x, y], i) => objectAt(x!, y!, flower(park, i)))
        .join(''),
  );
}
