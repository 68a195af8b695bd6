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
  shadedPath,
  shape,
  visibleBoundsOf,
} from '#kit';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';
import { Area } from './cutting/Area.ts';

/** The shapes of the blades. The origin is the hand; the blade is above it and cuts with its right side. */
const bladePaths = [
  'M-12 -44 L-12 -196 Q20 -170 24 -110 Q26 -70 22 -44 Z', // Chef's knife
  'M-8 -44 L-10 -170 Q-8 -206 10 -222 Q18 -150 12 -44 Z', // Fillet knife
  'M-14 -44 L-14 -188 Q-14 -196 -6 -196 L40 -196 Q48 -196 48 -188 L44 -64 Q43 -56 34 -56 L14 -44 Z', // Cleaver
  'M-12 -44 Q-26 -130 10 -226 Q46 -150 22 -44 Z', // Curved knife
  'M-8 -44 Q-18 -150 2 -250 Q20 -230 20 -200 Q8 -130 12 -44 Z', // Long knife
] as const;

interface KnifeColors {
  readonly bladeColor: Color;
  readonly gripColor: Color;
  readonly guardColor: Color;
}

/** Colours of the knives. Four levels share a set. */
const colorSets: readonly KnifeColors[] = [
  { bladeColor: '#b9c4cf', gripColor: '#a8693a', guardColor: '#7c8894' },
  { bladeColor: '#e6f2fb', gripColor: '#3f78c9', guardColor: '#f2b84a' },
  { bladeColor: '#ffd95c', gripColor: '#c8413c', guardColor: '#ff9e3c' },
  { bladeColor: '#7ff0cc', gripColor: '#7a4fc9', guardColor: '#d9b8ff' },
  { bladeColor: '#ff8f6b', gripColor: '#3c3650', guardColor: '#fff07a' },
];
const LEVELS_PER_COLOR_SET = 4;

const [KNIFE_WIDTH, HEIGHT_ABOVE_HAND, HEIGHT_BELOW_HAND] = [124, 262, 64];

/** Draws a knife with the hand at the origin. The picture is only as large as the knife, so that it can be centred. */
function drawKnife(level: number): Art {
  const bladePath = bladePaths[level % bladePaths.length]!;
  const { bladeColor: color, gripColor, guardColor } = colorSets[Math.floor(level / LEVELS_PER_COLOR_SET)]!;
  const svg =
    shadedPath(bladePath, color, {
      depth: 0,
      inside:
        line('M-7 -40 L-7 -260', darker(color, 0.2), 9) + line('M5 -66 L7 -130', lighter(color, 0.75), 5),
    }) +
    box(-10, -40, 20, 96, 10, gripColor, outlined) +
    line('M-4 -26 L-4 40', lighter(gripColor, 0.3), 4) +
    [0, 24].map((y) => disc(2, y, 3, guardColor)).join('') +
    box(-24, -50, 50, 14, 7, guardColor, fineline);
  const { x, y, width, height } = visibleBoundsOf(svg);
  return artAt(x, y, width, height, svg);
}

/** Scale of a knife's picture. Better knives are larger and cut more at once. */
const knifeScaleOf = (level: number): number => 0.72 + level * 0.03;

/**
 * Component ids of the knives that other code finds by their id. The keys are the component names: `Knife9` is the knife
 * of level 10.
 */
const fixedComponentIds: Readonly<Record<string, string>> = {
  Knife9: 'th9tp5',
  Knife13: 'rqqxxp',
  Knife16: 'rqqxxm',
};

const levelsWithPicture = DivaZaveKnifeLevels.slice(0, colorSets.length * LEVELS_PER_COLOR_SET);
const knifeArts = levelsWithPicture.map(({ Level }) => drawKnife(Level));

export const knives: readonly ComponentSource[] = levelsWithPicture.map(({ res, Level }) => {
  const scale = knifeScaleOf(Level);
  const [width, height] = [KNIFE_WIDTH * scale, (HEIGHT_ABOVE_HAND + HEIGHT_BELOW_HAND) * scale];
  const handPosition = { x: width / 2, y: HEIGHT_ABOVE_HAND * scale };
  const bladeCorners = new Area(bladePaths[Level % bladePaths.length]!).corners;
  return component(res, width, height, {
    id: fixedComponentIds[res],
    anchor: [0.5, HEIGHT_ABOVE_HAND / (HEIGHT_ABOVE_HAND + HEIGHT_BELOW_HAND)],
    parts: [
      picture(knifeArts[Level]!, { name: 'knife', ...handPosition, scaleX: scale, scaleY: scale }),
      ...bladeCorners.map(({ x, y }) =>
        shape('none', { x: handPosition.x + x * scale, y: handPosition.y + y * scale }),
      ),
    ],
  });
});

export const knifeIcons: Readonly<Record<string, Art>> = Object.fromEntries(
  levelsWithPicture.map(({ img, Level }) => [img, knifeArts[Level]!]),
);
