import type { Art, Color, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  darker,
  disc,
  evenly,
  groundTile,
  lettering,
  lighter,
  line,
  mix,
  moved,
  oval,
  path,
  picture,
  ribbon,
  rimmed,
  shape,
  stroke,
  text,
} from '#kit';
import { temple } from '../palette.ts';
import type { Area } from './walls.ts';

// What lies flat: nobody stumbles over it.

const leaf = (color: Color): Art =>
  artAt(
    -14,
    -10,
    28,
    20,
    path('M-11 4 Q-6 -8 11 -5 Q6 8 -11 4z', color) + line('M-9 3 L7 -3', darker(color, 0.25), 2),
  );
const leaves = [leaf('#d9622f'), leaf('#e8a33a'), leaf('#c23f33')];

export const strewn = (count: number, area: Area): PartSource[] =>
  evenly(count, area).map((at, i) => picture(leaves[i % 3]!, { ...at, angle: (i * 67) % 360 }));

export const slabs = groundTile(temple, 'stone');
export const sand = groundTile(temple, 'sand');
export const mats = groundTile(temple, 'mats');
const EDGE = darker(temple.stone, 0.26);

const EDGE_PX = 8;
/** Areas that touch are one floor. */
export const floor = (tile: Art, ...areas: readonly Area[]): PartSource[] => [
  ...areas.map(([x, y, width, height]) =>
    shape('rect', {
      x: x - EDGE_PX,
      y: y - EDGE_PX,
      width: width + EDGE_PX * 2,
      height: height + EDGE_PX * 2,
      color: EDGE,
      radius: 14,
    }),
  ),
  ...areas.map(([x, y, width, height]) => picture(tile, { x, y, width, height, tiled: true })),
];

const KERB = { width: 40, height: 128 } as const;
const kerbStones: Art = art(
  KERB.width,
  KERB.height,
  box(0, 0, KERB.width, KERB.height, 0, EDGE) +
    [
      [0, 54],
      [54, 40],
      [94, 34],
    ]
      .map(
        ([y = 0, height = 0]) =>
          box(5, y + 2, KERB.width - 10, height - 4, 7, temple.stone) +
          line(`M12 ${y + 8} H${KERB.width - 14}`, lighter(temple.stone, 0.4), 4),
      )
      .join(''),
);
/** Where one ground meets the next. */
export const kerb = (x: number, y: number, height: number): PartSource =>
  picture(kerbStones, { x: x - KERB.width / 2, y, width: KERB.width, height, tiled: true });

/** How much lower than wide a round looks that lies on the ground. */
const FLAT = 0.62;

/** A round of stones, where something happens. */
export const round = (x: number, y: number, r: number, color: Color): PartSource[] => {
  const ellipse = (by: number, of: Color): PartSource =>
    shape('ellipse', {
      x: x - r * by,
      y: y - r * by * FLAT,
      width: r * by * 2,
      height: r * by * 2 * FLAT,
      color: of,
    });
  return [
    ellipse(1.06, darker(color, 0.3)),
    ellipse(1, color),
    ellipse(0.82, lighter(color, 0.22)),
    ellipse(0.76, color),
  ];
};

/** From heaven around to the lake, as the old book has them: a 1 is a whole bar, the last one lies innermost. */
const trigrams = [0b111, 0b110, 0b010, 0b100, 0b000, 0b001, 0b101, 0b011] as const;
const BAR = { length: 96, width: 15, apart: 28 } as const;
const trigram = (bars: number, degrees: number, color: Color): Art => {
  const half = BAR.length / 2;
  const bar = (i: number) => {
    const y = (1 - i) * BAR.apart;
    return bars & (1 << i) ? `M${-half} ${y} H${half}` : `M${-half} ${y} H-12 M12 ${y} H${half}`;
  };
  const signs = moved(0, 0, line(bar(0) + bar(1) + bar(2), color, BAR.width), degrees);
  return artAt(-70, -46, 140, 92, `<g transform="scale(1 ${FLAT})">${signs}</g>`);
};

/** Eight signs around the middle of a round, for those who fight there. */
export const eightSigns = (x: number, y: number, r: number, color: Color): PartSource[] =>
  trigrams.map((bars, i) => {
    const angle = (i * Math.PI) / 4;
    return picture(trigram(bars, i * 45, lighter(color, 0.3)), {
      x: x + Math.sin(angle) * r * 0.56,
      y: y - Math.cos(angle) * r * 0.56 * FLAT,
    });
  });

/** Sand that somebody has raked this morning, round after round. */
export const raked: Art = artAt(
  -230,
  -120,
  460,
  240,
  [
    [-90, 10, 5],
    [92, -18, 4],
  ]
    .map(([x = 0, y = 0, rings = 0]) =>
      Array.from({ length: rings }, (_, i) => {
        const r = 24 + i * 22;
        return oval(x, y, r, r * 0.55, 'none', stroke(darker(temple.ground, 0.16), 5));
      }).join(''),
    )
    .join(''),
);

/** A word on the ground, in the colour of the round on which it lies. */
export const written = (word: string, color: Color): Art =>
  artAt(-150, -100, 300, 200, lettering(0, 62, 170, word, mix(color, '#ffffff', 0.4)));

export const sign = (words: string, x: number, y: number): PartSource[] => {
  const width = words.length * 38 + 116;
  const cloth = ribbon(temple.main, temple.round);
  return [
    picture(cloth, { x: x - width / 2, y, width, anchor: [0, 0], scaleY: 0.8 }),
    text(words, { x: x - width / 2, y, width, height: 56, ...rimmed(temple.main, 32) }),
  ];
};

export const arrow: Art = artAt(
  -56,
  -36,
  112,
  72,
  path('M-50 -14 H4 V-32 L50 0 L4 32 V14 H-50z', lighter(temple.stone, 0.35), stroke(EDGE, 4)),
);

const YIN = '#6a4a3c';
export const yinYang: Art = artAt(
  -90,
  -60,
  180,
  120,
  `<g transform="scale(1 ${FLAT})">${
    disc(0, 0, 84, '#f3e6cc') +
    path('M0 -84 A84 84 0 0 1 0 84 A42 42 0 0 1 0 0 A42 42 0 0 0 0 -84z', YIN) +
    disc(0, -42, 12, YIN) +
    disc(0, 42, 12, '#f3e6cc')
  }</g>`,
);
