import type { Art, ComponentSource, PartSource } from '#kit';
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
  roundButton,
  roundButtonFace,
  solid,
  stroke,
  text,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { temple } from './palette.ts';
import { stanceColors, stanceNames, stanceSign, stances } from './stances.ts';

const RING = 124;
/** What is not charged yet. */
const EMPTY = '#a58d70';
const ring = (color: `#${string}`, width: number): Art =>
  art(RING, RING, disc(RING / 2, RING / 2, RING / 2 - 8, 'none', stroke(color, width)));

const ChargeRing = progressBar('ChargeRing', RING, RING, {
  parts: [
    picture(ring(temple.hud, 14), {}),
    picture(ring(EMPTY, 8), {}),
    picture(ring('#ffd65c', 8), { name: 'bar', fill: 'clockwise' }),
  ],
});

const LEVELS = ['0', '1', '2', '3', '4'] as const;
const from = (level: number) => LEVELS.slice(level);
/** The levels that a charge can reach are hollow, those that it has reached are lit. */
const lamps = [1, 2, 3, 4].flatMap((level): PartSource[] => {
  const at = { x: 2 + level * 20, y: -8 };
  return [
    picture(art(20, 20, disc(10, 10, 7, EMPTY, outlined)), { ...at, visibleOn: { lv: from(level) } }),
    picture(art(20, 20, disc(10, 10, 7, '#ffd65c', outlined) + disc(8, 8, 2.5, '#ffffff')), {
      ...at,
      visibleOn: { pn: from(level) },
    }),
  ];
});

const STANCE = 92;
const faces = Object.fromEntries(
  stances.map((stance) => [stance, { art: roundButtonFace(stanceColors[stance], STANCE) }]),
);
const signs = Object.fromEntries(stances.map((stance) => [stance, { art: stanceSign(stance) }]));
const names = Object.fromEntries(stances.map((stance) => [stance, { text: stanceNames[stance] }]));

/** Turns the stance, and shows how far the staff is charged. */
export const BtnSk2 = button('BtnSk2', RING, RING, {
  anchor: [0.5, 0.5],
  controllers: { pNum: ['none'], gun: stances, lv: LEVELS, pn: LEVELS },
  parts: [
    place(ChargeRing, { name: 'bar', index: 0, max: 80 }),
    picture(roundButtonFace(stanceColors.chop, STANCE), { x: 16, y: 16, pages: { gun: faces } }),
    text(stanceNames.chop, {
      x: 16,
      y: 20,
      width: 92,
      height: 76,
      ...whiteTextOn('#5a2a20', 46),
      pages: { gun: names },
    }),
    ...lamps,
  ],
});

const CHARGE = 144;
/** Pressed and held, the staff gathers weight. */
export const GunAtkBtn = button('GunAtkBtn', CHARGE, CHARGE, {
  anchor: [0.5, 0.5],
  controllers: { gun: stances },
  parts: [
    picture(roundButtonFace('#8a5fd0', CHARGE)),
    picture(stanceSign('chop'), { x: 24, y: 14, pages: { gun: signs } }),
    text('蓄力', { y: 78, width: CHARGE, height: 40, ...whiteTextOn('#4a2a80', 28) }),
  ],
});

/** The shade over a button that is not ready yet. */
const shade = (size: number) =>
  picture(art(size, size, disc(size / 2, size / 2, size / 2 - 3, '#1d1210', ' opacity=".66"')), {
    name: 'zz',
    index: 2,
    fill: 'clockwise',
  });

const SMALL = 92;
/** Over the key that may stand on the lower edge. */
const CAPTION_Y = 46;
/** A small round one with its word. */
export const small = (name: string, color: `#${string}`, sign: Art, title = ''): ComponentSource => {
  const round = roundButton(name, color, SMALL, sign);
  const caption = text(title, {
    name: 'title',
    x: -14,
    y: CAPTION_Y,
    width: SMALL + 28,
    height: 34,
    ...whiteTextOn(color, 24),
  });
  return { ...round, parts: [...round.parts, caption] };
};

/** Spells: what stands on each is given where it is placed. */
export const skillBtn = button('skillBtn', SMALL, SMALL, {
  anchor: [0.5, 0.5],
  controllers: { c1: ['armour', 'stun'] },
  parts: [
    picture(roundButtonFace('#c9703a', SMALL), {
      name: 'bg',
      index: 0,
      pages: { c1: { stun: { art: roundButtonFace('#3f8fc0', SMALL) } } },
    }),
    picture(icon('game-icons:shield-reflect', 56, '#ffffff'), {
      x: 18,
      y: 12,
      pages: { c1: { stun: { art: icon('game-icons:frozen-body', 56, '#ffffff') } } },
    }),
    shade(SMALL),
    text('护体', {
      x: -14,
      y: CAPTION_Y,
      width: SMALL + 28,
      height: 34,
      ...whiteTextOn('#4a2a20', 24),
      pages: { c1: { stun: { text: '定身' } } },
    }),
  ],
});

const gourd: Art = art(
  56,
  56,
  solid(
    'M28 2 L34 8 Q44 14 36 24 Q52 30 48 44 Q42 55 28 55 Q14 55 8 44 Q4 30 20 24 Q12 14 22 8 Z',
    '#e8a13a',
    {
      line: 4,
    },
  ) + path('M17 26 Q28 32 39 26 L38 31 Q28 36 18 31z', '#c8322c', ` stroke="${OUTLINE}" stroke-width="2"`),
);

/** As full as the gourd still is. */
export const Btnsk4 = button('Btnsk4', SMALL, SMALL, {
  anchor: [0.5, 0.5],
  parts: [
    picture(roundButtonFace(temple.hud, SMALL), { index: 0 }),
    picture(roundButtonFace('#4faf5a', SMALL), { name: 'zz', index: 1, fill: 'up' }),
    picture(gourd, { x: 18, y: 10 }),
    text('葫芦', { x: -14, y: CAPTION_Y, width: SMALL + 28, height: 34, ...whiteTextOn('#235c2c', 24) }),
  ],
});

export const attack = weaponButton(
  'StrikeButton',
  temple.primaryButton,
  172,
  icon('game-icons:bo', 105, '#ffffff'),
);
