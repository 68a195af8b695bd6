/*
 * Draws the flame, the candle and the alcohol lamp. One flickering flame component is placed
 * inside both the candle and the lamp, where it shows only on the `lit` page of their `flame`
 * controller. The menu pictures are taken from the SVG of the same drawings, so a change to a
 * drawing shows up there too. The lamp's cap is drawn once and serves both as the cap on the lamp
 * and as the loose one.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  faded,
  glow,
  groundShadow,
  line,
  moved,
  outlined,
  oval,
  path,
  picture,
  pingPongSteps,
  place,
  stroke,
  verticalGradient,
} from '#kit';
import { glassVessel } from './glass.ts';
import { trashButton } from './trashButton.ts';

const FLAME_SIZE = { width: 56, height: 84 } as const;

/**
 * The outline runs from y -80 at the tip to 4 at the base. The `tongue` part is placed at y 80, so
 * it fills 0 to 84, the full height in `FLAME_SIZE`.
 */
const flameArt = artAt(
  -30,
  -82,
  60,
  88,
  path(
    'M0 -80 Q30 -38 22 -14 Q15 4 0 4 Q-15 4 -22 -14 Q-28 -36 0 -80z',
    verticalGradient('#ffb13d', '#ff8126'),
    stroke('#e2601a', 3),
  ) +
    path('M1 -54 Q17 -26 12 -10 Q8 1 0 1 Q-8 1 -12 -10 Q-14 -26 1 -54z', '#ffe98a') +
    path('M0 -22 Q9 -10 5 -3 Q0 2 -5 -3 Q-9 -10 0 -22z', '#6fa8ff'),
);

/** A flame that also lights its surroundings. The middle of its lower edge is the wick. */
export const flame = component('Flame', FLAME_SIZE.width, FLAME_SIZE.height, {
  clickThrough: true,
  parts: [
    picture(glow(300, '#ffc861'), { name: 'light', x: 28, y: 44, alpha: 0.6 }),
    picture(flameArt, { name: 'tongue', x: 28, y: 80 }),
  ],
  transitions: {
    flicker: {
      autoplay: -1,
      steps: [
        ...pingPongSteps(
          'tongue',
          { scaleY: 0.94, scaleX: 1.05, angle: -3 },
          { scaleY: 1.08, scaleX: 0.93, angle: 3 },
          190,
        ),
        ...pingPongSteps('light', { alpha: 0.5 }, { alpha: 0.66 }, 190),
      ],
    },
  },
});

// ---- Candle

const candleArt = artAt(
  0,
  0,
  48,
  134,
  line('M24 4 V20', '#4a3a34', 4.5) +
    box(5, 16, 38, 112, 9, verticalGradient('#fff4dd', '#f3d9b1'), outlined) +
    path('M8 24 Q9 50 14 50 Q19 50 18 34 Q28 44 30 30 Q36 40 40 26 V20 H8z', '#fffaf0') +
    line('M14 62 V112', '#ffffff', 5, 0.7),
);

/** Picture of the candle for the menu. */
export const candleSvg = candleArt.svg;

/**
 * The flame's middle is at x 28, so placing it at x -4 puts it at 24, over the wick. Its `tongue`
 * starts from y -74 + 80 = 6, just below the wick's top at 4.
 */
export const candle = component('Candle', 48, 134, {
  id: 'q42gnh',
  controllers: { flame: ['unlit', 'lit'] },
  parts: [
    picture(candleArt, { name: 'pic' }),
    picture(artAt(-34, -9, 68, 18, groundShadow(28, 7)), { x: 24, y: 128 }),
    place(flame, { name: 'fire', index: 2, x: -4, y: -74, visibleOn: { flame: ['lit'] } }),
    place(trashButton, { name: 'ljtBtn', x: 92, y: 34 }),
  ],
});

// ---- Alcohol lamp

const LAMP_CAP_SIZE = { width: 52, height: 88 } as const;

/**
 * Painted from back to front, so the liquid and the wick lie behind the glass. The liquid's
 * surface is an oval around x 86 with radius 56: it spans 30 to 142, exactly the upper edge of the
 * liquid.
 */
const lampBodyArt = artAt(
  0,
  0,
  172,
  190,
  path('M30 112 H142 L150 150 Q152 176 134 178 H38 Q20 176 22 150z', faded('#8f7bff', 0.62)) +
    oval(86, 112, 56, 6, faded('#ffffff', 0.5)) +
    line('M86 78 Q84 130 104 158', '#f2e7d2', 7) +
    glassVessel(
      'M64 78 V84 Q22 92 16 146 Q14 182 40 182 H132 Q158 182 156 146 Q150 92 108 84 V78',
      'M34 118 Q28 136 30 156',
      7,
    ) +
    box(60, 62, 52, 20, 6, '#c9a24e', outlined) +
    box(66, 66, 40, 5, 2.5, '#ffffff', ' opacity=".5"') +
    box(77, 24, 18, 40, 6, '#f7efe0', outlined) +
    line('M83 32 V56 M90 32 V56', '#d9cbb0', 2.5),
);
const lampCapArt: Art = art(
  LAMP_CAP_SIZE.width,
  LAMP_CAP_SIZE.height,
  path('M5 86 V26 Q5 4 26 4 Q47 4 47 26 V86z', '#dff0f6', outlined) +
    line('M14 30 V74', '#ffffff', 7) +
    line('M8 76 H44', '#a9c4d0', 4),
);

const capShadow = artAt(-30, -8, 60, 16, groundShadow(26, 7));

/** The lamp's cap after it was taken off. */
export const looseLampCap = component('CapAlcoholLamp', LAMP_CAP_SIZE.width, LAMP_CAP_SIZE.height, {
  // A single page, so it changes nothing.
  controllers: { c1: ['0'] },
  parts: [picture(lampCapArt, { name: 'pic' }), picture(capShadow, { x: 26, y: 86 })],
});
const attachedLampCap = component('CapOnLamp', LAMP_CAP_SIZE.width, LAMP_CAP_SIZE.height, {
  parts: [picture(lampCapArt, { name: 'pic' })],
});

/** Picture of the lamp for the menu. */
export const lampSvg = lampBodyArt.svg + moved(60, 0, lampCapArt.svg);

/**
 * `open` and `flame` are independent: the `lit` page shows the flame even while the cap is on, so
 * code that lights the lamp has to switch both. The empty picture fills slot 2, which leaves index
 * 3 for `gaizi`.
 */
export const alcoholLamp = component('AlcoholLamp', 172, 190, {
  controllers: { open: ['capped', 'open'], flame: ['unlit', 'lit'] },
  parts: [
    picture(artAt(-84, -16, 168, 32, groundShadow(76, 14)), { x: 86, y: 178 }),
    picture(lampBodyArt, { name: 'pic' }),
    picture(null),
    place(attachedLampCap, { name: 'gaizi', index: 3, x: 60, pages: { open: { open: { alpha: 0 } } } }),
    place(flame, { name: 'fire', x: 58, y: -56, visibleOn: { flame: ['lit'] } }),
    place(trashButton, { name: 'ljtBtn', x: 168, y: 60 }),
  ],
});
