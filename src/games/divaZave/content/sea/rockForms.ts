import type { Art } from '#kit';
import { coral, moved, seaweed } from '#kit';
import { anemone, barnacles, sponge, starfish } from './rockAnimals.ts';

export type Corner = readonly [x: number, y: number];

export interface RockForm {
  readonly width: number;
  readonly height: number;
  /** Clockwise, starting with the corners along the top from left to right. */
  readonly corners: readonly Corner[];
  /** Number of corners along the top, where plants grow. */
  readonly topCornerCount: number;
  /** Paths of the sides that are in the shade, from back to front. */
  readonly shadedSides: readonly string[];
  /** Path of the lines between the layers of stone. */
  readonly layerLines: string;
  /** SVG text of the plants on top. */
  readonly plants: string;
  /** SVG text of the animals on the sides. */
  readonly animals: string;
}

const CORAL_PINK = '#ff8fa6';
const AMBER = '#ffc05e';

/** Places a plant on a rock. */
const drawPlant = (plant: Art, x: number, y: number, plantScale: number, turnDegrees = 0) =>
  moved(x, y, plant.svg, turnDegrees, plantScale);

/** Three rocks that appear at all depths, some of them mirrored. */
export const rockForms = {
  /** An overhanging shelf */
  ledge: {
    width: 360,
    height: 150,
    corners: [
      [6, 56],
      [28, 28],
      [96, 18],
      [156, 26],
      [236, 10],
      [322, 24],
      [354, 54],
      [334, 88],
      [268, 100],
      [240, 134],
      [150, 146],
      [108, 114],
      [38, 100],
    ],
    topCornerCount: 7,
    shadedSides: [
      'M0 78 L60 88 L130 80 L214 92 L290 78 L360 62 V160 H0z',
      'M96 112 L160 118 L222 106 L276 98 L250 160 H100z',
    ],
    layerLines: 'M40 66 h46 M118 62 h22 M196 68 h60 M284 60 h26 M150 130 h44',
    plants:
      drawPlant(coral(CORAL_PINK), 92, 30, 0.8) +
      drawPlant(seaweed('#5fc98a', 1), 262, 26, 0.62) +
      sponge(198, 24, AMBER),
    animals: starfish(302, 66, '#ff9b6a') + barnacles(54, 76),
  },
  /** Two joined columns of different height */
  pillar: {
    width: 180,
    height: 330,
    corners: [
      [22, 118],
      [38, 60],
      [58, 14],
      [104, 8],
      [122, 52],
      [124, 112],
      [152, 122],
      [170, 160],
      [160, 226],
      [174, 280],
      [150, 322],
      [40, 324],
      [8, 282],
      [20, 214],
      [8, 168],
    ],
    topCornerCount: 8,
    shadedSides: [
      'M104 0 L92 66 L104 132 L88 190 L112 250 L96 330 H190 V0z',
      'M0 214 L40 226 L88 212 L130 228 L180 216 V240 L130 250 L86 234 L40 246 L0 236z',
      'M150 120 L136 180 L150 240 L138 330 H190 V120z',
    ],
    layerLines: 'M50 96 h30 M34 160 h34 M52 184 h18 M40 272 h36 M62 296 h20 M118 272 h18',
    plants: drawPlant(coral(AMBER), 78, 20, 0.62) + drawPlant(seaweed('#7ad0b0', 4), 146, 130, 0.56),
    animals: starfish(50, 204, CORAL_PINK) + barnacles(112, 172),
  },
  /** A block with a step on one side */
  boulder: {
    width: 230,
    height: 190,
    corners: [
      [8, 108],
      [22, 76],
      [66, 66],
      [82, 22],
      [132, 8],
      [186, 22],
      [206, 66],
      [222, 112],
      [204, 158],
      [140, 182],
      [52, 176],
      [18, 148],
    ],
    topCornerCount: 7,
    shadedSides: [
      'M0 124 L50 132 L104 120 L150 132 L230 112 V200 H0z',
      'M170 16 L158 70 L176 120 L160 190 H240 V20z',
    ],
    layerLines: 'M96 66 h38 M42 106 h26 M112 94 h20 M60 154 h40 M122 160 h18',
    plants: drawPlant(coral(CORAL_PINK), 134, 18, 0.7, 6) + drawPlant(seaweed('#5fc98a', 2), 40, 84, 0.5),
    animals: anemone(196, 78, '#ffd9a0') + barnacles(76, 112),
  },
} satisfies Record<string, RockForm>;

export type RockFormName = keyof typeof rockForms;
