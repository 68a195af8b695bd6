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
  const stripes = times(6, (i) => tentStripe(i, color));
  const entrance = path('M-26 0 q2 -58 26 -72 q24 14 26 72z', '#6a3a34');
  const pole = line('M0 -186 V-218', '#8a5a36', 5);
  const flag = path('M2 -218 h34 l-9 9 l9 9 h-34z', '#ffd23c');
  return stripes + entrance + pole + flag;
}

/** One of the six stripes from the top of a tent to the ground. Every other stripe is white. */
function tentStripe(i: number, color: Color): string {
  const isWhite = i % 2 === 1;
  const left = -120 + i * 40;
  const right = left + 40;
  // The roof narrows towards the pole, and the walls are a little narrower than its lower edge.
  const [topLeft, topRight] = [left * 0.1, right * 0.1];
  const wallLeft = left + 8 - i * 2.7;
  const roof = path(
    `M${left} -92 L${topLeft} -186 L${topRight} -186 L${right} -92z`,
    isWhite ? '#fff6e6' : color,
  );
  const wall = path(`M${wallLeft} -92 h37 v92 h-37z`, isWhite ? '#f2e2c8' : darker(color, 0.1));
  const fringe = path(`M${left} -94 h40 v6 a20 17 0 0 1 -40 0z`, isWhite ? '#ffffff' : lighter(color, 0.15));
  return roof + wall + fringe;
}

/** The posts of the roller coaster, from their upper end at the track to the ground. */
const POST_TOPS = [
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
] as const;

/** The track of a distant roller coaster. */
function rollerCoaster(color: Color): string {
  const postColor = mix(color, '#ffffff', 0.35);
  const posts = POST_TOPS.map(([x, top]) => line(`M${x} ${top} V470`, postColor, 5)).join('');
  const track = 'M-40 430 C90 430 110 236 220 236 S350 420 440 420 S540 300 620 300 S720 430 820 430';
  return posts + line(track, darker(color, 0.12), 13) + line(track, lighter(color, 0.3), 5);
}

/** Positions beside the plaza. */
const BUSHES = [
  [18, 604],
  [180, 590],
  [1420, 590],
  [1590, 604],
] as const;
const FLOWERS = [
  [60, 640],
  [230, 600],
  [1380, 600],
  [1540, 640],
] as const;

const placed = (x: number, y: number, picture: Art, scale = 1) => moved(x, y, picture.svg, 0, scale);

/** The park on a summer day, without moving parts such as the Ferris wheel. */
export function parkScenery(): Art {
  const { leaf, haze, ground } = park;
  const chance = new Chance(5);
  const summerSky = sky(park, HORIZON_Y) + sun(1330, 96, 50) + clouds(chance, 4, 120, 260);
  const farHills = hills(chance, 420, 40, mix(leaf, haze, 0.55));
  const coaster = moved(640, -6, rollerCoaster('#f08ab0'));
  const farWoods = woods(chance, 446, 28, mix(leaf, haze, 0.18), 470);
  const lawn = floor(ground, HORIZON_Y + 6) + scatterOnFloor(chance, HORIZON_Y + 10, 60, blade(ground));
  const trees =
    placed(60, 520, tree(park, 'round', 1), 1.15) + placed(1550, 524, tree(park, 'round', 2), 1.2);
  const tents =
    moved(230, 536, circusTent('#ff6a5c'), 0, 1.05) + moved(520, 524, circusTent('#4fa8f5'), 0, 0.8);
  const lamps = placed(96, 628, lamp(), 0.95) + placed(1500, 628, lamp(), 0.95);
  const bushes = BUSHES.map(([x, y], i) => placed(x, y, bush(park, i, true), 0.9)).join('');
  const flowers = FLOWERS.map(([x, y], i) => placed(x, y, flower(park, i))).join('');
  const distance = summerSky + farHills + coaster + farWoods;
  const foreground = lawn + trees + tents + plaza(chance) + lamps + bushes + flowers;
  return art(BACKDROP_WIDTH, BACKDROP_HEIGHT, distance + foreground);
}

/** The paved area at the lower edge of the park, with random stones. */
function plaza(chance: Chance): string {
  const edge = 'M-20 730 C240 560 520 610 800 600 S1360 560 1620 730';
  const paving = path(`${edge}z`, verticalGradient(lighter('#f6d9a4', 0.3), '#edc584'));
  const stones = times(26, (i) => {
    const x = 40 + i * 62 + chance.between(-16, 16);
    const y = 664 + chance.between(-26, 46);
    return oval(x, y, 13, 4, '#dfb272', ' opacity=".6"');
  });
  return paving + line(edge, '#ffffff', 7, 0.6) + stones;
}
