import type { Art, PartSource } from '#kit';
import {
  component,
  cover,
  darker,
  disc,
  lighter,
  nineSlice,
  OUTLINE,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  shape,
} from '#kit';
import { openSea } from '../../palette.ts';

const { wood } = openSea;
const [BOARD_ART_SIZE, BOARD_CORNER_SIZE] = [160, 60];

/** The wooden cutting board, which stretches with the screen. */
function cuttingBoard(): Art {
  const light = lighter(wood, 0.42);
  const roundedSquare = (inset: number, fill: string, r: number, bottomInset = 0) =>
    `<rect x="${inset}" y="${inset}" width="${BOARD_ART_SIZE - inset * 2}" height="${BOARD_ART_SIZE - inset * 2 - bottomInset}" rx="${r}" fill="${fill}"/>`;
  return nineSlice(
    BOARD_ART_SIZE,
    BOARD_ART_SIZE,
    roundedSquare(0, '#2a1408', 46).replace('/>', ' opacity=".25"/>') +
      roundedSquare(6, OUTLINE, 42, 6) +
      roundedSquare(11, darker(wood, 0.1), 38, 6) +
      roundedSquare(11, light, 38, 18) +
      roundedSquare(24, darker(light, 0.1), 28, 18) +
      roundedSquare(28, lighter(light, 0.12), 25, 18),
    BOARD_CORNER_SIZE,
  );
}

const [BOARD_LEFT, BOARD_TOP, BOARD_WIDTH, BOARD_HEIGHT] = [40, 84, 1200, 560];

/** X, y and width of the lines in the wood of the cutting board, px. */
const GRAIN_LINES = [
  [110, 170, 420],
  [700, 214, 380],
  [240, 300, 260],
  [860, 392, 240],
  [130, 470, 520],
  [640, 556, 420],
] as const;

const PLANK_HEIGHT = 90;
const [PLANK_COLOR, GROOVE_COLOR] = ['#9a6238', '#5f3719'] as const;

/** Long planks across the table, with a light upper edge and a few joints. */
const tablePlanks: readonly PartSource[] = [
  shape('rect', { width: 1280, height: 720, color: GROOVE_COLOR, pin: ['stretch', 'stretch'] }),
  ...Array.from({ length: 720 / PLANK_HEIGHT }, (_, i): PartSource[] => {
    const [color, y] = [i % 2 ? PLANK_COLOR : darker(PLANK_COLOR, 0.07), i * PLANK_HEIGHT];
    const fullWidth = { x: 0, width: 1280, pin: ['stretch', 'start'] } as const;
    return [
      shape('rect', { ...fullWidth, y, height: PLANK_HEIGHT - 4, color }),
      shape('rect', { ...fullWidth, y, height: 5, color: lighter(PLANK_COLOR, 0.14) }),
      shape('rect', {
        x: 460 + ((i * 530) % 600),
        y,
        width: 4,
        height: PLANK_HEIGHT,
        color: GROOVE_COLOR,
        ...pinnedCenter,
      }),
    ];
  }).flat(),
];

/**
 * The table with its cutting board, as wide as the screen. It is a single part, because the child indices in its
 * windows are fixed.
 */
export const cuttingTable = (name: string): PartSource =>
  place(
    component(name, 1280, 720, {
      parts: [
        ...tablePlanks,
        cover(cuttingBoard(), BOARD_LEFT, BOARD_TOP, BOARD_WIDTH, BOARD_HEIGHT, {
          pin: ['stretch', 'start'],
        }),
        ...GRAIN_LINES.map(([x, y, width]) =>
          shape('rect', {
            x,
            y,
            width,
            height: 4,
            radius: 2,
            color: darker(wood, 0.02),
            alpha: 0.25,
            ...pinnedCenter,
          }),
        ),
        picture(
          {
            x: -24,
            y: -24,
            width: 48,
            height: 48,
            svg: disc(0, 0, 20, darker(wood, 0.35)) + disc(0, 4, 16, '#3f2412'),
          },
          { x: BOARD_LEFT + BOARD_WIDTH - 64, y: BOARD_TOP + BOARD_HEIGHT / 2, ...pinnedRight },
        ),
      ],
    }),
    { name: 'table', pin: ['stretch', 'stretch'] },
  );
