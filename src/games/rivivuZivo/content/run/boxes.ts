import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  box,
  component,
  darker,
  disc,
  fineline,
  groundShadow,
  icon,
  lighter,
  line,
  outlined,
  path,
  picture,
  pingPongSteps,
  slab,
  spark,
} from '#kit';
import { videoMark } from './videoMark.ts';

/** Size of the area in which a player can open a box. Most of the area is in front of the box. */
const BOX_AREA_WIDTH = 120;
const BOX_AREA_HEIGHT = 150;
/** Position of the box itself in that area: the middle of its lower edge. */
export const BOX_BASE = { x: 60, y: 92 } as const;

/** Draws a box: empty or still closed. The origin is the middle of its lower edge. */
type DrawBox = (empty: boolean) => string;

const INSIDE_COLOR = '#3b3038';
const GOLD = '#ffd34f';

const boxBody = (width: number, height: number, color: Color) =>
  groundShadow(width / 2 + 4, 9) + slab(-width / 2, -height, width, height + 2, 7, color);

/** A cupboard. Its door is open when the cupboard is empty. */
const cupboard =
  (width: number, height: number, color: Color, details = ''): DrawBox =>
  (empty) => {
    const [doorX, doorWidth] = [-width / 2 + 7, width - 14];
    const hole = box(doorX, -height + 9, doorWidth, height - 15, 3, INSIDE_COLOR, fineline);
    const openDoor = path(
      `M${doorX} ${-height + 9} L${doorX - 15} ${-height + 18} V8 L${doorX} -6z`,
      lighter(color, 0.12),
      fineline,
    );
    const shelf = line(`M${doorX + 5} ${-height / 2} h${doorWidth - 10}`, lighter(INSIDE_COLOR, 0.25), 4);
    const door =
      box(doorX, -height + 9, doorWidth, height - 15, 3, lighter(color, 0.14), fineline) +
      disc(doorX + doorWidth - 8, -height / 2 + 4, 4, GOLD, fineline) +
      details;
    return boxBody(width, height, color) + (empty ? hole + shelf + openDoor : door);
  };

/** A case with a lid. The lid is open when the case is empty. */
const boxWithLid =
  (width: number, height: number, color: Color, details = '', lid: Color = lighter(color, 0.2)): DrawBox =>
  (empty) => {
    const halfWidth = width / 2;
    const openLid = path(
      `M${-halfWidth} ${-height} L${-halfWidth + 6} ${-height - 26} H${halfWidth - 6} L${halfWidth} ${-height}z`,
      darker(lid, 0.15),
      outlined,
    );
    const hole = box(-halfWidth + 4, -height - 4, width - 8, 12, 5, INSIDE_COLOR, outlined);
    const closedLid =
      slab(-halfWidth - 3, -height - 14, width + 6, 24, 7, lid) +
      box(-8, -height + 2, 16, 16, 4, GOLD, fineline) +
      details;
    return (empty ? openLid : '') + boxBody(width, height, color) + (empty ? hole : closedLid);
  };

const boxDrawings = {
  desk: cupboard(82, 58, '#d9a05f', line('M-26 -30 h52', '#a8713a', 4)),
  schoolbag: boxWithLid(58, 46, '#e8604f', path('M-16 -26 h32 v22 h-32z', '#ffb38a', fineline), '#f08a6a'),
  locker: cupboard(58, 84, '#5c9bd6', line('M-14 -64 h24 M-14 -56 h24', '#3d6fa0', 4)),
  crate: boxWithLid(74, 46, '#c98a4a', line('M-28 -28 L28 -6 M28 -28 L-28 -6', '#94602c', 5)),
  bin: boxWithLid(56, 56, '#5fb56a', line('M-14 -34 V-8 M0 -34 V-8 M14 -34 V-8', '#3f8a4c', 5)),
  fridge: cupboard(62, 88, '#dfeaf0', line('M-20 -48 h40', '#9db4c2', 4)),
  carton: boxWithLid(76, 46, '#d8ab72', path('M-9 -30 h18 v30 h-18z', '#f2dcae'), '#e8c48f'),
  suitcase: boxWithLid(78, 44, '#8f6cc9', line('M-24 -32 V-4 M24 -32 V-4', '#5d4391', 6)),
  safe: cupboard(
    74,
    68,
    '#7d8b99',
    disc(-6, -34, 13, '#c8d3dc', fineline) + line('M-6 -42 v16 M-14 -34 h16', '#55616d', 4),
  ),
  chest: boxWithLid(82, 44, '#a8622c', line('M-27 -32 V-4 M27 -32 V-4', GOLD, 8)),
  gift: boxWithLid(70, 50, '#ff7fae', path('M-7 -40 h14 v40 h-14z', GOLD), '#ff9cc0'),
} satisfies Record<string, DrawBox>;

export type BoxLook = keyof typeof boxDrawings;

const boxArt = (draw: DrawBox, empty: boolean): Art => artAt(-52, -122, 104, 134, draw(empty));

/** The controller "type" selects a `RivivuZivoBoxType`. "lock" shows whether the player must watch a video first. */
function boxComponent(
  name: string,
  draw: DrawBox,
  extraParts: readonly PartSource[] = [],
  canBeLocked = false,
): ComponentSource {
  const full = boxArt(draw, false);
  const empty = { art: boxArt(draw, true) };
  return component(name, BOX_AREA_WIDTH, BOX_AREA_HEIGHT, {
    clickThrough: true,
    controllers: {
      type: ['no', 'goods', 'looted', 'open'],
      ...(canBeLocked ? { lock: ['free', 'locked'] } : {}),
    },
    parts: [
      picture(full, {
        ...BOX_BASE,
        name: 'box',
        pages: { type: { looted: { ...empty, tint: '#c9c3cf' }, open: empty } },
      }),
      picture(spark(44), {
        name: 'spark',
        x: BOX_BASE.x + 26,
        y: BOX_BASE.y - 62,
        anchor: [0.5, 0.5],
        visibleOn: { type: ['goods'] },
      }),
      ...extraParts,
    ],
    transitions: {
      t0: {
        steps: [
          { part: 'box', to: { scaleX: 1.16, scaleY: 0.8 }, ms: 90 },
          { part: 'box', at: 90, to: { scaleX: 1, scaleY: 1 }, ms: 260, ease: 'backOut' },
        ],
      },
      twinkle: {
        autoplay: -1,
        steps: [
          ...pingPongSteps('spark', { scaleX: 0.2, scaleY: 0.2 }, { scaleX: 1, scaleY: 1 }, 420),
          { part: 'spark', at: 1900, to: { scaleX: 0.2 } },
        ],
      },
    },
  });
}

const boxOrder: readonly BoxLook[] = [
  'desk',
  'schoolbag',
  'locker',
  'crate',
  'bin',
  'fridge',
  'carton',
  'suitcase',
  'safe',
  'chest',
  'gift',
];

/** Fixed component ids that other systems use. */
const componentIds: Partial<Record<BoxLook, string>> = { carton: 'ap8g64' };

/** The box components "Box1" to "Box11". The keys are their looks. */
export const boxes = Object.fromEntries(
  boxOrder.map((look, i) => [
    look,
    { ...boxComponent(`Box${i + 1}`, boxDrawings[look]), id: componentIds[look] },
  ]),
) as Readonly<Record<BoxLook, ComponentSource>>;

/** Contains goods that pay for special skins. The player must watch a video to open it. */
export const specialBox = boxComponent(
  'BoxSkin',
  boxWithLid(84, 50, '#9a5fe8', line('M-30 -36 V-4 M30 -36 V-4', GOLD, 8), '#b98af5'),
  [
    picture(icon('noto:locked', 46), {
      x: BOX_BASE.x - 23,
      y: BOX_BASE.y - 52,
      visibleOn: { lock: ['locked'] },
    }),
    picture(videoMark, { x: BOX_BASE.x - 26, y: BOX_BASE.y - 124, visibleOn: { lock: ['locked'] } }),
  ],
  true,
);
