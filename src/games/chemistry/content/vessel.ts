/*
 * Draws the jar for the dust explosion and the animation frames of the flour that fills it. The
 * jar is built from full-size layers with the candle between them, while lid, valve and blower are
 * separate pictures that can move or turn on their own. Controllers close the lid, turn the valve
 * and swap the candle target for the candle. The `blast` transition throws the lid up and then
 * lets it fall, with the second step starting at 620 ms, just when the first one ends.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  blurFilter,
  box,
  Chance,
  component,
  darker,
  darkText,
  disc,
  faded,
  groundShadow,
  line,
  moved,
  outlined,
  oval,
  path,
  picture,
  pingPong,
  place,
  stroke,
  targetRing,
  text,
  times,
  verticalGradient,
  whiteTextOn,
  withOpacity,
} from '#kit';
import { candle } from './fire.ts';
import { vesselRim } from './glass.ts';
import { lab } from './palette.ts';
import { trashButton } from './trashButton.ts';

/**
 * Shared frame of the back, heap and front layers, which therefore line up without offsets. The
 * jar itself only spans x 36 to 310; the rest is room for the blower and the trash button.
 */
const [VESSEL_WIDTH, VESSEL_HEIGHT] = [560, 470];
const flourColor = '#f4dfae';

const DUST_FRAME_COUNT = 14;
/**
 * The frames are square, but `fenMove` is 260 by 316. Stretched to that size, the heap position
 * lands at x 44 + 100 * 2 = 244 and y 84 + 116 * 316 / 130 = 366, which is on the drawn heap.
 */
const DUST_PICTURE_SIZE = 130;
/** Position of the flour heap in the dust clip. */
const HEAP_POSITION = { x: 100, y: 116 } as const;

/** Animation frames: flour rises from its heap and fills the jar. */
export const dustFrames: Art[] = Array.from({ length: DUST_FRAME_COUNT }, (_, i) => {
  // Created anew with the same seed for each frame, so a puff keeps its goal, size and colour
  // throughout the clip. A generator shared by all frames would make the puffs jump.
  const random = new Chance(4);
  // Runs from 1/14 to 1, so the first frame already shows some movement and the last one reaches
  // the goal.
  const progress = (i + 1) / DUST_FRAME_COUNT;
  // Fast at first, then slower: half of the time covers 0.75 of the way.
  const spreadShare = 1 - (1 - progress) ** 2;
  // Stays at 1 for the first ten frames, then falls evenly to 0.6 in the last one.
  const opacity = progress < 0.75 ? 1 : 1 - ((progress - 0.75) / 0.25) * 0.4;
  const dustPuff = () => {
    // Each puff takes its random numbers in a fixed order, with the colour last. An extra draw
    // that happens only in some frames would shift all later puffs there.
    const [toX, toY, r] = [random.between(14, 116), random.between(16, 118), random.between(9, 18)];
    const color = random.between(0, 1) < 0.5 ? flourColor : darker(flourColor, 0.1);
    // Rounded to one decimal to keep the SVG short. With a goal of 14 and a share of 0.75, x is
    // 100 - 86 * 0.75 = 35.5.
    const spreadFrom = (from: number, to: number) => +(from + (to - from) * spreadShare).toFixed(1);
    return disc(
      spreadFrom(HEAP_POSITION.x, toX),
      spreadFrom(HEAP_POSITION.y, toY),
      spreadFrom(5, r),
      color,
      ' opacity=".7"',
    );
  };
  return art(
    DUST_PICTURE_SIZE,
    DUST_PICTURE_SIZE,
    withOpacity(+opacity.toFixed(2), `<g filter="${blurFilter(2.5)}">${times(30, dustPuff)}</g>`),
  );
});

const jarBack = art(
  VESSEL_WIDTH,
  VESSEL_HEIGHT,
  box(8, 400, 330, 40, 12, verticalGradient('#c98f57', '#9c6535'), outlined) +
    box(16, 406, 314, 8, 4, '#ffffff', ' opacity=".3"') +
    path('M36 78 H310 V402 H36z', faded('#e9f6fb', 0.75)),
);
/**
 * The tube is drawn twice along the same path, 20 wide and then 12 wide, which leaves a dark edge
 * of 4 on both sides. Keep the two paths equal. Its end at y 388 disappears behind the blower,
 * which reaches down to y 396.
 */
const flourHeap = art(
  VESSEL_WIDTH,
  VESSEL_HEIGHT,
  path('M196 372 H292 L262 402 H226z', '#dfe8ee', outlined) +
    path('M200 372 Q216 346 244 338 Q272 346 288 372z', flourColor, stroke('#3a2a28', 3.5)) +
    line('M232 352 Q240 346 248 348', '#fff6dc', 4) +
    // The tube from the funnel to the blower.
    line('M244 402 V426 Q244 446 270 446 H380 Q420 446 420 410 V388', '#3a2a28', 20) +
    line('M244 402 V426 Q244 446 270 446 H380 Q420 446 420 410 V388', '#d8604c', 12),
);
/**
 * Has no fill, so the candle and flour behind it stay visible. The rim is centred at 173 with a
 * radius of 137, matching the walls at x 36 and 310.
 */
const jarFront = art(
  VESSEL_WIDTH,
  VESSEL_HEIGHT,
  path('M36 78 V392 a10 10 0 0 0 10 10 H300 a10 10 0 0 0 10 -10 V78', 'none', stroke('#3d4f60', 5)) +
    line('M54 104 V330', '#ffffff', 10, 0.8) +
    line('M294 110 V200', '#ffffff', 5, 0.6) +
    vesselRim(173, 78, 137),
);
/**
 * The origin is in the middle, so the lid turns around its centre when it tilts or flies off.
 */
const lidArt = artAt(
  -150,
  -24,
  300,
  48,
  box(-146, -16, 292, 34, 12, verticalGradient('#e9b877', '#c98f57'), outlined) +
    box(-136, -11, 272, 7, 3.5, '#ffffff', ' opacity=".4"') +
    oval(0, -16, 22, 8, '#9c6535', outlined),
);
const valveArt = artAt(
  -20,
  -20,
  40,
  40,
  disc(0, 0, 13, '#c9a24e', outlined) + box(-5, -19, 10, 38, 5, '#f2d27c', stroke('#3a2a28', 3.5)),
);
/**
 * The origin is the point around which the blower breathes. It ends up at (354 + 66, 250 + 76) =
 * (420, 326) in the jar, and the menu picture repeats that position, so move both together.
 */
const blowerArt = artAt(
  -66,
  -76,
  132,
  150,
  path(
    'M0 -70 Q58 -66 58 -8 Q58 44 14 54 L12 70 H-12 L-14 54 Q-58 44 -58 -8 Q-58 -66 0 -70z',
    '#e0523f',
    outlined,
  ) +
    path('M-38 -16 Q-36 -46 -8 -54', 'none', stroke('#ffb8a6', 10)) +
    line('M-13 58 H13', '#a83226', 5),
);

/** The rubber bulb that blows the flour into the air. */
const flourBlower = component('Blower', 132, 150, {
  parts: [picture(blowerArt, { name: 'pic', x: 66, y: 76 })],
  transitions: { breathe: pingPong('pic', { scaleX: 1, scaleY: 1 }, { scaleX: 1.05, scaleY: 0.96 }, 700) },
});

/** Marks the spot for the lit candle. */
const candleTarget = component('CandlePlace', 120, 200, {
  clickThrough: true,
  parts: [
    picture(targetRing('#ff9e2c', 84), { name: 'ring', x: 60, y: 150, anchor: [0.5, 0.5] }),
    text('点燃的蜡烛', { x: -4, y: 84, width: 128, height: 32, ...darkText(lab, 22) }),
  ],
  transitions: {
    call: pingPong(
      'ring',
      { alpha: 0.55, scaleX: 0.92, scaleY: 0.92 },
      { alpha: 1, scaleX: 1.06, scaleY: 1.06 },
      600,
    ),
  },
});

/** Picture of the jar for the menu. */
export const vesselSvg =
  jarBack.svg + flourHeap.svg + jarFront.svg + moved(420, 326, blowerArt.svg) + moved(173, 70, lidArt.svg);

/** The jar for the dust explosion. The player puts the lit candle at `lz`, and `fenMove` shows the rising flour. */
export const explosionJar = component('DustVessel', VESSEL_WIDTH, VESSEL_HEIGHT, {
  transitions: {
    blast: {
      steps: [
        { part: 'lid', to: { y: -420, x: 300, angle: 320 }, ms: 620, ease: 'quadOut' },
        { part: 'lid', at: 620, to: { y: 1100, x: 420, angle: 700 }, ms: 800, ease: 'quadIn' },
      ],
    },
  },
  controllers: { open: ['open', 'closed'], valve: ['shut', 'open'], candleIn: ['empty', 'candle'] },
  parts: [
    picture(jarBack),
    place(candle, { name: 'candle', x: 84, y: 264, visibleOn: { candleIn: ['candle'] } }),
    picture(flourHeap),
    picture(jarFront),
    picture(lidArt, {
      name: 'lid',
      x: 214,
      y: 22,
      angle: -14,
      pages: { open: { closed: { x: 173, y: 70, angle: 0 } } },
    }),
    picture(valveArt, { x: 330, y: 446, angle: 90, pages: { valve: { open: { angle: 0 } } } }),
    picture(artAt(-176, -12, 352, 24, groundShadow(166, 9)), { x: 173, y: 440 }),
    place(flourBlower, { name: 'touch', x: 354, y: 250 }),
    place(candleTarget, { name: 'lz', x: 52, y: 200, visibleOn: { candleIn: ['empty'] } }),
    place(trashButton, { name: 'ljtBtn', x: 476, y: 244 }),
    picture(null, { name: 'fenMove', x: 44, y: 84, width: 260, height: 316 }),
    text('面粉', { x: 196, y: 306, width: 96, height: 32, ...darkText(lab, 22) }),
    text('捏一捏', { x: 354, y: 300, width: 132, height: 36, ...whiteTextOn('#e0523f', 26) }),
  ],
});
