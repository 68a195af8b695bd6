import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import { box, fineline, line, moved, outlined, oval, path, scaledPath } from '../shapes.ts';

/** Colours of the ores and gems in a mine. */
export const oreColors = {
  coal: '#3b3b46',
  copper: '#e2854a',
  iron: '#d9c3b4',
  silver: '#e6eef6',
  gold: '#ffc531',
  ruby: '#f0405e',
  emerald: '#35cf7c',
  sapphire: '#3f8cff',
  amethyst: '#b56cf2',
  diamond: '#9df0ff',
} as const satisfies Record<string, Color>;

/** Draws a cut gem around (x, y), with light from the upper left. */
function drawCutGem(x: number, y: number, size: number, color: Color, degrees = 0): string {
  const r = size / 2;
  const gem = path(scaledPath('M-0.55 -1 H0.55 L1 -0.3 L0 1 L-1 -0.3z', r), color, fineline);
  const darkLowerRight = path(scaledPath('M0.2 -0.3 L0.86 -0.3 L0 0.86z', r), darker(color, 0.2));
  const lightUpperLeft = path(scaledPath('M-0.5 -0.88 H0.1 L-0.2 -0.3 H-0.86z', r), lighter(color, 0.55));
  return moved(x, y, gem + darkLowerRight + lightUpperLeft, degrees);
}

/** Size of a block that the player digs away. */
const ORE_BLOCK_PX = 80;

/** A block of rock in a mine. With `oreColor`, it contains gems of that colour. */
export function oreBlock(rockColor: Color, oreColor?: Color, seed = 0): Art {
  const chance = new Chance(seed);
  const drawSpot = (x: number, y: number) => {
    const [offsetX, offsetY] = [chance.between(-5, 5), chance.between(-4, 4)];
    return oval(x + offsetX, y + offsetY, chance.between(4, 8), 3.5, darker(rockColor, 0.14));
  };
  const lowerEdge = box(2.3, 2.3, 75.4, 75.4, 10, darker(rockColor, 0.24), outlined);
  const surface = box(4.5, 4.5, 71, 65, 8, rockColor);
  const highlight = box(11, 9, 34, 5, 2.5, lighter(rockColor, 0.36));
  const spots = drawSpot(22, 30) + drawSpot(56, 26) + drawSpot(36, 46) + drawSpot(60, 56);
  const gems = oreColor ? drawGems(oreColor, chance) : '';
  return art(ORE_BLOCK_PX, ORE_BLOCK_PX, lowerEdge + surface + highlight + spots + gems);
}

/** Draws the gems of a block, each at a random angle. */
function drawGems(color: Color, chance: Chance): string {
  const drawGem = (x: number, y: number, size: number) =>
    drawCutGem(x, y, size, color, chance.between(-25, 25));
  return drawGem(27, 31, 27) + drawGem(54, 48, 24) + drawGem(29, 57, 18) + drawGem(56, 24, 15);
}

/** Cracks to draw over a block after the first, second and third hit. */
export function cracks(stage: 1 | 2 | 3): Art {
  const newCracksByStage = [
    'M40 38 L28 26 L30 14 M40 38 L54 46 L60 42',
    'M40 38 L36 54 L44 66 M28 26 L14 30',
    'M54 46 L62 60 M40 38 L56 22 L68 20 M36 54 L20 60',
  ];
  const crackPath = newCracksByStage.slice(0, stage).join(' ');
  return art(ORE_BLOCK_PX, ORE_BLOCK_PX, line(crackPath, '#2a1f22', 4.5, 0.75));
}

/** A single cut gem, as an item. */
export function gemStone(color: Color, size = 56): Art {
  return art(size, size, drawCutGem(size / 2, size / 2, size - 5, color));
}
