import type { Art, Color, ComponentSource } from '#kit';
import {
  artAt,
  box,
  component,
  darker,
  disc,
  fineline,
  lighter,
  line,
  outlined,
  picture,
  shape,
  solid,
} from '#kit';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';
import { Area } from './cutting/Area.ts';

/** The hand holds it at the origin; the blade stands above and cuts with its right side. */
const blades = [
  'M-12 -44 L-12 -196 Q20 -170 24 -110 Q26 -70 22 -44 Z', // The cook's
  'M-8 -44 L-10 -170 Q-8 -206 10 -222 Q18 -150 12 -44 Z', // For fillets
  'M-14 -44 L-14 -188 Q-14 -196 -6 -196 L40 -196 Q48 -196 48 -188 L44 -64 Q43 -56 34 -56 L14 -44 Z', // A cleaver
  'M-12 -44 Q-26 -130 10 -226 Q46 -150 22 -44 Z', // Bent
  'M-8 -44 Q-18 -150 2 -250 Q20 -230 20 -200 Q8 -130 12 -44 Z', // Long
] as const;

interface Metal {
  readonly blade: Color;
  readonly grip: Color;
  readonly guard: Color;
}

/** Four levels are of the same. */
const metals: readonly Metal[] = [
  { blade: '#b9c4cf', grip: '#a8693a', guard: '#7c8894' },
  { blade: '#e6f2fb', grip: '#3f78c9', guard: '#f2b84a' },
  { blade: '#ffd95c', grip: '#c8413c', guard: '#ff9e3c' },
  { blade: '#7ff0cc', grip: '#7a4fc9', guard: '#d9b8ff' },
  { blade: '#ff8f6b', grip: '#3c3650', guard: '#fff07a' },
];
const LEVELS_OF_A_METAL = 4;

const [WIDTH, TOP, BOTTOM] = [124, 262, 64];

function drawKnife(level: number): Art {
  const blade = blades[level % blades.length]!;
  const { blade: color, grip, guard } = metals[Math.floor(level / LEVELS_OF_A_METAL)]!;
  return artAt(
    -WIDTH / 2,
    -TOP,
    WIDTH,
    TOP + BOTTOM,
    solid(blade, color, {
      depth: 0,
      inside:
        line('M-7 -40 L-7 -260', darker(color, 0.2), 9) + line('M5 -66 L7 -130', lighter(color, 0.75), 5),
    }) +
      box(-10, -40, 20, 96, 10, grip, outlined) +
      line('M-4 -26 L-4 40', lighter(grip, 0.3), 4) +
      [0, 24].map((y) => disc(2, y, 3, guard)).join('') +
      box(-24, -50, 50, 14, 7, guard, fineline),
  );
}

/** A better knife is a larger one, and cuts a broader way. */
const sizeOf = (level: number): number => 0.72 + level * 0.03;

/** Items that the outside knows. */
const ids: Readonly<Record<string, string>> = { Knife9: 'th9tp5', Knife13: 'rqqxxp', Knife16: 'rqqxxm' };

const levels = DivaZaveKnifeLevels.slice(0, metals.length * LEVELS_OF_A_METAL);
const pictures = levels.map(({ Level }) => drawKnife(Level));

export const knives: readonly ComponentSource[] = levels.map(({ res, Level }) => {
  const size = sizeOf(Level);
  const [width, height] = [WIDTH * size, (TOP + BOTTOM) * size];
  const hand = { x: width / 2, y: TOP * size };
  const edge = new Area(blades[Level % blades.length]!).corners;
  return component(res, width, height, {
    id: ids[res],
    anchor: [0.5, TOP / (TOP + BOTTOM)],
    parts: [
      picture(pictures[Level]!, { name: 'knife', ...hand, scaleX: size, scaleY: size }),
      ...edge.map(({ x, y }) => shape('none', { x: hand.x + x * size, y: hand.y + y * size })),
    ],
  });
});

export const knifeIcons: Readonly<Record<string, Art>> = Object.fromEntries(
  levels.map(({ img, Level }) => [img, pictures[Level]!]),
);
