import type { Art, Color, PartSource } from '#kit';
import {
  art,
  darker,
  filledPath,
  groundTile,
  lettering,
  outlined,
  oval,
  picture,
  shape,
  stroke,
  strokedPath,
} from '#kit';
import { camp } from '../../palette.ts';

/** The meadow on which the camp lies. */
export const grass = groundTile({ ...camp, ground: '#a9c46c' }, 'grass');

export const MAP = { width: 2240, height: 1440 } as const;

const EDGE = darker(camp.ground, 0.12);

interface Place {
  readonly kind: 'ellipse' | 'rect';
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Where paws have worn the grass away: around whatever is used, and between. */
const worn: readonly Place[] = [
  { kind: 'rect', x: 640, y: 570, width: 960, height: 220 },
  { kind: 'rect', x: 1060, y: 250, width: 130, height: 920 },
  { kind: 'rect', x: 1060, y: 1040, width: 480, height: 130 },
  { kind: 'ellipse', x: 760, y: 480, width: 720, height: 480 },
  { kind: 'ellipse', x: 130, y: 350, width: 650, height: 500 },
  { kind: 'ellipse', x: 1460, y: 330, width: 680, height: 500 },
  { kind: 'ellipse', x: 1440, y: 940, width: 640, height: 370 },
];
const patch = ({ kind, x, y, width, height }: Place, edge: number, color: Color): PartSource =>
  shape(kind, {
    x: x - edge,
    y: y - edge,
    width: width + edge * 2,
    height: height + edge * 2,
    color,
    radius: 44 + edge,
  });

const pad: Art = art(
  330,
  230,
  oval(165, 115, 160, 110, '#8f959c', outlined) +
    oval(165, 111, 154, 103, '#a9afb6') +
    oval(165, 111, 122, 80, 'none', stroke('#ffe07a', 9)) +
    lettering(165, 152, 118, 'H', '#ffe07a'),
);

const PITCH = { width: 560, height: 340 } as const;
const CHALK = '#f2f7e6';
const chalk = (way: string) => strokedPath(CHALK, 6, way);

/** Where the cats play football. */
const pitch = shape('drawing', {
  x: 170,
  y: 940,
  ...PITCH,
  paths: [
    [`M0 0 H${PITCH.width} V${PITCH.height} H0z`, '#86b95b', '#6a9a46', 8],
    ...[70, 210, 350].map((x) => filledPath('#91c566', `M${x} 4 h70 v332 h-70z`)),
    chalk('M26 26 H534 V314 H26z M280 26 V314'),
    chalk('M332 170 a52 52 0 1 1 -104 0 a52 52 0 1 1 104 0z'),
    chalk('M26 100 H90 V240 H26 M534 100 H470 V240 H534'),
  ],
});

/** All that lies flat on the ground, from below to above. */
export const ground: readonly PartSource[] = [
  picture(grass, { ...MAP, tiled: true }),
  ...worn.map((place) => patch(place, 10, EDGE)),
  ...worn.map((place) => patch(place, 0, camp.ground)),
  pitch,
  picture(pad, { x: 1590, y: 1010 }),
];
