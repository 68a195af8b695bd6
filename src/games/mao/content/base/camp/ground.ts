/*
 * Builds the flat ground of the base map: tiled grass, trampled earth, the football pitch and the
 * helipad. The list at the end puts them together, and its order decides what covers what. The
 * grass tile also serves as the backdrop of windows, so a change to it shows there too.
 */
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

export const grass = groundTile({ ...camp, ground: '#a9c46c' }, 'grass');

export const MAP_SIZE = { width: 2240, height: 1440 } as const;

const PATH_EDGE_COLOR = darker(camp.ground, 0.12);

interface GroundArea {
  readonly kind: 'ellipse' | 'rect';
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Where the grass is trampled: around buildings and along the paths between them. */
const trampledAreas: readonly GroundArea[] = [
  { kind: 'rect', x: 640, y: 570, width: 960, height: 220 },
  { kind: 'rect', x: 1060, y: 250, width: 130, height: 920 },
  { kind: 'rect', x: 1060, y: 1040, width: 480, height: 130 },
  { kind: 'ellipse', x: 760, y: 480, width: 720, height: 480 },
  { kind: 'ellipse', x: 130, y: 350, width: 650, height: 500 },
  { kind: 'ellipse', x: 1460, y: 330, width: 680, height: 500 },
  { kind: 'ellipse', x: 1440, y: 940, width: 640, height: 370 },
];
/**
 * Widens an area by the edge on every side. Edges of 10 are drawn for all areas before any area is
 * filled, so overlapping areas merge without lines between them. The first rectangle, 960 by 220
 * at (640, 570), gets an edge shape of 980 by 240 at (630, 560).
 */
const areaShape = ({ kind, x, y, width, height }: GroundArea, edgeWidth: number, color: Color): PartSource =>
  shape(kind, {
    x: x - edgeWidth,
    y: y - edgeWidth,
    width: width + edgeWidth * 2,
    height: height + edgeWidth * 2,
    color,
    radius: 44 + edgeWidth,
  });

const helipad: Art = art(
  330,
  230,
  oval(165, 115, 160, 110, '#8f959c', outlined) +
    oval(165, 111, 154, 103, '#a9afb6') +
    oval(165, 111, 122, 80, 'none', stroke('#ffe07a', 9)) +
    lettering(165, 152, 118, 'H', '#ffe07a'),
);

const PITCH_SIZE = { width: 560, height: 340 } as const;
const CHALK_COLOR = '#f2f7e6';
const chalkLine = (d: string) => strokedPath(CHALK_COLOR, 6, d);

/**
 * The stripes and chalk lines are written for 560 by 340 and don't follow PITCH_SIZE. The goal
 * lines at x 26 and 534 land at 196 and 704 on the map, where the two goals stand.
 */
const footballPitch = shape('drawing', {
  x: 170,
  y: 940,
  ...PITCH_SIZE,
  paths: [
    [`M0 0 H${PITCH_SIZE.width} V${PITCH_SIZE.height} H0z`, '#86b95b', '#6a9a46', 8],
    ...[70, 210, 350].map((x) => filledPath('#91c566', `M${x} 4 h70 v332 h-70z`)),
    chalkLine('M26 26 H534 V314 H26z M280 26 V314'),
    chalkLine('M332 170 a52 52 0 1 1 -104 0 a52 52 0 1 1 104 0z'),
    chalkLine('M26 100 H90 V240 H26 M534 100 H470 V240 H534'),
  ],
});

/** Everything flat on the ground, in drawing order. */
export const campGroundParts: readonly PartSource[] = [
  picture(grass, { ...MAP_SIZE, tiled: true }),
  ...trampledAreas.map((area) => areaShape(area, 10, PATH_EDGE_COLOR)),
  ...trampledAreas.map((area) => areaShape(area, 0, camp.ground)),
  footballPitch,
  picture(helipad, { x: 1590, y: 1010 }),
];
