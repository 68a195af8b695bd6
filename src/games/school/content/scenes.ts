import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  disc,
  dizzyStars,
  figureArt,
  groundShadow,
  icon,
  line,
  monster,
  moved,
  outlined,
  oval,
  path,
  radialGradient,
  scaledAt,
  verticalGradient,
} from '#kit';
import { guns, heroBody, outfits } from './figures.ts';
import { staringGirl } from './maps/anomalies.ts';
import { nightWindow } from './maps/scenery.ts';

const [SCENE_WIDTH, SCENE_HEIGHT] = [408, 212] as const;

/** Draws a scene in a dark room. `name` is the id of its clip path. */
const darkRoomScene = (name: string, svg: string): Art =>
  art(
    SCENE_WIDTH,
    SCENE_HEIGHT,
    `<clipPath id="${name}"><rect width="${SCENE_WIDTH}" height="${SCENE_HEIGHT}" rx="12"/></clipPath><g clip-path="url(#${name})">${
      box(0, 0, SCENE_WIDTH, 170, 0, verticalGradient('#3d4e70', '#5a6d92')) +
      box(0, 110, SCENE_WIDTH, 62, 0, '#2f6a63') +
      line(`M0 110 H${SCENE_WIDTH}`, '#5fa398', 4) +
      box(0, 170, SCENE_WIDTH, 42, 0, '#46495e') +
      svg
    }</g>`,
  );

const shootingHero = figureArt(heroBody, { ...outfits.uniform, ...guns.pistol }, { move: 'pistol' });
const unarmedHero = figureArt(heroBody, outfits.uniform);
const ghost = figureArt(monster('ghost'), { color: '#cfe0f5' });

/** The task to find anomalies: the player in front of a mirror with a strange face. */
export const anomalyHuntScene = darkRoomScene(
  'lookingView',
  box(210, 18, 150, 104, 8, '#b48a5a') +
    box(219, 27, 132, 86, 4, '#7fa2ba') +
    moved(285, 113, staringGirl(0.72).svg) +
    disc(124, 150, 130, radialGradient('#ffdf9a77', '#ffdf9a33', '#ffdf9a00')) +
    scaledAt(104, 200, 0.98, unarmedHero.svg),
);

/** The bullet's trail, from the muzzle to the ghost. */
const TRAIL_PATH = 'M142 131 H286';

/** The task to find the diary: the player shoots at a ghost. */
export const diaryHuntScene = darkRoomScene(
  'huntView',
  moved(150, 22, nightWindow(120, 78).svg) +
    line(TRAIL_PATH, '#ffe28a', 12, 0.5) +
    line(TRAIL_PATH, '#fffbe0', 5) +
    `<g transform="translate(330 196) scale(-1.5 1.5)">${ghost.svg}</g>` +
    moved(352, 30, icon('noto:page-with-curl', 44).svg) +
    scaledAt(84, 200, 0.98, shootingHero.svg),
);

/** The player lies on the floor after a defeat. */
export const faintedScene = darkRoomScene(
  'faintedView',
  moved(30, 22, nightWindow(120, 78).svg) +
    scaledAt(256, 200, 0.98, figureArt(heroBody, outfits.uniform, { move: 'die', moment: 1 }).svg) +
    moved(158, 128, dizzyStars().svg),
);

/** The player cheers after a successful run, with a diary page and coins. */
export const successScene = darkRoomScene(
  'doneView',
  moved(30, 22, nightWindow(120, 78).svg) +
    disc(204, 130, 150, radialGradient('#ffdf9a99', '#ffdf9a33', '#ffdf9a00')) +
    scaledAt(
      196,
      200,
      0.98,
      figureArt(heroBody, outfits.uniform, { move: 'cheer', moment: 0.5, hiddenSlots: ['held', 'other'] })
        .svg,
    ) +
    moved(292, 60, icon('noto:page-with-curl', 56).svg) +
    moved(330, 110, icon('noto:coin', 40).svg),
);

/** An open, empty box. */
const emptyBox =
  path('M-44 -54 L-66 -72 L-26 -78 L-20 -60z M44 -54 L66 -72 L26 -78 L20 -60z', '#c99a68', outlined) +
  box(-44, -56, 88, 56, 3, '#b07f50', outlined) +
  oval(0, -55, 38, 9, '#3a2a28');

/** The opened container in the bag window. */
export const openBox = artAt(-72, -86, 144, 96, groundShadow(54, 9) + emptyBox);

/** The sad player beside an empty box, after a run without a reward. */
export const emptyHandedScene = darkRoomScene(
  'emptyHandedView',
  moved(30, 22, nightWindow(120, 78).svg) +
    disc(150, 150, 110, radialGradient('#ffdf9a66', '#ffdf9a22', '#ffdf9a00')) +
    moved(292, 198, emptyBox) +
    moved(270, 146, icon('noto:spider-web', 44, { outline: false }).svg) +
    scaledAt(
      150,
      200,
      0.98,
      figureArt(heroBody, { ...outfits.uniform, mood: 'sad' }, { hiddenSlots: ['held', 'other'] }).svg,
    ),
);
