import type { Art, Color, ComponentSource } from '#kit';
import {
  art,
  component,
  darker,
  disc,
  fineline,
  label,
  lighter,
  line,
  moved,
  OUTLINE,
  picture,
  place,
  solid,
  times,
} from '#kit';

/** From the grip to the tip, px. */
const LENGTH = 156;
/** Rods lie across their square picture; the grip is here. */
const SIZE = 148;
const GRIP = { x: 26, y: SIZE - 26 } as const;

interface RodLook {
  readonly pole: Color;
  readonly grip: Color;
  /** Knots of a cane, or rings of a finer one. */
  readonly rings: Color;
  readonly reel?: Color;
  readonly glow?: Color;
}

const looks: readonly RodLook[] = [
  { pole: '#b9a050', grip: '#8f7434', rings: '#7a6228' },
  { pole: '#8fae58', grip: '#b5713a', rings: '#5f7d34' },
  { pole: '#e9e2d0', grip: '#3f78c9', rings: '#3f78c9', reel: '#9fb0c0' },
  { pole: '#4a4a58', grip: '#d8503e', rings: '#d8503e', reel: '#dfe9f2' },
  { pole: '#4fc08a', grip: '#2b7a5c', rings: '#eafff2', reel: '#f2d27a' },
  { pole: '#f0603a', grip: '#8c2a2c', rings: '#ffd23c', reel: '#ffb02e', glow: '#ff9a3c' },
  { pole: '#9fe0ff', grip: '#3f7fd0', rings: '#ffffff', reel: '#e8f8ff', glow: '#8fdcff' },
  { pole: '#ffc531', grip: '#c8362e', rings: '#fff3b0', reel: '#ff7a3c', glow: '#ffe27a' },
];

function rodPicture({ pole, grip, rings, reel, glow }: RodLook): Art {
  const tapered = `M0 -5 Q90 -5 ${LENGTH} -1 L${LENGTH} 2 Q90 4 0 5 Z`;
  const rod =
    (glow ? line(`M30 0 L${LENGTH - 4} 0`, glow, 15, 0.45) : '') +
    solid(tapered, pole, { line: 3 }) +
    times(4, (i) => line(`M${52 + i * 26} ${i * 0.6 - 4} V${5 - i * 0.7}`, rings, 4)) +
    solid('M-20 -6 L26 -6 L26 6 L-20 6 Z', grip, {
      line: 3,
      inside: line('M-14 -2 H20', lighter(grip, 0.4), 3),
    }) +
    (reel ? disc(36, 12, 10, darker(reel, 0.25), fineline) + disc(36, 12, 4.5, reel) : '') +
    disc(LENGTH, 0.5, 3, OUTLINE);
  return art(SIZE, SIZE, moved(GRIP.x, GRIP.y, rod, -45));
}

/** "yg1" to "yg8", by the ids of the table. */
export const rodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  looks.map((look, i) => [`yg${i + 1}`, rodPicture(look)]),
);

const tip = component('RodTip', 2, 2, { hollow: true, parts: [] });

/** The rod in the angler's hand: it lies flat to the right and turns around its grip. */
export const RodComp: ComponentSource = label('RodComp', LENGTH, 12, {
  hollow: true,
  anchor: [0, 0.5],
  parts: [
    picture(rodPictures.yg1!, {
      name: 'icon',
      y: 6,
      angle: 45,
      anchor: [GRIP.x / SIZE, GRIP.y / SIZE],
    }),
    place(tip, { name: 'tip', index: 1, x: LENGTH, y: 6 }),
  ],
});
