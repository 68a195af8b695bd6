/*
 * Holds hand-drawn outlines for animals as SVG path text, plus functions that add markup on top
 * for horns, legs or a shell. Heads point towards positive x and y grows downwards. Some creatures
 * are written out in full, while others spread an outline from the kit and replace its fins.
 * `onBoard.ts` moves and scales such paths by treating their numbers as pairs of x and y, so the
 * commands H, V and A would come out misplaced. The keys double as the form names that species can
 * choose.
 */
import type { Color, FishOutline } from '#kit';
import { disc, fineline, fishOutlines, fishShapes, line, OUTLINE, outlined, path } from '#kit';

/**
 * Bases for `phoenixCarp` and `winged`, which spread them first so that their own keys win.
 * `winged` also keeps the herring's fins and appends a wing; its capital M starts that wing at 22,
 * -10 instead of relative to where the herring's fins end.
 */
const { carp, herring } = fishOutlines;
/**
 * Keep the space before `stroke`: `pathsOfSvg` finds an attribute only when a space precedes its
 * name.
 */
const drawHorn = (d: string): string =>
  path(d, '#fff3cf', ` stroke="${OUTLINE}" stroke-width="4" stroke-linejoin="round"`);
/** A leg with three claws. `x` and `y` are where it joins the body. */
const drawLeg = (x: number, y: number, color: Color): string =>
  path(`M${x} ${y} q-12 16 0 28 l-10 12 l14 -4 l6 10 l4 -11 l12 3 l-10 -12 q-4 -8 4 -24`, color, outlined);

/** Fantastic animals: a penguin, which swims under the ice, and creatures from old legends. */
export const creatures = {
  penguin: {
    body: 'M70 4 Q66 -22 36 -20 Q24 -20 16 -24 Q-30 -34 -64 -8 L-84 -4 L-66 8 Q-30 32 16 24 Q28 20 40 20 Q62 20 70 4 Z',
    belly: 'M56 20 Q50 2 20 6 Q-20 2 -70 6 L-40 50 L50 50 Z',
    fins: 'M68 -6 L92 3 L68 11 Z M-60 8 L-86 14 L-82 24 L-52 18 Z',
    eye: { x: 48, y: -4, r: 6 },
    mouth: '',
    // The flipper has the same colour as the body, so only its outline sets it off from the back.
    drawDetails: (color) => path('M12 -3 Q-10 -4 -36 24 Q-4 26 16 12 Z', color, outlined),
  },
  /** A flying fish with bird's wings, as in the Classic of Mountains and Seas. */
  winged: {
    ...herring,
    fins: `${herring.fins} M22 -10 Q8 -66 -50 -82 Q-46 -66 -38 -60 Q-54 -60 -62 -56 Q-46 -48 -36 -42 Q-46 -40 -52 -34 Q-26 -26 -10 -10 Z`,
    sideFin: { x: 22, y: 6, path: 'M4 -6 Q-30 2 -56 44 Q-42 42 -34 38 Q-34 48 -36 56 Q-4 44 14 8 Z' },
  },
  /** A dragon with a cow's horns and spots. */
  mooDragon: {
    body: 'M92 8 Q92 -22 66 -28 Q20 -40 -20 -30 Q-56 -22 -74 -4 L-104 -24 Q-92 2 -104 28 L-72 10 Q-30 36 20 32 Q80 36 92 8 Z',
    belly: 'M110 14 Q20 22 -90 8 L-40 60 L90 60 Z',
    fins: 'M30 -30 L20 -52 L8 -34 L-4 -54 L-16 -32 L-30 -48 L-40 -24 L-54 -36 L-60 -12 Z M-10 28 Q-24 50 -44 42 Q-44 28 -38 20 Z',
    sideFin: { x: 20, y: 16, path: 'M6 -6 Q-16 0 -26 26 Q0 28 12 8 Z' },
    eye: { x: 62, y: -10, r: 7.5 },
    mouth: 'M90 14 q-12 6 -24 0',
    // Takes no colour, so horns, nostril and brow look the same whatever the species' colour is.
    // The cow's spots are not drawn here: they come from `marks` in the row of drawing 18 in
    // `species.ts`.
    drawDetails: () =>
      drawHorn('M64 -30 Q76 -42 72 -60 Q56 -54 48 -34 Z') +
      drawHorn('M78 -24 Q92 -32 94 -50 Q78 -48 68 -30 Z') +
      disc(84, 2, 2.6, OUTLINE) +
      line('M52 -26 q-16 -4 -20 8', OUTLINE, 4),
  },
  /** A carp with the wings and tail of a phoenix. */
  phoenixCarp: {
    ...carp,
    fins:
      'M32 -26 Q16 -74 -24 -84 Q-18 -70 -26 -66 Q-44 -76 -60 -70 Q-46 -58 -46 -46 Q-58 -46 -66 -38 Q-40 -30 -34 -10 Z ' +
      'M8 24 Q-6 60 -46 66 Q-36 50 -40 40 Q-26 34 -20 14 Z ' +
      'M-50 -12 Q-90 -54 -128 -44 Q-108 -30 -112 -20 Q-128 -16 -136 -4 Q-112 0 -110 12 Q-120 24 -120 40 Q-84 40 -50 12 Z',
    sideFin: { x: 24, y: 12, path: 'M4 -6 Q-24 -6 -50 26 Q-14 28 8 8 Z' },
  },
  /** The giant fish of an old Chinese legend. */
  kun: {
    ...fishShapes.whale,
    fins: 'M20 -38 Q6 -84 -50 -92 Q-40 -78 -46 -72 Q-62 -74 -72 -66 Q-52 -54 -44 -30 Z M-10 30 Q-30 54 -56 48 Q-46 34 -40 24 Z',
    sideFin: { x: 14, y: 16, path: 'M10 -8 Q-26 0 -52 44 Q-2 46 18 10 Z' },
  },
  /** A shark with a very wide mouth. */
  megamouth: {
    body: 'M86 -4 Q82 -34 38 -36 Q-12 -34 -58 -9 L-104 -52 Q-90 -16 -84 -2 Q-88 12 -98 28 L-58 8 Q-20 32 26 34 Q62 36 80 22 Z',
    belly: 'M100 10 Q20 10 -80 8 L-40 50 L90 50 Z',
    fins: 'M8 -32 Q-6 -60 -30 -60 Q-26 -42 -32 -22 Z M-30 14 Q-38 32 -54 34 Q-54 20 -48 8 Z',
    sideFin: { x: 4, y: 18, path: 'M8 -6 Q-22 4 -34 36 Q-8 32 10 8 Z' },
    eye: { x: 50, y: -14, r: 6.5 },
    mouth: '',
    // The order matters: the dark throat lies inside the pale lips and would vanish beneath them
    // if it were drawn first.
    drawDetails: () =>
      path('M87 -4 Q60 -4 34 8 Q52 30 81 23 Q90 10 87 -4 Z', '#fbf3f4', outlined) +
      path('M82 3 Q62 3 46 10 Q58 21 77 17 Q83 10 82 3 Z', '#8e2f3c'),
  },
  turtle: {
    body: 'M104 -14 Q102 -34 80 -34 Q64 -32 54 -16 Q34 -56 -18 -56 Q-70 -52 -84 6 L-102 14 L-80 20 Q-20 38 50 14 Q62 6 74 4 Q100 6 104 -14 Z',
    belly: 'M54 2 Q0 18 -90 8 L-60 60 L60 60 Z',
    fins: 'M48 4 Q72 40 44 72 Q20 50 24 14 Z M-40 16 Q-62 56 -84 50 Q-80 28 -66 8 Z',
    eye: { x: 82, y: -19, r: 6.5 },
    mouth: 'M103 -10 q-12 6 -24 1',
    // The head repeats the curves of `body` from 50, 15 round to 54, -16, so a change to one needs
    // the same change in the other. The eye at 82, -19 has to be painted after this, or the head
    // covers it. The lines form a six-sided plate with one line running outwards from each corner.
    drawDetails: () =>
      path(
        'M50 15 Q62 6 74 4 Q100 6 104 -14 Q102 -34 80 -34 Q64 -32 54 -16 Q44 0 50 15 Z',
        '#8cc66a',
        fineline,
      ) +
      line(
        'M-32 -30 L-14 -46 L12 -44 L22 -26 L6 -8 L-22 -8 Z M-32 -30 L-64 -22 M22 -26 L46 -14 M-14 -46 L-18 -56 M12 -44 L16 -50 M-22 -8 L-36 8 M6 -8 L14 8',
        '#6c4322',
        4,
      ),
  },
  dragon: {
    body:
      'M122 -8 Q120 -20 100 -24 Q82 -38 64 -26 Q50 -18 42 -4 Q30 14 8 10 Q-16 0 -40 -12 Q-76 -24 -100 0 Q-112 12 -134 10 ' +
      'Q-112 26 -88 14 Q-66 2 -44 12 Q-10 38 26 34 Q56 28 70 4 Q92 6 112 2 Q122 0 122 -8 Z',
    belly: 'M66 8 Q54 24 26 26 Q-10 28 -44 4 Q-66 -6 -92 10 L-60 60 L60 60 Z',
    fins:
      'M70 -24 L52 -42 L48 -22 L30 -24 L34 -6 L16 -8 L16 10 L-2 -10 L-12 4 L-28 -22 L-38 -8 L-58 -32 L-66 -14 L-88 -24 L-88 -4 L-120 8 L-80 6 L20 20 L60 0 Z ' +
      'M-112 0 Q-130 -26 -160 -26 Q-150 -12 -154 -4 Q-168 0 -174 14 Q-158 18 -150 26 Q-132 36 -106 20 Z M84 2 Q86 20 66 32 Q68 20 60 12 L62 0 Z',
    eye: { x: 88, y: -18, r: 6.5 },
    mouth: 'M121 -6 q-16 6 -32 0',
    // Legs get the body's colour. `drawLeg` leaves its path open, so no outline crosses the top,
    // where the leg joins the body. Its steps are relative: the leg at 22, 20 has its claw tips at
    // 12, 60, at 32, 66 and at 48, 58.
    drawDetails: (color) =>
      drawLeg(22, 20, color) +
      drawLeg(-50, 2, color) +
      drawHorn('M80 -28 Q70 -50 46 -54 Q56 -44 54 -38 Q62 -36 68 -24 Z') +
      line('M116 -14 Q138 -24 138 -46 M114 -3 Q134 8 146 -8', '#fff3cf', 4),
  },
} satisfies Record<string, FishOutline>;

/**
 * `satisfies` checks each outline but keeps the exact keys. With a `Record<string, FishOutline>`
 * annotation this type would widen to `string`, and a misspelt form in a species would compile.
 */
export type CreatureName = keyof typeof creatures;
