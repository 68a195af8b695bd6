/*
 * Draws the hand tools of the chemistry table (dropper, spoon, tweezers, matches and match box) as
 * SVG strings and assembles them into components. Each tool stacks its pictures in a fixed order,
 * so filling, glass and bulb, or the back, match and front of the box, overlap correctly.
 * Controller pages switch what changes in use, such as a squeezed bulb, a tint or a load. Exported
 * pictures can also be used without their component, and each finished tool carries a trash button
 * beside it.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  disc,
  faded,
  groundShadow,
  line,
  outlined,
  path,
  picture,
  place,
  shape,
  stroke,
  times,
  verticalGradient,
} from '#kit';
import { colourPages } from '../colours.ts';
import { flame } from './fire.ts';
import { tintableFilling } from './glass.ts';
import { optionsByColour } from './testTube.ts';
import { trashButton } from './trashButton.ts';

const steelGradient = verticalGradient('#f4f8fb', '#a9b6c2');

/** The shadow of something that lies flat on the table. */
const flatShadow = (d: string): string => path(d, '#14261c', ' opacity=".22" transform="translate(5 7)"');

// ---- Rubber dropper. Its position is that of its tip.

const pipettePath = 'M14 62 V138 Q14 148 19 154 L20 176 H24 L25 154 Q30 148 30 138 V62z';
/**
 * The tip ends at y 176 and its shadow, shifted by 7, at 183, so the picture needs more height
 * than the 180 of the dropper. The glass is nearly transparent because the tinted filling lies
 * behind it.
 */
export const pipetteArt = art(
  44,
  188,
  flatShadow(pipettePath) +
    path(pipettePath, faded('#ffffff', 0.3), stroke('#3d4f60', 4)) +
    line('M18 70 V136', '#ffffff', 4, 0.9),
);
/**
 * The neck ends at y 64 and the glass begins at y 62, so the two overlap and no gap shows between
 * them.
 */
const bulbPath = 'M22 3 Q40 3 40 24 Q40 44 33 50 V64 H11 V50 Q4 44 4 24 Q4 3 22 3z';
export const bulbArt = art(
  48,
  68,
  flatShadow(bulbPath) +
    path(bulbPath, '#e0523f', outlined) +
    line('M13 16 Q10 26 14 38', '#ffb8a6', 6) +
    line('M13 56 H31', '#a83226', 4),
);
/** The rubber bulb that the player squeezes. */
const rubberBulb = component('Bulb', 44, 68, {
  parts: [picture(bulbArt, { name: 'pic', x: 22, y: 34, anchor: [0.5, 0.5] })],
});

/**
 * Squeezing narrows the bulb from its left edge, so `x` has to move it back to the middle: 22 *
 * 0.7 + 6.5 = 21.9, almost the original 22. Change both numbers together.
 */
export const dropper = component('RubberDropper', 44, 180, {
  anchor: [0.5, 1],
  controllers: { press: ['released', 'squeezed'], colour: colourPages },
  parts: [
    picture(null),
    picture(tintableFilling(44, 180, 'M16 96 H28 V138 Q28 147 24 153 L23 174 H21 L20 153 Q16 147 16 138z'), {
      ...optionsByColour((tint) => ({ tint })),
    }),
    picture(pipetteArt),
    place(rubberBulb, { name: 'bulb', pages: { press: { squeezed: { scaleX: 0.7, x: 6.5 } } } }),
    place(trashButton, { name: 'ljtBtn', x: 66, y: -28 }),
  ],
});

// ---- Medicine spoon. Its position is that of its bowl.

const spoonPath = 'M30 -4 H186 a6 6 0 0 1 0 12 H30 Q22 16 10 14 Q2 12 2 2 Q2 -8 10 -10 Q22 -12 30 -4z';
/**
 * The frame runs from y -16 to 26. The bowl reaches down to 16 and its shadow to 23, so both fit.
 */
export const spoonArt = artAt(
  0,
  -16,
  200,
  42,
  flatShadow(spoonPath) + path(spoonPath, steelGradient, outlined) + line('M40 0 H180', '#ffffff', 3),
);
/**
 * Shares the coordinates of the spoon: the heap from x 5 to 31 lies on the bowl without an offset
 * of its own.
 */
const powderArt = artAt(
  0,
  -22,
  40,
  24,
  path('M5 0 Q10 -16 17 -17 Q27 -15 31 0 Q18 7 5 0z', '#ffffff', stroke('#3a2a28', 3)),
);

export const medicineSpoon = component('MedicineSpoon', 196, 40, {
  id: 'q42gne',
  controllers: { c1: ['empty', 'full'] },
  parts: [
    picture(spoonArt, { name: 'pic' }),
    picture(powderArt, { name: 'powder', visibleOn: { c1: ['full'] } }),
    place(trashButton, { name: 'ljtBtn', x: 236, y: 4 }),
  ],
});

// ---- Tweezers. Their position is that of their tip.

const tweezersJaw = (d: string): Art => art(46, 196, flatShadow(d) + path(d, steelGradient, outlined));
/**
 * Both jaws use the same frame and can be stacked without offsets, here and in the menu picture.
 * Their tips leave a gap from x 18 to 26.
 */
const backJaw = tweezersJaw(
  'M22 4 Q36 8 37 50 Q38 110 30 150 L31 184 L26 186 L24 148 Q30 100 27 56 Q26 26 20 20z',
);
const frontJaw = tweezersJaw(
  'M22 4 Q8 8 7 50 Q6 110 14 150 L13 184 L18 186 L20 148 Q14 100 17 56 Q18 26 24 20 Q27 8 22 4z',
);
/** Picture of the tweezers for the menu. */
export const tweezersSvg = backJaw.svg + frontJaw.svg;
/**
 * Drawn around its own origin, so the tweezers place it by its middle: x 22 is the centre of the
 * gap between the tips.
 */
const lumpArt = artAt(
  -15,
  -13,
  30,
  26,
  path('M-12 -2 L-6 -10 L7 -10 L12 -1 L8 9 L-7 9z', '#ffffff', stroke('#3a2a28', 3)) +
    disc(-4, -4, 2.4, '#ffffff'),
);

export const tweezers = component('Tweezers', 44, 190, {
  id: 'q42gnd',
  anchor: [0.5, 1],
  controllers: { c1: ['empty', 'full'] },
  parts: [
    picture(backJaw),
    picture(frontJaw, { name: 'pic' }),
    picture(lumpArt, { name: 'lump', x: 22, y: 184, visibleOn: { c1: ['full'] } }),
    place(trashButton, { name: 'ljtBtn', x: 92, y: 70, angle: -45 }),
  ],
});

// ---- Matches

const MATCH_SIZE = { width: 44, height: 150 } as const;
/**
 * The stick ends at y 146 and its shadow at 153. The 6 extra units keep that shadow from being cut
 * off at 150.
 */
export const matchStickArt = art(
  MATCH_SIZE.width,
  MATCH_SIZE.height + 6,
  flatShadow('M17 62 h10 v84 h-10z') +
    box(17, 62, 10, 84, 4, '#f0c98b', outlined) +
    disc(22, 64, 9, '#5a3a34', outlined),
);
const burningMatch = component('BurningMatch', MATCH_SIZE.width, MATCH_SIZE.height, {
  clickThrough: true,
  parts: [picture(matchStickArt), place(flame, { x: -6, y: -22 })],
});

/**
 * Stick and flame form the single part `img`. The trash button is its sibling, so changes to `img`
 * don't affect the button.
 */
export const looseMatch = component('Match', MATCH_SIZE.width, MATCH_SIZE.height, {
  parts: [place(burningMatch, { name: 'img' }), place(trashButton, { name: 'ljtBtn', x: 64, y: 120 })],
});

/**
 * `x` is the middle of the stick, and `y` is both its upper end and the centre of the head.
 */
const unusedMatch = (x: number, y: number) =>
  box(x - 5, y, 10, 80, 4, '#f0c98b', stroke('#3a2a28', 3)) + disc(x, y, 8, '#d8392b', stroke('#3a2a28', 3));
/** The match that sticks out of the box. The player strikes it by pulling it out. */
const matchInBox = component('BoxMatch', 60, 96, {
  parts: [
    picture(
      art(
        60,
        96,
        box(24, 12, 12, 80, 4, '#f0c98b', outlined) +
          disc(30, 13, 10, '#e8402f', outlined) +
          disc(27, 9, 3, '#ffffff', ' opacity=".8"'),
      ),
      { name: 'pic', x: 30, y: 48, anchor: [0.5, 0.5] },
    ),
  ],
});
/**
 * The matches stand at x 26, 37, 48, 89 and 100. The extra 30 from the fourth one on leaves a gap
 * for the protruding match, whose stick is at 48 + 30 = 78.
 */
export const matchBoxBack = art(
  130,
  170,
  box(10, 60, 110, 60, 6, '#8a6a4a', outlined) +
    times(5, (i) => unusedMatch(26 + i * 11 + (i > 2 ? 30 : 0), 46 + (i % 2) * 6)),
);
/**
 * Starts at y 92 and so hides the lower end of the protruding match, which reaches y 120. The
 * invisible `front` area starts only at y 126, below the match component's end at 124, so dragging
 * the box and pulling the match don't compete for the same spot.
 */
export const matchBoxFront = art(
  130,
  170,
  box(4, 92, 122, 72, 9, '#3f8fd8', outlined) +
    box(10, 98, 110, 9, 4, '#ffffff', ' opacity=".4"') +
    box(4, 146, 122, 16, 5, '#6b4a3c', stroke('#3a2a28', 3)) +
    path(
      'M65 108 Q80 124 74 134 Q70 142 64 141 Q54 140 55 130 Q56 122 65 108z',
      '#ffd24a',
      stroke('#e2601a', 3),
    ),
);

/** The player drags the box by its front, and pulls a match out of it at `hc`. */
export const matchBox = component('MatchBox', 130, 170, {
  // A single page, so it changes nothing.
  controllers: { c1: ['0'] },
  parts: [
    picture(artAt(-68, -12, 136, 24, groundShadow(62, 10)), { x: 65, y: 162 }),
    picture(matchBoxBack),
    place(matchInBox, { name: 'hc', x: 48, y: 28 }),
    place(trashButton, { name: 'ljtBtn', x: 150, y: 18 }),
    picture(matchBoxFront),
    shape('none', { name: 'front', x: 4, y: 126, width: 122, height: 38 }),
  ],
});
