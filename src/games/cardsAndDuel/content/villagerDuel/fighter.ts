/*
 * Builds the fighter, the pointer that marks the opponent's direction and the egg from vector
 * drawings, each as a kit component with its own small coordinate box. In these boxes y grows
 * downward, and the anchor [0.5, 1] makes the middle of the bottom edge the position of the
 * fighter and the egg, so both stand on the same ground point. Transitions find their parts by
 * name, so a renamed part must be renamed in its steps too.
 */
import type { Art } from '#kit';
import {
  artAt,
  component,
  darker,
  dizzyStars,
  line,
  outlined,
  oval,
  path,
  picture,
  pingPong,
  pinnedCenter,
  targetRing,
} from '#kit';

/** An arrow that points up. The game rotates it around the centre of the fighter. */
const aimArrow: Art = artAt(
  -30,
  -190,
  60,
  100,
  path('M0 -186 L26 -146 L11 -146 L11 -96 L-11 -96 L-11 -146 L-26 -146z', '#ffd65c', outlined),
);

/**
 * Negative, so the stars hang 34 above the top edge of the fighter's box.
 */
const STARS_Y = -34;

/** A fighter. The game sets its size and adds the figure. */
export const playerF = component('PlayerF', 90, 140, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [
    picture(targetRing('#ffffff', 120), { name: 'bg', index: 0, x: 45, y: 140, pin: ['middle', 'end'] }),
    picture(aimArrow, {
      name: 'jt',
      index: 1,
      x: 45,
      y: 70,
      visible: false,
      touchable: false,
      pin: ['middle', 'middle'],
    }),
    picture(dizzyStars(), { name: 'stars', x: 45, y: STARS_Y, visible: false, ...pinnedCenter }),
  ],
  transitions: { reel: pingPong('stars', { scaleX: 1, angle: -6 }, { scaleX: -1, angle: 6 }, 320) },
});

/** Moves around the player and points at the opponent. */
export const enemyPointer = component('VillagerWay', 20, 20, {
  clickThrough: true,
  anchor: [0.5, 0.5],
  parts: [
    picture(artAt(100, -26, 52, 52, path('M106 -20 L146 0 L106 20 L116 0z', '#ff5a4d', outlined)), {
      x: 10,
      y: 10,
    }),
  ],
});

const SHELL_COLOR = '#fff3dc';
const lowerShell = artAt(
  -52,
  -66,
  104,
  70,
  path(
    'M-44 -56 L-30 -42 L-16 -58 L-2 -42 L12 -58 L26 -42 L44 -56 Q50 0 0 0 Q-50 0 -44 -56z',
    SHELL_COLOR,
    outlined,
  ) + line('M-34 -24 q6 14 20 18', darker(SHELL_COLOR, 0.15), 5),
);
/**
 * The zigzag edges of the halves must match at the heights where villagerEgg places them. At x -30
 * the lower edge is at 140 - 42 = 98 and the upper one at 82 + 16 = 98, so the closed egg shows no
 * gap.
 */
const upperShell = artAt(
  -52,
  -80,
  104,
  86,
  path(
    'M-44 2 L-30 16 L-16 0 L-2 16 L12 0 L26 16 L44 2 Q38 -72 0 -72 Q-38 -72 -44 2z',
    SHELL_COLOR,
    outlined,
  ) +
    line('M-22 -34 q6 -20 20 -24', '#ffffff', 7, 0.9) +
    oval(18, -30, 7, 5, darker(SHELL_COLOR, 0.12)),
);

const EGG_SIZE = { width: 104, height: 140 } as const;
const SHAKE_STEP_MS = 70;
/**
 * Both halves get the same offset in each step, so the egg shakes as one piece. The two zeros in
 * the middle make a short rest, and the last zero brings the halves back to x 52 before they part.
 */
const SHAKE_OFFSETS_PX = [5, -5, 0, 0, 7, -7, 5, -5, 0];
/**
 * Nine steps of 70 ms give 630 ms. The halves open then and are gone at 1010 ms.
 */
const SHAKE_DURATION_MS = SHAKE_STEP_MS * SHAKE_OFFSETS_PX.length;
/** An egg that covers a fighter and breaks open. */
export const villagerEgg = component('VillagerEgg', EGG_SIZE.width, EGG_SIZE.height, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [
    picture(lowerShell, { name: 'lower', x: EGG_SIZE.width / 2, y: EGG_SIZE.height }),
    picture(upperShell, { name: 'upper', x: EGG_SIZE.width / 2, y: 82 }),
  ],
  transitions: {
    hatch: {
      steps: [
        ...SHAKE_OFFSETS_PX.flatMap((offsetX, i) =>
          ['lower', 'upper'].map((part) => ({
            part,
            at: i * SHAKE_STEP_MS,
            to: { x: EGG_SIZE.width / 2 + offsetX },
            ms: SHAKE_STEP_MS,
          })),
        ),
        {
          part: 'upper',
          at: SHAKE_DURATION_MS,
          to: { y: -40, angle: 80, alpha: 0 },
          ms: 380,
          ease: 'quadOut',
        },
        {
          part: 'lower',
          at: SHAKE_DURATION_MS,
          to: { scaleX: 1.3, scaleY: 0.5, alpha: 0 },
          ms: 380,
          ease: 'quadOut',
        },
      ],
    },
  },
});
