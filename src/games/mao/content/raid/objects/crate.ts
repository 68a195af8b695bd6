/*
 * Builds the loot crate from a separate lid and body, so that the lid can move when the crate
 * opens. Each entry of `crateLooks` becomes a page that swaps the art: `c1` selects the body and
 * `c2` the lid. The two are independent, so both have to be set to the same page for a matching
 * crate. `c3` lifts and flattens the lid and shows the dark opening.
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
  /**
   * The lock on the lid uses this colour too, darkened by 0.45.
   */
  readonly lidColor: Color;
  /** The decoration on the front, as SVG. */
  readonly frontArt: string;
}

/** The first one is also used for the loot of dead enemies. */
const crateLooks: readonly CrateLook[] = [
  { color: '#7a8a4a', lidColor: '#96a860', frontArt: line('M-22 -24 V-4 M22 -24 V-4', '#55622f', 7) },
  { color: '#b9773a', lidColor: '#d9954c', frontArt: line('M-26 -22 L26 -6 M26 -22 L-26 -6', '#84521f', 5) },
  {
    color: '#e9eef2',
    lidColor: '#ffffff',
    frontArt: path('M-5 -27 h10 v8 h8 v9 h-8 v8 h-10 v-8 h-8 v-9 h8z', '#e8503f', fineline),
  },
  { color: '#3f78b0', lidColor: '#5c9bd6', frontArt: box(-20, -22, 40, 14, 4, '#ffd65c', fineline) },
  { color: '#7d8794', lidColor: '#a3adb9', frontArt: disc(0, -14, 9, '#c8d3dc', fineline) },
  {
    color: '#d9622b',
    lidColor: '#f08a4a',
    frontArt: line('M-26 -6 l16 -16 M-6 -6 l16 -16 M14 -6 l14 -14', '#3a2a28', 6),
  },
];
/**
 * The names follow the order of `crateLooks`, from "look0" to "look5", so moving an entry changes
 * what a page shows.
 */
const pages = crateLooks.map((_, i) => `look${i}`);

const BODY_BOX = [-46, -46, 92, 58] as const;
/**
 * The front art is drawn last and uses the same origin as the body, which spans -38 to 38 across
 * and -40 to 2 down.
 */
const bodyArt = ({ color, frontArt }: CrateLook) =>
  artAt(...BODY_BOX, groundShadow(44, 9) + slab(-38, -40, 76, 42, 7, color) + frontArt);
/**
 * Unlike the body, the lid has its origin in its middle, so a closed lid at 40 above the base is
 * centred on the body's upper edge.
 */
const lidArt = ({ lidColor }: CrateLook) =>
  artAt(
    -46,
    -14,
    92,
    28,
    slab(-42, -11, 84, 22, 7, lidColor) + box(-8, -4, 16, 15, 4, darker(lidColor, 0.45), fineline),
  );
const artByPage = <T>(art: (look: CrateLook) => T) =>
  Object.fromEntries(pages.map((page, i) => [page, { art: art(crateLooks[i]!) }]));

const CRATE_SIZE = { width: 92, height: 76 } as const;
/**
 * This is x = 46, y = 64. The 12 units below it leave room for the shadow.
 */
const BASE_POSITION = { x: CRATE_SIZE.width / 2, y: CRATE_SIZE.height - 12 } as const;

/** A crate with loot, closed or open. */
export const lootCrate = component('Goods', CRATE_SIZE.width, CRATE_SIZE.height, {
  anchor: [0.5, BASE_POSITION.y / CRATE_SIZE.height],
  clickThrough: true,
  controllers: { c1: pages, c2: pages, c3: ['closed', 'open'] },
  parts: [
    picture(lidArt(crateLooks[0]!), {
      name: 'lid',
      x: BASE_POSITION.x,
      y: BASE_POSITION.y - 40,
      pages: { c2: artByPage(lidArt), c3: { open: { y: BASE_POSITION.y - 52, scaleY: 0.7 } } },
    }),
    picture(bodyArt(crateLooks[0]!), { ...BASE_POSITION, name: 'body', pages: { c1: artByPage(bodyArt) } }),
    picture(artAt(-36, -46, 72, 16, box(-33, -43, 66, 10, 4, '#3b3038', outlined)), {
      ...BASE_POSITION,
      visibleOn: { c3: ['open'] },
    }),
  ],
});
