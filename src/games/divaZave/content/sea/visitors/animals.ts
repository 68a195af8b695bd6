/*
 * Builds one component per animal that visits the boat, from drawings whose origin is the point
 * where the animal touches the water. The row ties everything together: it picks the drawing and
 * the mouth and becomes the number in the component's name, so both arrays must keep the order of
 * the animal table. Controller `c1` switches between waiting and eating, and the eating page adds
 * the heart and the open mouth over an unchanged body. Only the body tilts in the `float`
 * transition. Mouth positions are in component coordinates, so moving a body means moving its
 * mouth too.
 */
import type { Art, Color, ComponentSource } from '#kit';
import {
  artAt,
  barFill,
  barTrack,
  beast,
  bird,
  component,
  disc,
  figureArt,
  fineline,
  icon,
  line,
  mirrored,
  outlined,
  path,
  picture,
  pingPongSteps,
  place,
  progressBar,
  scaled,
  sceneIcon,
  text,
  whiteTextOn,
} from '#kit';
import { openSea } from '../../palette.ts';
import { drawOnLog, drawSwimming, HEIGHT_ABOVE_WATER, VISITOR_HEIGHT, VISITOR_WIDTH } from './floating.ts';

/**
 * Size of the track, px. The fill is inset by 4 px on each side, which makes it 212 x 22. The 36
 * px above the track hold the name, so the whole bar is 66 px high.
 */
const [BAR_WIDTH, BAR_HEIGHT] = [220, 30];

/** The animal's name, and below it how much food it still wants. */
const hungerBar = progressBar('HungerBar', BAR_WIDTH, BAR_HEIGHT + 36, {
  titleFormat: 'value',
  parts: [
    picture(barTrack(openSea.hud, BAR_HEIGHT), { y: 36, width: BAR_WIDTH }),
    picture(barFill('#ff9e3c', BAR_HEIGHT - 8), { name: 'bar', x: 4, y: 40, width: BAR_WIDTH - 8 }),
    text('', {
      name: 'title',
      y: 34,
      width: BAR_WIDTH,
      height: BAR_HEIGHT + 4,
      ...whiteTextOn(openSea.hud, 22),
    }),
    text('', { name: 'name', width: BAR_WIDTH, height: 34, ...whiteTextOn(openSea.hud, 26) }),
  ],
});

/**
 * Centres an icon on the origin and lets its lower edge hang `sunkenPx` below the water. For the
 * otter, 170 and 34 give a shift of (-85, -136), so the icon ends at y 34. `drawSwimming` clips at
 * y 4 and hides the rest.
 */
const partlySunkIcon = (name: Parameters<typeof icon>[0], size: number, sunkenPx: number) =>
  `<g transform="translate(${-size / 2} ${sunkenPx - size})">${sceneIcon(name, size).svg}</g>`;

/**
 * The shapes run down to y 20 so that the clip at y 4 leaves no gap at the waterline. The fins and
 * the hump come first because the body has to cover their inner edges. The closed mouth is around
 * (-103, -120); with the offset of 38 and the body at (150, 250), that is about (85, 130) in the
 * component, where `mouths` puts the open one.
 */
const lochMonster =
  path(
    'M-58 -142 L-28 -164 L-34 -120 Z M-42 -124 L-4 -124 L-30 -92 Z M-32 -90 L8 -88 L-10 -58 Z',
    '#f2b84a',
    outlined,
  ) +
  path('M52 20 Q60 -34 92 -30 Q124 -24 128 20z', '#4fae8a', outlined) +
  path(
    'M-92 -146 Q-122 -146 -124 -126 Q-122 -112 -88 -112 Q-70 -70 -66 20 H44 Q44 -40 2 -52 Q-18 -60 -30 -110 Q-40 -162 -92 -146z',
    '#57bf98',
    outlined,
  ) +
  path('M-62 20 Q-64 -60 -80 -108 Q-60 -100 -44 -52 Q-34 -20 -30 20z', '#d9f2c8') +
  disc(-86, -132, 6, '#3a2a28') +
  disc(-88, -134, 2, '#ffffff') +
  line('M-114 -120 q12 6 22 2', '#2f7a5e', 4);

/** Pictures of the animals, by row of their table. */
const animals: readonly Art[] = [
  drawOnLog(
    figureArt(bird('duck'), {
      color: '#3f4560',
      bellyColor: '#c9d0e0',
      wingColor: '#2c3046',
      beakColor: '#f2b040',
    }),
  ),
  drawOnLog(figureArt(bird('eagle'), {})),
  drawOnLog(
    scaled(
      0.9,
      figureArt(bird('ostrich'), {
        color: '#b8c8da',
        bellyColor: '#ffffff',
        wingColor: '#6f88a6',
        beakColor: '#f2a93c',
      }),
    ),
  ),
  drawSwimming('otter', partlySunkIcon('noto:otter', 170, 34), 84),
  drawSwimming('seal', partlySunkIcon('noto:seal', 180, 26), 90),
  drawSwimming(
    'kelpie',
    `<g transform="translate(30 62)">${mirrored(scaled(1.3, figureArt(beast('horse'), { color: '#3fa8a0', bellyColor: '#a8ecd8' }, { hiddenSlots: ['shadow'] }))).svg}</g>`,
    110,
    28,
  ),
  drawSwimming('loch', lochMonster, 130, 38),
];

/** The lower half of an open beak. The origin is where it joins the head. */
const openBeak = (color: Color): Art =>
  artAt(
    -40,
    -12,
    50,
    44,
    path('M0 -6 L-28 -2 L-20 14 L0 8 Z', '#8c2f3a') +
      path('M2 3 L-22 13 Q-27 19 -19 21 L4 13 Z', color, fineline),
  );
/**
 * Drawn around its own origin, so the positions in `mouths` are the middle of the mouth, unlike
 * those of a beak, which are its joint.
 */
const openMouth = artAt(
  -20,
  -20,
  40,
  40,
  path('M-12 -7 Q0 -12 12 -7 Q13 13 0 14 Q-13 13 -12 -7 Z', '#8c2f3a', fineline) + disc(0, 8, 5, '#ff8f9a'),
);

/** The open mouth of each animal: picture, position in the component and scale. */
const mouths: readonly (readonly [Art, x: number, y: number, mouthScale: number])[] = [
  [openBeak('#f2b040'), 114, 176, 1],
  [openBeak('#ffb02c'), 114, 176, 1],
  [openBeak('#f2a93c'), 113, 124, 0.75],
  [openMouth, 113, 191, 0.7],
  [openMouth, 114, 154, 0.9],
  [openMouth, 90, 172, 1],
  [openMouth, 84, 130, 1],
];

/**
 * One picture shared by all rows. It is placed at y 84, just under the hunger bar, which ends at 8
 * + 66 = 74.
 */
const heart = icon('noto:red-heart', 46);

/** Components of the animals, by row of their table. The second page is shown while the animal eats. */
export const animalComps: readonly ComponentSource[] = animals.map((animal, row) =>
  component(`Animal${row}`, VISITOR_WIDTH, VISITOR_HEIGHT, {
    anchor: [0.5, HEIGHT_ABOVE_WATER / VISITOR_HEIGHT],
    clickThrough: true,
    controllers: { c1: ['waits', 'eats'] },
    parts: [
      picture(animal, { name: 'body', x: VISITOR_WIDTH / 2, y: HEIGHT_ABOVE_WATER }),
      picture(heart, { x: 232, y: 84, visibleOn: { c1: ['eats'] } }),
      place(hungerBar, { name: 'bar', x: (VISITOR_WIDTH - BAR_WIDTH) / 2, y: 8, max: 100, value: 100 }),
      ...mouths
        .slice(row, row + 1)
        .map(([mouth, x, y, size]) =>
          picture(mouth, { x, y, scaleX: size, scaleY: size, visibleOn: { c1: ['eats'] } }),
        ),
    ],
    transitions: {
      float: { autoplay: -1, steps: pingPongSteps('body', { angle: -2 }, { angle: 2 }, 1500) },
    },
  }),
);
