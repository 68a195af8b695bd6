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
const [SIZE, EDGE] = [160, 60];

/** The board on which everything is cut. */
function cuttingBoard(): Art {
  const light = lighter(wood, 0.42);
  const plank = (inset: number, fill: string, r: number, drop = 0) =>
    `<rect x="${inset}" y="${inset}" width="${SIZE - inset * 2}" height="${SIZE - inset * 2 - drop}" rx="${r}" fill="${fill}"/>`;
  return nineSlice(
    SIZE,
    SIZE,
    plank(0, '#2a1408', 46).replace('/>', ' opacity=".25"/>') +
      plank(6, OUTLINE, 42, 6) +
      plank(11, darker(wood, 0.1), 38, 6) +
      plank(11, light, 38, 18) +
      plank(24, darker(light, 0.1), 28, 18) +
      plank(28, lighter(light, 0.12), 25, 18),
    EDGE,
  );
}

const [LEFT, TOP, WIDTH, HEIGHT] = [40, 84, 1200, 560];

const GRAIN = [
  [110, 170, 420],
  [700, 214, 380],
  [240, 300, 260],
  [860, 392, 240],
  [130, 470, 520],
  [640, 556, 420],
] as const;

const PLANK = 90;
const [oak, GROOVE] = ['#9a6238', '#5f3719'] as const;

/** Long boards from side to side, with a light edge on each and few joints. */
const planks: readonly PartSource[] = [
  shape('rect', { width: 1280, height: 720, color: GROOVE, pin: ['stretch', 'stretch'] }),
  ...Array.from({ length: 720 / PLANK }, (_, i): PartSource[] => {
    const [color, y] = [i % 2 ? oak : darker(oak, 0.07), i * PLANK];
    const across = { x: 0, width: 1280, pin: ['stretch', 'start'] } as const;
    return [
      shape('rect', { ...across, y, height: PLANK - 4, color }),
      shape('rect', { ...across, y, height: 5, color: lighter(oak, 0.14) }),
      shape('rect', {
        x: 460 + ((i * 530) % 600),
        y,
        width: 4,
        height: PLANK,
        color: GROOVE,
        ...pinnedCenter,
      }),
    ];
  }).flat(),
];

/** The galley's table with its board, as wide as the screen: one child. */
export const table = (name: string): PartSource =>
  place(
    component(name, 1280, 720, {
      parts: [
        ...planks,
        cover(cuttingBoard(), LEFT, TOP, WIDTH, HEIGHT, { pin: ['stretch', 'start'] }),
        ...GRAIN.map(([x, y, width]) =>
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
          { x: LEFT + WIDTH - 64, y: TOP + HEIGHT / 2, ...pinnedRight },
        ),
      ],
    }),
    { name: 'table', pin: ['stretch', 'stretch'] },
  );
