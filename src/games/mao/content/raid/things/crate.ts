/*
 * Draws a crate from two separate pictures, body and lid, each of which can take any of the six
 * looks. The looks become controller pages, so `c1` picks the body, `c2` picks the lid and `c3`
 * switches between closed and open. Body and lid match only while `c1` and `c2` are on the same
 * page.
 */
import type { Color } from '#kit';
import {
  artAt,
  box,
  component,
  darker,
  disc,
  fineline,
  groundShadow,
  line,
  outlined,
  path,
  picture,
  slab,
} from '#kit';

interface CrateLook {
  readonly color: Color;
  readonly lid: Color;
  /** On its front. */
  readonly mark: string;
}

/** The first one is what the fallen leave behind. */
const looks: readonly CrateLook[] = [
  { color: '#7a8a4a', lid: '#96a860', mark: line('M-22 -24 V-4 M22 -24 V-4', '#55622f', 7) },
  { color: '#b9773a', lid: '#d9954c', mark: line('M-26 -22 L26 -6 M26 -22 L-26 -6', '#84521f', 5) },
  {
    color: '#e9eef2',
    lid: '#ffffff',
    mark: path('M-5 -27 h10 v8 h8 v9 h-8 v8 h-10 v-8 h-8 v-9 h8z', '#e8503f', fineline),
  },
  { color: '#3f78b0', lid: '#5c9bd6', mark: box(-20, -22, 40, 14, 4, '#ffd65c', fineline) },
  { color: '#7d8794', lid: '#a3adb9', mark: disc(0, -14, 9, '#c8d3dc', fineline) },
  {
    color: '#d9622b',
    lid: '#f08a4a',
    mark: line('M-26 -6 l16 -16 M-6 -6 l16 -16 M14 -6 l14 -14', '#3a2a28', 6),
  },
];
/**
 * Page names follow the order in `looks`, from `look0` to `look5`, so reordering the looks changes
 * what an existing page shows.
 */
const pages = looks.map((_, i) => `look${i}`);

/**
 * Reaches from 46 above the foot point to 12 below it, which leaves room for the ground shadow.
 */
const BODY = [-46, -46, 92, 58] as const;
const bodyOf = ({ color, mark }: CrateLook) =>
  artAt(...BODY, groundShadow(44, 9) + slab(-38, -40, 76, 42, 7, color) + mark);
const lidOf = ({ lid }: CrateLook) =>
  artAt(
    -46,
    -14,
    92,
    28,
    slab(-42, -11, 84, 22, 7, lid) + box(-8, -4, 16, 15, 4, darker(lid, 0.45), fineline),
  );
/**
 * Gives each page its own art from `art`. The index is sure to hit a look because `pages` is made
 * from `looks`.
 */
const byLook = <T>(art: (look: CrateLook) => T) =>
  Object.fromEntries(pages.map((page, i) => [page, { art: art(looks[i]!) }]));

const SIZE = { width: 92, height: 76 } as const;
/**
 * Comes to x 46 and y 64. The closed lid therefore sits at y 24, and the open one at y 12,
 * squashed to 0.7 of its height.
 */
const FOOT = { x: SIZE.width / 2, y: SIZE.height - 12 } as const;

/** A crate, and the same open. */
export const goods = component('Goods', SIZE.width, SIZE.height, {
  anchor: [0.5, FOOT.y / SIZE.height],
  clickThrough: true,
  controllers: { c1: pages, c2: pages, c3: ['closed', 'open'] },
  parts: [
    picture(lidOf(looks[0]!), {
      name: 'lid',
      x: FOOT.x,
      y: FOOT.y - 40,
      pages: { c2: byLook(lidOf), c3: { open: { y: FOOT.y - 52, scaleY: 0.7 } } },
    }),
    picture(bodyOf(looks[0]!), { ...FOOT, name: 'body', pages: { c1: byLook(bodyOf) } }),
    picture(artAt(-36, -46, 72, 16, box(-33, -43, 66, 10, 4, '#3b3038', outlined)), {
      ...FOOT,
      visibleOn: { c3: ['open'] },
    }),
  ],
});
