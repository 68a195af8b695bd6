import type { Art, Color } from '#kit';
import {
  art,
  artAt,
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  bush,
  Chance,
  clouds,
  darker,
  flower,
  grassTuftDrawer,
  hills,
  lamp,
  lighter,
  line,
  mix,
  moved,
  oval,
  path,
  plainFloor,
  scaledAt,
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
function circusTent(color: Color): Art {
  const stripes = times(6, (i) => tentStripe(i, color));
  const entrance = path('M-26 0 q2 -58 26 -72 q24 14 26 72z', '#6a3a34');
  const pole = line('M0 -186 V-218', '#8a5a36', 5);
  const flag = path('M2 -218 h34 l-9 9 l9 9 h-34z', '#ffd23c');
  return artAt(-120, -220, 240, 220, stripes + entrance + pole + flag);
}

const WHITE_STRIPE = { roof: '#fff6e6', wall: '#f2e2c8', fringe: '#ffffff' } as const;

/** One of the six stripes from the top of a tent to the ground, counted from the left. Every other stripe is white. */
function tentStripe(i: number, color: Color): string {
  const coloredStripe = { roof: color, wall: darker(color, 0.1), fringe: lighter(color, 0.15) };
  const colors = i % 2 === 1 ? WHITE_STRIPE : coloredStripe;
  const left = -120 + i * 40;
  const right = left + 40;
  const [topLeft, topRight] = [left / 10, right / 10];
  const roof = path(`M${left} -92 L${topLeft} -186 L${topRight} -186 L${right} -92z`, colors.roof);
  // The tent is narrower below the roof, so the stripes are closer together there.
  const wallLeft = left + 8 - i * 2.7;
  const wall = path(`M${wallLeft} -92 h37 v92 h-37z`, colors.wall);
  const fringe = path(`M${left} -94 h40 v6 a20 17 0 0 1 -40 0z`, colors.fringe);
  return roof + wall + fringe;
}

/** Upper ends of the posts that carry the roller coaster's track. */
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

/** Scales a picture and places its origin at (`x`, `y`). */
const placed = (x: number, y: number, picture: Art, scale = 1) => scaledAt(x, y, scale, picture.svg);

/** The park on a summer day, without moving parts such as the Ferris wheel. */
export function parkScenery(): Art {
  const chance = new Chance(5);
  const distance = drawDistance(chance);
  const fairground = drawFairground(chance);
  return art(BACKDROP_WIDTH, BACKDROP_HEIGHT, distance + fairground);
}

const HIGHEST_CLOUD_Y = 120;
const LOWEST_CLOUD_Y = 260;
const FAR_HILLS_Y = 420;
const HILL_HEIGHT_PX = 40;
const FAR_WOODS_Y = 446;
const TREETOP_RADIUS_PX = 28;

/** Everything behind the park, from the sky to the woods at the horizon. */
function drawDistance(chance: Chance): string {
  const { leaf, haze } = park;
  const sunnySky = sky(park, HORIZON_Y) + sun(1330, 96, 50);
  const fewClouds = clouds(chance, 4, HIGHEST_CLOUD_Y, LOWEST_CLOUD_Y);
  const farHills = hills(chance, FAR_HILLS_Y, HILL_HEIGHT_PX, mix(leaf, haze, 0.55));
  const coaster = moved(640, -6, rollerCoaster('#f08ab0'));
  const woodsColor = mix(leaf, haze, 0.18);
  const farWoods = woods(chance, FAR_WOODS_Y, TREETOP_RADIUS_PX, woodsColor, HORIZON_Y + 18);
  return sunnySky + fewClouds + farHills + coaster + farWoods;
}

/** The lawn with two tents, and the plaza in front of them. */
function drawFairground(chance: Chance): string {
  const lawn = plainFloor(park.ground, HORIZON_Y + 6);
  const grass = scatterOnFloor(chance, HORIZON_Y + 10, 60, grassTuftDrawer(park.ground));
  const leftTree = placed(60, 520, tree(park, 'round', 1), 1.15);
  const rightTree = placed(1550, 524, tree(park, 'round', 2), 1.2);
  const redTent = placed(230, 536, circusTent('#ff6a5c'), 1.05);
  const blueTent = placed(520, 524, circusTent('#4fa8f5'), 0.8);
  const leftLamp = placed(96, 628, lamp(), 0.95);
  const rightLamp = placed(1500, 628, lamp(), 0.95);
  const bushes = BUSHES.map(([x, y], i) => placed(x, y, bush(park, i, true), 0.9)).join('');
  const flowers = FLOWERS.map(([x, y], i) => placed(x, y, flower(park, i))).join('');

  const behindPlaza = lawn + grass + leftTree + rightTree + redTent + blueTent;
  return behindPlaza + plaza(chance) + leftLamp + rightLamp + bushes + flowers;
}

/** The paved area at the lower edge of the park, with a row of stones that are shifted at random. */
function plaza(chance: Chance): string {
  const upperEdge = 'M-20 730 C240 560 520 610 800 600 S1360 560 1620 730';
  const paving = path(`${upperEdge}z`, verticalGradient(lighter('#f6d9a4', 0.3), '#edc584'));
  const border = line(upperEdge, '#ffffff', 7, 0.6);
  const firstStone = { x: 40, y: 664 };
  const stoneSpacing = 62;
  const stones = times(26, (i) => {
    const x = firstStone.x + i * stoneSpacing + chance.between(-16, 16);
    const y = firstStone.y + chance.between(-26, 46);
    return oval(x, y, 13, 4, '#dfb272', ' opacity=".6"');
  });
  return paving + border + stones;
}
