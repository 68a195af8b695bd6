import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Circle } from '../mergedCircles.ts';
import { mergedCircles } from '../mergedCircles.ts';
import type { Palette } from '../Palette.ts';
import {
  disc,
  fineline,
  groundShadow,
  line,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
  times,
} from '../shapes.ts';

/** A round bush, slightly different for each seed. */
export function bush(palette: Palette, seed = 0, hasBerries = false): Art {
  const chance = new Chance(seed);
  const vary = (value: number) => value + chance.between(-3, 3);
  // The lower circles stay on the ground, so their height doesn't vary.
  const left: Circle = [vary(-28), -17, vary(19)];
  const right: Circle = [vary(28), -17, vary(19)];
  const upperLeft: Circle = [vary(-8), vary(-30), vary(23)];
  const upperRight: Circle = [vary(14), vary(-26), vary(20)];
  const middle: Circle = [0, -15, 19];
  const leaves = mergedCircles([left, right, upperLeft, upperRight, middle], palette.leaf);
  const berries = hasBerries ? drawBerries(chance) : '';
  return artAt(-56, -62, 112, 74, groundShadow(46, 10, 0, 1) + leaves + berries);
}

/** Scatters six berries over a bush. */
const drawBerries = (chance: Chance): string =>
  times(6, () => disc(chance.between(-32, 32), chance.between(-40, -10), 4.5, '#e8483f', fineline));

const YELLOW: Color = '#ffd65c';
const PETAL_COLORS: readonly Color[] = ['#ff7f9f', YELLOW, '#ffffff', '#b98cf0', '#ff9d5c'];

/** A flower with five petals. The seed selects their colour. */
export function flower(palette: Palette, seed = 0): Art {
  const stem = line('M0 0 Q-3 -18 0 -34', darker(palette.leaf, 0.3), 6);
  const leaves = path(
    'M0 -8 Q-20 -8 -20 -22 Q-4 -22 0 -8z M0 -4 Q18 -4 19 -16 Q5 -17 0 -4z',
    palette.leaf,
    fineline,
  );
  const petalColor = PETAL_COLORS[seed % PETAL_COLORS.length]!;
  const petal = oval(0, -9.5, 6.5, 9, petalColor, fineline);
  const petals = [0, 72, 144, 216, 288].map((degrees) => moved(0, -36, petal, degrees)).join('');
  // On yellow petals, a yellow middle wouldn't be visible.
  const middleColor = petalColor === YELLOW ? '#e8903a' : YELLOW;
  const middle = disc(0, -36, 7, middleColor, fineline);
  return artAt(-26, -60, 52, 66, groundShadow(14, 4) + stem + leaves + petals + middle);
}

/** A few blades of grass, to scatter over large areas that would look empty. */
export function tuftOfGrass(palette: Palette): Art {
  const blades = path(
    'M-14 0 Q-16 -12 -12 -17 Q-6 -12 -7 0z M-6 0 Q-4 -18 2 -22 Q6 -12 3 0z M4 0 Q8 -12 14 -15 Q15 -6 12 0z',
    darker(palette.ground, 0.2),
  );
  return artAt(-18, -24, 36, 28, blades);
}

/** A mushroom with white spots. `color` is the colour of its cap. */
export function mushroom(color: Color = '#e8503f'): Art {
  const stem = path('M-9 1 Q-6 -14 -10 -26 H10 Q6 -14 9 1 Q0 5 -9 1z', '#fff0d8', outlined);
  const cap = path('M-28 -22 Q-28 -50 0 -50 Q28 -50 28 -22 Q0 -13 -28 -22z', color, outlined);
  const shadedEdge = path(
    'M-25 -22 Q0 -14 25 -22 Q25 -27 24 -30 Q0 -20 -24 -30 Q-25 -26 -25 -22z',
    darker(color, 0.22),
  );
  const spots =
    oval(-11, -36, 6, 5, '#ffffff') + oval(8, -41, 4.5, 3.5, '#ffffff') + oval(15, -30, 3.5, 3.5, '#ffffff');
  return artAt(-32, -54, 64, 62, groundShadow(22, 6) + stem + cap + shadedEdge + spots);
}

/** Three blades of seaweed, bent differently for each seed. */
export function seaweed(color: Color = '#3fae7a', seed = 0): Art {
  const chance = new Chance(seed);
  const leftBlade = drawSeaweedBlade(chance, -18, 76, darker(color, 0.14));
  const rightBlade = drawSeaweedBlade(chance, 17, 88, darker(color, 0.08));
  const middleBlade = drawSeaweedBlade(chance, 0, 108, color);
  return artAt(-40, -116, 80, 122, leftBlade + rightBlade + middleBlade);
}

/** Draws a blade that is curved like an S: its lower half bends to one side, its upper half to the other. */
function drawSeaweedBlade(chance: Chance, x: number, height: number, color: Color): string {
  const bend = chance.between(8, 16) * (chance.next() > 0.5 ? 1 : -1);
  /** `bendShare` says how far the bend moves the point sideways. */
  const point = (dx: number, heightShare: number, bendShare: number) =>
    `${x + dx + bend * bendShare} ${-height * heightShare}`;
  const bladePath = [
    `M${x - 7} 2`,
    `Q${point(-7, 0.25, 1)} ${point(-7, 0.5, 0)}`, // lower half of the left edge
    `T${point(0, 1, 0)}`, // upper half, which bends to the other side
    `Q${point(7, 0.72, -0.2)} ${point(8, 0.5, 0)}`, // upper half of the right edge, nearly straight
    `Q${point(8, 0.25, 1)} ${x + 7} 2z`, // lower half
  ].join(' ');
  return path(bladePath, color, outlined);
}

/** A coral with several branches. */
export function coral(color: Color = '#ff7f8f'): Art {
  const branchesPath =
    'M0 0 V-34 M0 -14 Q-24 -18 -26 -44 M0 -26 Q20 -30 24 -58 M-24 -34 Q-36 -40 -38 -54 M0 -34 Q-8 -50 -6 -72 M22 -44 Q34 -46 38 -58';
  const outline = line(branchesPath, OUTLINE, 19);
  const branches = line(branchesPath, color, 10.5);
  const highlightsPath = 'M-26 -42 Q-24 -24 -8 -16 M24 -56 Q20 -38 8 -32 M-6 -70 Q-6 -54 -1 -42';
  const highlights = moved(-1.5, -1, line(highlightsPath, lighter(color, 0.45), 3.5));
  return artAt(-52, -86, 104, 98, outline + branches + highlights);
}

/** A lily pad. With odd seeds, it has a flower. */
export function lilyPad(palette: Palette, seed = 0): Art {
  const shadow = oval(0, 6, 31, 13, '#0d2f4a', ' opacity=".25"');
  const leaf = path('M4 -2 L30 -10 A31 15 0 1 1 12 -14z', palette.leaf, outlined);
  const veins = line('M0 0 L-20 -5 M0 1 L-12 8 M2 2 L14 8', lighter(palette.leaf, 0.35), 2.5);
  const blossom = path(
    'M0 2 Q-14 -4 -12 -14 Q-5 -12 0 -6 Q-3 -16 0 -20 Q5 -14 2 -6 Q7 -12 13 -13 Q13 -3 0 2z',
    '#ffb3d0',
    fineline,
  );
  const flower = seed % 2 ? moved(-8, -4, blossom) : '';
  return artAt(-38, -30, 84, 52, shadow + leaf + veins + flower);
}
