/*
 * Builds the round buttons of the fight from shared faces, symbols and captions. What a button
 * shows depends on its controllers: `gun` picks the stance, `lv` and `pn` the charge lamps, `c1`
 * the spell. Charge, cooldown and the rest in the gourd are shown by filling a named picture. The
 * lookup tables by stance are built once and handed to the buttons as controller pages.
 */
import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  art,
  button,
  disc,
  icon,
  OUTLINE,
  outlined,
  path,
  picture,
  place,
  progressBar,
  roundButtonFace,
  shadedPath,
  stroke,
  text,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { temple } from './palette.ts';
import { stanceColors, stanceNames, stanceSymbol, stances } from './stances.ts';

/**
 * The ring's radius is 124 / 2 - 8 = 54, which leaves room for half of the widest stroke, 7,
 * inside the picture.
 */
const CHARGE_RING_SIZE = 124;
const UNCHARGED_COLOR = '#a58d70';
const ringArt = (color: `#${string}`, width: number): Art =>
  art(
    CHARGE_RING_SIZE,
    CHARGE_RING_SIZE,
    disc(CHARGE_RING_SIZE / 2, CHARGE_RING_SIZE / 2, CHARGE_RING_SIZE / 2 - 8, 'none', stroke(color, width)),
  );

/**
 * Three rings of the same radius: a dark one of width 14 as the edge, the uncharged colour, and
 * the gold `bar`, which covers that colour clockwise as the charge grows.
 */
const chargeRing = progressBar('ChargeRing', CHARGE_RING_SIZE, CHARGE_RING_SIZE, {
  parts: [
    picture(ringArt(temple.hud, 14), {}),
    picture(ringArt(UNCHARGED_COLOR, 8), {}),
    picture(ringArt('#ffd65c', 8), { name: 'bar', fill: 'clockwise' }),
  ],
});

const CHARGE_LEVELS = ['0', '1', '2', '3', '4'] as const;
/**
 * Works because each level equals its index: level 3 gives the pages 3 and 4. With `lv` on 3 and
 * `pn` on 2, three lamps are there and the first two are lit.
 */
const chargeLevelsFrom = (level: number) => CHARGE_LEVELS.slice(level);
/** One lamp per charge level: empty if the level can be reached, lit if it has been reached. */
const chargeLevelLamps = [1, 2, 3, 4].flatMap((level): PartSource[] => {
  // The lamps stand at x 22, 42, 62 and 82, each 20 wide, so the row is centred on 62, the middle
  // of the ring, and sticks out above it by 8.
  const position = { x: 2 + level * 20, y: -8 };
  return [
    picture(art(20, 20, disc(10, 10, 7, UNCHARGED_COLOR, outlined)), {
      ...position,
      visibleOn: { lv: chargeLevelsFrom(level) },
    }),
    picture(art(20, 20, disc(10, 10, 7, '#ffd65c', outlined) + disc(8, 8, 2.5, '#ffffff')), {
      ...position,
      visibleOn: { pn: chargeLevelsFrom(level) },
    }),
  ];
});

/**
 * Leaves (124 - 92) / 2 = 16 on each side, the offset at which the face is placed inside the ring.
 */
const STANCE_FACE_SIZE = 92;
/**
 * The keys have to be the page names of the controller `gun`, and both come from `stances`. A new
 * stance therefore gets its pages here, but needs its own colour, name and symbol.
 */
const facesByStance = Object.fromEntries(
  stances.map((stance) => [stance, { art: roundButtonFace(stanceColors[stance], STANCE_FACE_SIZE) }]),
);
/**
 * For the charge button, which shows the stance as a symbol where the stance button shows it as a
 * word.
 */
const symbolsByStance = Object.fromEntries(stances.map((stance) => [stance, { art: stanceSymbol(stance) }]));
const captionsByStance = Object.fromEntries(stances.map((stance) => [stance, { text: stanceNames[stance] }]));

/** Changes the stance when pressed, and shows how far the staff is charged. */
export const stanceButton = button('BtnSk2', CHARGE_RING_SIZE, CHARGE_RING_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { pNum: ['none'], gun: stances, lv: CHARGE_LEVELS, pn: CHARGE_LEVELS },
  parts: [
    place(chargeRing, { name: 'bar', index: 0, max: 80 }),
    picture(roundButtonFace(stanceColors.chop, STANCE_FACE_SIZE), {
      x: 16,
      y: 16,
      pages: { gun: facesByStance },
    }),
    text(stanceNames.chop, {
      x: 16,
      y: 20,
      width: 92,
      height: 76,
      ...whiteTextOn('#5a2a20', 46),
      pages: { gun: captionsByStance },
    }),
    ...chargeLevelLamps,
  ],
});

/**
 * Larger than the stance button, with the symbol centred above the caption: 34 + 76 / 2 = 72, half
 * of 144.
 */
const CHARGE_BUTTON_SIZE = 144;
/** Charges the staff while it is held. */
export const chargeButton = button('GunAtkBtn', CHARGE_BUTTON_SIZE, CHARGE_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { gun: stances },
  parts: [
    picture(roundButtonFace('#8a5fd0', CHARGE_BUTTON_SIZE)),
    picture(stanceSymbol('chop'), { x: 34, y: 12, width: 76, height: 76, pages: { gun: symbolsByStance } }),
    // Above the keyboard key at the lower edge.
    text('蓄力', { y: 86, width: CHARGE_BUTTON_SIZE, height: 40, ...whiteTextOn('#4a2a80', 28) }),
  ],
});

/** Covers a button during its cooldown. */
const cooldownShade = (size: number) =>
  picture(art(size, size, disc(size / 2, size / 2, size / 2 - 3, '#1d1210', ' opacity=".66"')), {
    name: 'zz',
    index: 2,
    fill: 'clockwise',
  });

/**
 * Shared by the spell button, the gourd and `smallButton`, so their icons and captions line up.
 */
const SMALL_BUTTON_SIZE = 92;
/** Above the caption. */
const smallIconArea = { x: 22, y: 6, width: 48, height: 48 } as const;
/**
 * Wider than the button by 14 on each side, so that a longer caption has room and stays centred on
 * 46.
 */
const smallCaptionArea = { x: -14, y: 52, width: SMALL_BUTTON_SIZE + 28, height: 34 } as const;

/** A small round button with a caption. */
export const smallButton = (name: string, color: Color, symbol: Art, title = ''): ComponentSource =>
  button(name, SMALL_BUTTON_SIZE, SMALL_BUTTON_SIZE, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, SMALL_BUTTON_SIZE)),
      picture(symbol, { name: 'icon', ...smallIconArea }),
      text(title, { name: 'title', ...smallCaptionArea, ...whiteTextOn(color, 24) }),
    ],
  });

/** Button of a spell: armour or stun, depending on the page of the controller `c1`. */
export const spellButton = button('skillBtn', SMALL_BUTTON_SIZE, SMALL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { c1: ['armour', 'stun'] },
  parts: [
    picture(roundButtonFace('#c9703a', SMALL_BUTTON_SIZE), {
      name: 'bg',
      index: 0,
      pages: { c1: { stun: { art: roundButtonFace('#3f8fc0', SMALL_BUTTON_SIZE) } } },
    }),
    picture(icon('game-icons:shield-reflect', 56, '#ffffff'), {
      ...smallIconArea,
      pages: { c1: { stun: { art: icon('game-icons:frozen-body', 56, '#ffffff') } } },
    }),
    cooldownShade(SMALL_BUTTON_SIZE),
    text('护体', {
      ...smallCaptionArea,
      ...whiteTextOn('#4a2a20', 24),
      pages: { c1: { stun: { text: '定身' } } },
    }),
  ],
});

/**
 * Drawn at 56 but placed in an area of 48, so it appears slightly smaller than its coordinates
 * say.
 */
const gourdArt: Art = art(
  56,
  56,
  shadedPath(
    'M28 2 L34 8 Q44 14 36 24 Q52 30 48 44 Q42 55 28 55 Q14 55 8 44 Q4 30 20 24 Q12 14 22 8 Z',
    '#e8a13a',
    {
      line: 4,
    },
  ) + path('M17 26 Q28 32 39 26 L38 31 Q28 36 18 31z', '#c8322c', ` stroke="${OUTLINE}" stroke-width="2"`),
);

/** The gourd. The green area shows how much is left. */
export const gourdButton = button('Btnsk4', SMALL_BUTTON_SIZE, SMALL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  parts: [
    picture(roundButtonFace(temple.hud, SMALL_BUTTON_SIZE), { index: 0 }),
    picture(roundButtonFace('#4faf5a', SMALL_BUTTON_SIZE), { name: 'zz', index: 1, fill: 'up' }),
    picture(gourdArt, smallIconArea),
    text('葫芦', { ...smallCaptionArea, ...whiteTextOn('#235c2c', 24) }),
  ],
});

/**
 * Has no `gun` controller added here, unlike the stance and charge buttons: its staff icon is the
 * same for each stance.
 */
export const attackButton = weaponButton(
  'StrikeButton',
  temple.primaryButton,
  172,
  icon('game-icons:bo', 105, '#ffffff'),
);
