import type { LookSource } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  disc,
  faded,
  glow,
  groundShadow,
  line,
  oval,
  path,
  picture,
  pingPong,
  place,
  shape,
  stroke,
  times,
  verticalGradient,
} from '#kit';
import { colourPages, colours } from '../colours.ts';
import { flame } from './fire.ts';
import { glassVessel, tintableFilling, vesselRim } from './glass.ts';
import { trashButton } from './trashButton.ts';

const [TUBE_WIDTH, TUBE_HEIGHT] = [60, 260];
const tubeInsidePath = 'M9 12 V229 a21 22 0 0 0 42 0 V12z';

/** Returns options for a part that looks different on each colour page and is hidden on page 0. */
export const optionsByColour = (lookOf: (color: (typeof colours)[number]) => LookSource) => ({
  pages: { colour: Object.fromEntries(colours.map((color, i) => [`${i}`, lookOf(color)])) },
  visibleOn: { colour: colourPages.slice(1) },
});

const grainsArt = art(
  TUBE_WIDTH,
  TUBE_HEIGHT,
  times(110, (i) =>
    disc(
      13 + ((i * 37) % 34),
      14 + ((i * 61) % 232),
      2 + (i % 3) * 0.6,
      i % 2 ? '#ffffff' : '#4a4450',
      ' opacity=".38"',
    ),
  ),
);

/** A liquid or a powder in the tube. Only the part below the upper edge of `mask` is visible. */
export const tubeFilling = component('TubeFilling', TUBE_WIDTH, TUBE_HEIGHT, {
  clickThrough: true,
  mask: 'mask',
  controllers: { colour: colourPages },
  parts: [
    picture(tintableFilling(TUBE_WIDTH, TUBE_HEIGHT, tubeInsidePath), {
      name: 'body',
      ...optionsByColour((tint) => ({ tint })),
    }),
    // Wider than the tube, because the mask tilts when the liquid sloshes.
    shape('rect', {
      name: 'mask',
      index: 1,
      x: TUBE_WIDTH / 2,
      y: TUBE_HEIGHT - 18,
      width: TUBE_WIDTH * 2,
      height: TUBE_HEIGHT,
      anchor: [0.5, 0],
    }),
    picture(grainsArt, { name: 'grains', visible: false, visibleOn: { colour: colourPages.slice(1) } }),
    picture(art(44, 14, oval(22, 7, 20, 5.5, faded('#ffffff', 0.5), stroke('#ffffff', 2, 0.7))), {
      name: 'surface',
      x: TUBE_WIDTH / 2,
      y: TUBE_HEIGHT - 18,
      anchor: [0.5, 0],
      visibleOn: { colour: colourPages.slice(1) },
    }),
  ],
});

const foamArt = art(
  48,
  30,
  times(9, (i) =>
    disc(
      7 + ((i * 17) % 36),
      12 + ((i * 7) % 11),
      4 + (i % 3) * 1.6,
      faded('#ffffff', 0.75),
      stroke('#8fb4c8', 1.6),
    ),
  ),
);
/** The foam on a boiling liquid. */
const boilingFoam = component('BoilLayer', 48, 30, {
  clickThrough: true,
  parts: [picture(foamArt, { name: 'foam', x: 24, y: 15, anchor: [0.5, 0.5] })],
  transitions: { seethe: pingPong('foam', { scaleY: 0.75, scaleX: 1 }, { scaleY: 1.2, scaleX: 0.94 }, 160) },
});

const emptyTubeSvg =
  glassVessel('M6 8 V229 a24 25 0 0 0 48 0 V8', 'M16 26 V196', 6) +
  line('M44 40 V88', '#ffffff', 3, 0.6) +
  times(9, (i) => line(`M${i % 2 ? 42 : 37} ${60 + i * 20} H48`, '#3d4f60', 2, 0.45)) +
  vesselRim(30, 9, 25);
const emptyTubeArt = art(TUBE_WIDTH, TUBE_HEIGHT + 6, emptyTubeSvg);

/** A partly filled tube for the menu. */
export const filledTubeSvg = (colourPage: number): string =>
  (colourPage ? path('M9 120 V229 a21 22 0 0 0 42 0 V120z', colours[colourPage] ?? 'none') : '') +
  emptyTubeSvg;
const cracksArt = art(
  TUBE_WIDTH,
  TUBE_HEIGHT,
  line('M8 150 L22 166 L14 184 L30 196 L24 214 M22 166 L38 158 L52 168 M30 196 L50 204', '#ffffff', 5) +
    line('M8 150 L22 166 L14 184 L30 196 L24 214 M22 166 L38 158 L52 168 M30 196 L50 204', '#3d4f60', 2.2),
);
const sootArt = art(
  TUBE_WIDTH,
  TUBE_HEIGHT,
  box(6, 4, 48, 250, 24, verticalGradient('#2b2326', '#2b232699', '#2b232622')),
);

/** The opening of the tube. Tools move here before they go in. */
export const tubeMouth = component('Xz', 44, 44, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  // A single page, so it changes nothing.
  controllers: { c1: ['0'] },
  parts: [],
});

/** The tube with its liquid (`yt`), powder (`fm`) and lump (`gt`). A lamp heats it at `beFire`. */
export const testTube = component('TestTube', TUBE_WIDTH, TUBE_HEIGHT, {
  id: 'q42goz',
  anchor: [0.5, 0.5],
  controllers: {
    // Whether a lamp is heating the tube
    c1: ['cool', 'inFlame'],
    // State of the glass
    c2: ['whole', 'cracked', 'burst'],
    boilState: ['calm', 'warm', 'boiling'],
  },
  parts: [
    place(tubeFilling, { name: 'yt', alpha: 0.95 }),
    place(tubeFilling, { name: 'fm' }),
    place(boilingFoam, { name: 'boilLayer', x: 6, visibleOn: { boilState: ['boiling'] } }),
    picture(emptyTubeArt, { name: 'img' }),
    place(tubeMouth, { name: 'xz', x: 30, y: 16 }),
    shape('none', { name: 'beFire', x: 30, y: 246, width: 64, height: 64, anchor: [0.5, 0.5] }),
    picture(cracksArt, { visibleOn: { c2: ['cracked'] } }),
    picture(sootArt, { visibleOn: { c2: ['burst'] } }),
    picture(
      artAt(
        -16,
        -14,
        32,
        28,
        `<path d="M-12 -2 L-6 -11 L7 -10 L13 -1 L8 10 L-7 10z" fill="#ffffff" stroke="#3a2a28" stroke-width="3.5" stroke-linejoin="round"/><path d="M-5 -6 L5 -6" stroke="#ffffff" stroke-width="3"/>`,
      ),
      { name: 'gt', x: 30 },
    ),
    place(trashButton, { name: 'ljtBtn', x: 76, y: -30 }),
    picture(glow(170, '#ffb347'), { x: 30, y: 236, alpha: 0.45, visibleOn: { c1: ['inFlame'] } }),
    picture(artAt(-34, -10, 68, 20, groundShadow(30, 7)), { x: 30, y: 258 }),
    place(flame, { name: 'burning', x: 2, y: -72, visible: false }),
  ],
});
