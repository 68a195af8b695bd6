/*
 * Draws the bottles in two forms: components for the table, with caps that come off, and a flat
 * picture for the menu. One function builds both table bottles from back to front: shadow,
 * filling, glass, label, cap and texts. Their fillings and caps are drawn to be tinted, while the
 * menu picture has its colours drawn in. Both forms share the outline, the caps and the lumps, so
 * a change to one of these shapes shows in both.
 */
import type { Art, Color, ComponentSource } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  darker,
  darkText,
  fittedIntoSquare,
  groundShadow,
  lighter,
  line,
  moved,
  outlined,
  path,
  picture,
  place,
  stroke,
  text,
  times,
} from '#kit';
import { colourPages, colours } from '../colours.ts';
import { glassVessel, tintableFilling, vesselRim } from './glass.ts';
import { lab } from './palette.ts';
import { optionsByColour } from './testTube.ts';
import { trashButton } from './trashButton.ts';

/**
 * The paths below are written for this frame, with the bottle's axis at x 57, half the width. They
 * don't scale when these numbers change.
 */
const [BOTTLE_WIDTH, BOTTLE_HEIGHT] = [114, 168];
const WHITE: Color = '#ffffff';
/**
 * Both kinds of cap use this frame, so looseBottleCap can swap their art without moving it. Placed
 * at x 22, a cap is centred on the bottle: 22 + 35 = 57.
 */
const CAP_SIZE = { width: 70, height: 60 } as const;

/** Outline of a bottle. Its neck starts below the cap's head. */
const bottlePath = (neckRadius: number) =>
  `M${57 - neckRadius} 34 V50 Q${57 - neckRadius} 60 22 66 Q6 72 6 88 V150 a14 14 0 0 0 14 14 H94 a14 14 0 0 0 14 -14 V88 Q108 72 92 66 Q${57 + neckRadius} 60 ${57 + neckRadius} 50 V34`;

/**
 * The sides and the bottom keep 4 units inside the bottle's outline: x 10 to 104 within 6 to 108,
 * and y 160 above 164. The powder below has the same lower part and differs only in its surface.
 */
const liquidFilling = tintableFilling(
  BOTTLE_WIDTH,
  BOTTLE_HEIGHT,
  'M18 72 H96 Q104 78 104 90 V149 a11 11 0 0 1 -11 11 H21 a11 11 0 0 1 -11 -11 V90 Q10 78 18 72z',
);
const powderFilling = tintableFilling(
  BOTTLE_WIDTH,
  BOTTLE_HEIGHT,
  'M10 94 Q26 78 44 82 Q60 66 78 80 Q96 78 104 94 V149 a11 11 0 0 1 -11 11 H21 a11 11 0 0 1 -11 -11z',
);

const labelPaper = art(88, 62, box(1, 1, 86, 60, 8, '#fffdf4', stroke('#b9a98a', 2)));
/** A coloured strip along the upper edge of the label. */
const labelBand = (color: Color) => box(2, 2, 84, 7, 3, color);

// White caps are tinted in the colour of their chemical.
const stopper = (color: Color) =>
  artAt(
    0,
    0,
    CAP_SIZE.width,
    CAP_SIZE.height,
    path('M20 30 H50 L46 56 Q35 60 24 56z', darker(color, 0.1), stroke('#3d4f60', 4)) +
      box(9, 4, 52, 28, 12, color, stroke('#3d4f60', 4.5)) +
      line('M20 12 H40', lighter(color, 0.6), 5),
  );
const screwCap = (color: Color) =>
  artAt(
    0,
    0,
    CAP_SIZE.width,
    CAP_SIZE.height,
    box(5, 14, 60, 42, 9, color, outlined) +
      times(6, (i) => line(`M${15 + i * 8} 26 V46`, darker(color, 0.24), 3)) +
      box(10, 18, 50, 6, 3, lighter(color, 0.5)),
  );

/** A cap that was taken off: the stopper of a liquid bottle or the screw cap of a wide one. */
export const looseBottleCap = component('CapBottle', CAP_SIZE.width, CAP_SIZE.height, {
  id: 'q42go0',
  controllers: { c1: ['stopper', 'screwCap'] },
  parts: [
    picture(stopper(WHITE), {
      name: 'pic',
      x: CAP_SIZE.width / 2,
      y: CAP_SIZE.height / 2,
      anchor: [0.5, 0.5],
      pages: { c1: { screwCap: { art: screwCap(WHITE) } } },
    }),
    picture(artAt(-30, -8, 60, 16, groundShadow(24, 6)), { x: CAP_SIZE.width / 2, y: CAP_SIZE.height - 3 }),
  ],
  transitions: {
    // Tilts the cap while it is dragged
    rotate0: { steps: [{ part: 'pic', to: { angle: 24 }, ms: 140 }] },
    // Turns it upright above its bottle
    rotate1: { steps: [{ part: 'pic', to: { angle: 0 }, ms: 140 }] },
  },
});

/** The cap while it is on its bottle. */
const attachedCap = (name: string, art: Art) =>
  component(name, CAP_SIZE.width, CAP_SIZE.height, { parts: [picture(art, { name: 'pic' })] });

/**
 * The lump is drawn around its own origin, so x and y give roughly its middle.
 */
const lumpSvg = (color: string, x: number, y: number) =>
  path(
    'M-14 4 L-8 -10 L8 -11 L15 2 L7 12 L-9 11z',
    color,
    `${stroke('#3a2a28', 3)} transform="translate(${x} ${y})"`,
  );

/**
 * Three lumps lie at y 102, with x 32, 57 and 82. The remainder puts the other two between them at
 * x 53 and 78, higher up at y 84, where the label doesn't cover them. They are white because the
 * filling's tint also applies to this art.
 */
const lumpsArt = art(
  BOTTLE_WIDTH,
  BOTTLE_HEIGHT,
  times(5, (i) => lumpSvg('#ffffff', 32 + ((i * 25) % 54), i < 3 ? 102 : 84)),
);

/**
 * The radius shapes both the neck and the rim, so the cap passed in has to suit it. The `open`
 * page only makes the cap transparent; it remains a part of the bottle. The `form` page replaces
 * the filling's art with the lumps.
 */
function bottle(
  name: string,
  id: string | undefined,
  neckRadius: number,
  filling: Art,
  cap: ComponentSource,
) {
  const { pages, visibleOn } = optionsByColour((tint) => ({ tint }));
  return component(name, BOTTLE_WIDTH, BOTTLE_HEIGHT, {
    id,
    controllers: { colour: colourPages, open: ['closed', 'open'], form: ['loose', 'lumps'] },
    parts: [
      picture(artAt(-62, -14, 124, 28, groundShadow(56, 11)), { x: 57, y: 162 }),
      picture(filling, { visibleOn, alpha: 0.94, pages: { ...pages, form: { lumps: { art: lumpsArt } } } }),
      picture(
        art(
          BOTTLE_WIDTH,
          BOTTLE_HEIGHT,
          glassVessel(bottlePath(neckRadius), 'M16 92 V146', 6) + vesselRim(57, 35, neckRadius + 3),
        ),
      ),
      picture(labelPaper, { x: 13, y: 98 }),
      place(cap, { name: 'gaizi', x: 22, pages: { open: { open: { alpha: 0 } } } }),
      text('', { name: 'name', x: 15, y: 104, width: 84, height: 29, ...darkText(lab, 24) }),
      text('', {
        name: 'formula',
        x: 15,
        y: 130,
        width: 84,
        height: 28,
        ...darkText(lab, 22),
        color: '#6a4fc0',
      }),
      place(trashButton, { name: 'ljtBtn', x: 122, y: 190 }),
      picture(art(88, 12, labelBand(WHITE)), { name: 'band', x: 13, y: 98 }),
    ],
  });
}

/**
 * A radius of 19 puts the neck between x 38 and 76, and the stopper's plug, at 42 to 72, fits
 * inside.
 */
export const liquidBottle = bottle(
  'BottleLiquid',
  undefined,
  19,
  liquidFilling,
  attachedCap('Stopper', stopper(WHITE)),
);
/**
 * Here the neck reaches from x 30 to 84, and the screw cap, at 27 to 87, closes around it.
 * menuBottle repeats both radii, so change them together.
 */
export const solidBottle = bottle(
  'BottleSolid',
  'q42gno',
  27,
  powderFilling,
  attachedCap('ScrewCap', screwCap(WHITE)),
);

/** A bottle for the menu, with its contents and its label colour. */
export function menuBottle(state: number, colourPage: number, labelColor: Color): Art {
  // An index outside the list falls back to the first colour.
  const color = colours[colourPage] ?? colours[0];
  const neckRadius = state ? 27 : 19;
  // Only the upper edge of the filling, from left to right. It must end at x 104, where the shared
  // sides and bottom continue. The mound's curve peaks at y 92, halfway between its ends at 122
  // and its control point at 62.
  const surfacePath = state ? 'M10 122 Q57 62 104 122' : 'M10 76 H104';
  // State 1 shows three lumps at x 36, 57 and 78, the middle one 14 higher, and ignores the
  // surface path. State 0 gives a level liquid, any other value a mound.
  const fillingSvg =
    state === 1
      ? times(3, (i) => lumpSvg(color, 36 + i * 21, 118 - (i % 2) * 14))
      : path(`${surfacePath} V150 a11 11 0 0 1 -11 11 H21 a11 11 0 0 1 -11 -11z`, color);
  const capSvg = moved(22, 0, (state ? screwCap : stopper)(labelColor).svg);
  const labelStrip = box(12, 132, 90, 16, 4, labelColor, stroke('#3d4f60', 3));
  return fittedIntoSquare(
    fillingSvg + glassVessel(bottlePath(neckRadius), 'M16 92 V146', 7) + labelStrip + capSvg,
    96,
    0,
  );
}
