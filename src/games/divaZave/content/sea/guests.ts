/*
 * Draws the guests that float on the water and builds a component for each: animals with a hunger
 * bar, and sea creatures that can be cleaned. The art is first drawn around a water point at 0, 0,
 * either on a log or cut off just below the surface. Each component then sets it at the height of
 * its own anchor, so placing the component places the water line. Array positions become component
 * names, so the order of both lists matters.
 */
import type { Art, ComponentSource } from '#kit';
import {
  artAt,
  barFill,
  barTrack,
  beast,
  bird,
  clipped,
  component,
  disc,
  fineline,
  fish,
  icon,
  line,
  mirrored,
  outlined,
  oval,
  path,
  picture,
  place,
  progressBar,
  rimmed,
  scaled,
  still,
  text,
  thereAndBack,
  turtle,
} from '#kit';
import { openSea } from '../palette.ts';

/**
 * The track takes the 30 px below the name's 36 px. The fill sits 4 px inside it on every side, so
 * it measures 212 by 22 px.
 */
const [BAR_WIDTH, BAR_HEIGHT] = [220, 30];

/** How hungry a guest still is, under its name. */
export const hungerBar = progressBar('HungerBar', BAR_WIDTH, BAR_HEIGHT + 36, {
  tells: 'value',
  parts: [
    picture(barTrack(openSea.hud, BAR_HEIGHT), { y: 36, width: BAR_WIDTH }),
    picture(barFill('#ff9e3c', BAR_HEIGHT - 8), { name: 'bar', x: 4, y: 40, width: BAR_WIDTH - 8 }),
    text('', { name: 'title', y: 34, width: BAR_WIDTH, height: BAR_HEIGHT + 4, ...rimmed(openSea.hud, 22) }),
    text('', { name: 'name', width: BAR_WIDTH, height: 34, ...rimmed(openSea.hud, 26) }),
  ],
});

/**
 * TOP is where the water line lies in the component: 250 px are above it and 80 px below.
 */
const [WIDTH, HEIGHT, TOP] = [300, 330, 250];

// Everything is drawn around the point of the water where the guest floats, and looks to the boat.

const foam = (half: number) =>
  oval(0, 2, half, 9, '#ffffff', ' opacity=".55"') + oval(0, 6, half * 0.8, 7, '#bfe8f6', ' opacity=".7"');

/** The longest reach so far to each side, px. */
const REACH = 200;
const drawn = (svg: string): Art => artAt(-REACH, -TOP, REACH * 2, TOP + 40, svg);

/** On a log that floats. */
const perched = (guest: Art): Art =>
  drawn(
    foam(92) +
      `<g transform="translate(0 -14)">${mirrored(guest).svg}</g>` +
      path('M-76 -16 H70 Q84 -16 84 -3 Q84 10 70 10 H-76z', '#b9773a', outlined) +
      line('M-50 -8 H-10 M10 0 H50', '#8a5626', 4) +
      disc(-76, -3, 13, '#e8c08a', outlined) +
      disc(-76, -3, 5, '#c99a5c', fineline),
  );

/** As far as it looks out of the water. */
const swimming = (name: string, svg: string, half: number): Art =>
  drawn(
    clipped(
      `swims-${name}`,
      `<rect x="${-REACH}" y="${-TOP}" width="${REACH * 2}" height="${TOP + 4}"/>`,
      svg,
    ) + foam(half),
  );

/**
 * Centres an icon on x 0 with its lower edge `sunk` px under the water line. The otter, size 170
 * and sunk 34, spans y -136 to 34, and `swimming` cuts it at y 4.
 */
const iconAt = (name: Parameters<typeof icon>[0], size: number, sunk: number) =>
  `<g transform="translate(${-size / 2} ${sunk - size})">${icon(name, size).svg}</g>`;

/**
 * It is drawn facing left already, so unlike the birds it isn't mirrored. Its shapes run down to y
 * 20, past the cut at y 4, so their flat lower edges don't show.
 */
const lochMonster =
  path('M52 20 Q60 -34 92 -30 Q124 -24 128 20z', '#4fae8a', outlined) +
  path(
    'M-92 -146 Q-122 -146 -124 -126 Q-122 -112 -88 -112 Q-70 -70 -66 20 H44 Q44 -40 2 -52 Q-18 -60 -30 -110 Q-40 -162 -92 -146z',
    '#57bf98',
    outlined,
  ) +
  path('M-62 20 Q-64 -60 -80 -108 Q-60 -100 -44 -52 Q-34 -20 -30 20z', '#d9f2c8') +
  disc(-86, -132, 6, '#3a2a28') +
  disc(-88, -134, 2, '#ffffff') +
  line('M-114 -120 q12 6 22 2', '#2f7a5e', 4) +
  path('M-40 -140 l16 -10 l-2 20z M-22 -100 l18 -6 l-6 20z', '#f2b84a', fineline);

/**
 * The name given to `swimming` becomes part of the name of its clip, so each swimmer has its own.
 */
const animals: readonly Art[] = [
  perched(still(bird('duck'), { color: '#3f4560', belly: '#c9d0e0', wings: '#2c3046', beak: '#f2b040' })),
  perched(still(bird('eagle'), {})),
  perched(
    scaled(
      0.9,
      still(bird('ostrich'), { color: '#b8c8da', belly: '#ffffff', wings: '#6f88a6', beak: '#f2a93c' }),
    ),
  ),
  swimming('otter', iconAt('noto:otter', 170, 34), 84),
  swimming('seal', iconAt('noto:seal', 180, 26), 90),
  swimming(
    'kelpie',
    `<g transform="translate(30 62)">${mirrored(scaled(1.3, still(beast('horse'), { color: '#3fa8a0', light: '#a8ecd8' }, { without: ['shadow'] }))).svg}</g>`,
    110,
  ),
  swimming('loch', lochMonster, 130),
];

const heart = icon('noto:red-heart', 46);

/** By their rows: page 1 while they eat. */
export const animalComps: readonly ComponentSource[] = animals.map((animal, row) =>
  component(`Animal${row}`, WIDTH, HEIGHT, {
    anchor: [0.5, TOP / HEIGHT],
    hollow: true,
    controllers: { c1: ['waits', 'eats'] },
    parts: [
      picture(animal, { name: 'body', x: WIDTH / 2, y: TOP }),
      picture(heart, { x: 232, y: 84, only: { c1: ['eats'] } }),
      place(hungerBar, { name: 'bar', x: (WIDTH - BAR_WIDTH) / 2, y: 8, max: 100, value: 100 }),
    ],
    transitions: {
      float: { auto: -1, steps: thereAndBack('body', { angle: -2 }, { angle: 2 }, 1500) },
    },
  }),
);

const barnacle = (x: number, y: number, r: number) =>
  disc(x, y, r, '#efe6d2', fineline) + disc(x, y, r * 0.45, '#8a7a68');

interface Monster {
  /** It looks to the boat. */
  readonly body: Art;
  /** How far it lies below the water, and how wide the foam around it is, px. */
  readonly sunk: number;
  readonly half: number;
  /**
   * Measured from the water point, not from the body, so changing `sunk` or the scale of the body
   * doesn't carry them along.
   */
  readonly barnacles: readonly (readonly [x: number, y: number, r: number])[];
}

/**
 * A positive `sunk` pushes the body down and a negative one lifts it: the whale rises by 20 px.
 * Reordering the rows renames the components and moves the fixed id to another creature.
 */
const monsters: readonly Monster[] = [
  {
    body: scaled(2.1, still(turtle(), {}, { without: ['shadow'] })),
    sunk: 30,
    half: 112,
    barnacles: [
      [-10, -74, 13],
      [24, -62, 15],
      [50, -44, 11],
      [-40, -56, 10],
    ],
  },
  {
    body: scaled(1.7, still(fish('whale'), {})),
    sunk: -20,
    half: 126,
    barnacles: [
      [-50, -60, 14],
      [-10, -74, 12],
      [26, -56, 15],
      [-20, -44, 10],
      [60, -34, 10],
    ],
  },
  {
    body: scaled(1.8, still(fish('shark'), {})),
    sunk: -22,
    half: 126,
    barnacles: [
      [-46, -44, 12],
      [-8, -52, 14],
      [34, -40, 12],
      [64, -28, 9],
    ],
  },
];

/**
 * The barnacles come after the mirrored body, so they lie on top of it and aren't mirrored
 * themselves.
 */
const monsterArt = ({ body, sunk, half, barnacles }: Monster, row: number, isClean: boolean): Art =>
  swimming(
    `monster${row}`,
    `<g transform="translate(0 ${sunk})">${mirrored(body).svg}</g>` +
      (isClean ? '' : barnacles.map((place) => barnacle(...place)).join('')),
    half,
  );

/**
 * The clean page swaps only the art of `body`, so the rocking transition targets the same part in
 * both states.
 */
export const monsterComps: readonly ComponentSource[] = monsters.map((monster, row) =>
  component(`CleanFish${row}`, WIDTH, HEIGHT, {
    ...(row === 1 ? { id: 'k4tfon' } : {}),
    anchor: [0.5, TOP / HEIGHT],
    hollow: true,
    controllers: { c1: ['overgrown', 'clean'] },
    parts: [
      picture(monsterArt(monster, row, false), {
        name: 'body',
        x: WIDTH / 2 + 34,
        y: TOP,
        pages: { c1: { clean: { art: monsterArt(monster, row, true) } } },
      }),
      text('', { name: 'name', y: 40, width: WIDTH, height: 40, ...rimmed(openSea.hud, 28) }),
    ],
    transitions: { t0: { auto: -1, steps: thereAndBack('body', { angle: -2 }, { angle: 2 }, 1900) } },
  }),
);
