import type { Art, PartSource } from '#kit';
import {
  artAt,
  Chance,
  darker,
  disc,
  lighter,
  line,
  OUTLINE_WIDTH,
  oval,
  picture,
  platformLooks,
  times,
} from '#kit';
import { islands } from '../palette.ts';

/** Height at which the sea begins. */
const SEA_Y = 660;
/** Smaller walls have no decorations. */
const MIN_WALL_SIZE = { width: 280, height: 200 } as const;
/** Average distance between two decorations. */
const DECORATION_SPACING = 170;
/** Height of the layer of grass or stone at the top of a wall. */
const TOP_LAYER_HEIGHT = 34;

const ivyGreen = darker(islands.leaf, 0.08);

/** Draws ivy that hangs from the upper edge. The strand in the middle is the longest. */
function ivy(length: number): Art {
  const strands = [0.45, 0.8, 1, 0.62, 0.35].map((lengthShare, i) => ({
    x: (i - 2) * 24,
    strandLength: length * lengthShare,
  }));
  return artAt(
    -70,
    -4,
    140,
    length + 24,
    strands
      .map(({ x, strandLength: down }, i) => {
        const leaves = times(Math.floor(down / 20), (leaf) => {
          const side = leaf % 2 ? 9 : -9;
          const green = (leaf + i) % 3 ? ivyGreen : lighter(ivyGreen, 0.2);
          return oval(x + side, 10 + leaf * 20, 12, 9, green);
        });
        return line(`M${x} 0 V${down}`, darker(ivyGreen, 0.25), 4) + leaves;
      })
      .join(''),
  );
}

const { bodyColor: landColor } = platformLooks.grass(islands);
const fossilColor = lighter(landColor, 0.3);
/** A fossil from the time when the islands were below the sea. */
const ammonite: Art = artAt(
  -40,
  -40,
  80,
  80,
  disc(0, 0, 36, fossilColor) +
    line(
      'M0 0 q8 -10 14 0 q2 16 -14 16 q-20 -2 -20 -20 q4 -22 26 -20 q24 6 20 30',
      darker(landColor, 0.12),
      5,
    ) +
    times(7, (i) => {
      const angle = (i / 7) * Math.PI * 2;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      return line(`M${x * 25} ${y * 25} L${x * 33} ${y * 33}`, darker(landColor, 0.12), 4);
    }),
);
const starfish: Art = artAt(
  -36,
  -36,
  72,
  72,
  times(5, (i) => {
    const angle = (i / 5) * Math.PI * 2 - 1.3;
    return line(`M0 0 L${Math.cos(angle) * 24} ${Math.sin(angle) * 24}`, fossilColor, 15);
  }) + disc(0, 0, 4, darker(landColor, 0.12)),
);

/** Decorates a large wall: stone with ivy, earth with fossils. */
export function wallDecorations(material: 'grass' | 'stone', y: number, width: number): PartSource[] {
  const height = SEA_Y - y;
  if (width < MIN_WALL_SIZE.width || height < MIN_WALL_SIZE.height) return [];
  const random = new Chance(width + y);
  const decorationXs = Array.from(
    { length: Math.floor(width / DECORATION_SPACING) },
    (_, i) => (i + random.between(0.35, 0.75)) * DECORATION_SPACING,
  );
  if (material === 'stone')
    return decorationXs.map((x) =>
      picture(ivy(Math.round(random.between(0.25, 0.55) * height)), {
        x,
        y: TOP_LAYER_HEIGHT - OUTLINE_WIDTH,
      }),
    );
  return decorationXs.map((x, i) =>
    picture(i % 2 ? starfish : ammonite, {
      x,
      y: TOP_LAYER_HEIGHT + random.between(0.25, 0.7) * (height - TOP_LAYER_HEIGHT),
    }),
  );
}
