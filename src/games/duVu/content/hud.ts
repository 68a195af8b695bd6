import type { Art, ComponentSource, PartSource } from '#kit';
import {
  art,
  button,
  coinPill,
  component,
  cover,
  disc,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystick,
  label,
  OUTLINE,
  outlined,
  path,
  pauseCorner,
  picture,
  place,
  pointingHand,
  progressBar,
  rimmed,
  roundButton,
  roundFace,
  shape,
  solid,
  stroke,
  text,
  toMiddle,
} from '#kit';
import { temple } from './palette.ts';
import { stanceColors, stanceNames, stanceSign, stances } from './stances.ts';

export const CoinLabel = coinPill('CoinLabel', temple, 190);
export const ctrComp = joystick('ctrComp', temple);

// ---- What the fighter has

const BAR = { x: 44, width: 250 } as const;
const drop = (color: `#${string}`): Art =>
  art(26, 26, disc(13, 13, 10, color, outlined) + disc(10, 9, 3, '#ffffff'));

export const SxBars = component('SxBars', 310, 104, {
  hollow: true,
  parts: [
    cover(hudPanel(temple), 0, 0, 310, 104),
    place(hpBar('HpBar', temple, BAR.width, 32), { name: 'barH', ...BAR, y: 12 }),
    place(hpBar('ManaBar', temple, BAR.width, 18, 'mp'), { name: 'barM', ...BAR, y: 50 }),
    place(hpBar('EnergyBar', temple, BAR.width, 18, 'xp'), { name: 'barQ', ...BAR, y: 74 }),
    picture(icon('noto:red-heart', 32), { x: 8, y: 13 }),
    picture(drop('#58b7ff'), { x: 11, y: 46 }),
    picture(icon('noto:high-voltage', 26), { x: 11, y: 70 }),
  ],
});

/** How far it is to the next level. */
export const LvBar: ComponentSource = (() => {
  const bar = hpBar('LvBar', temple, 190, 16, 'xp');
  return {
    ...bar,
    parts: [
      ...bar.parts,
      text('', { name: 'lv', x: -110, y: -10, width: 104, height: 36, ...rimmed(temple.hud, 26) }),
    ],
  };
})();

// ---- For the thumb

const RING = 124;
const ring = (color: `#${string}`, width: number): Art =>
  art(RING, RING, disc(RING / 2, RING / 2, RING / 2 - 8, 'none', stroke(color, width)));

const ChargeRing = progressBar('ChargeRing', RING, RING, {
  parts: [picture(ring(temple.hud, 14), {}), picture(ring('#ffd65c', 9), { name: 'bar', fill: 'clockwise' })],
});

const LEVELS = ['0', '1', '2', '3', '4'] as const;
const from = (level: number) => LEVELS.slice(level);
/** The levels that a charge can reach are hollow, those that it has reached are lit. */
const lamps = [1, 2, 3, 4].flatMap((level): PartSource[] => {
  const at = { x: 2 + level * 20, y: -8 };
  return [
    picture(art(20, 20, disc(10, 10, 7, temple.hud, outlined)), { ...at, only: { lv: from(level) } }),
    picture(art(20, 20, disc(10, 10, 7, '#ffd65c', outlined) + disc(8, 8, 2.5, '#ffffff')), {
      ...at,
      only: { pn: from(level) },
    }),
  ];
});

const faces = (size: number) =>
  Object.fromEntries(stances.map((stance) => [stance, { art: roundFace(stanceColors[stance], size) }]));
const signs = Object.fromEntries(stances.map((stance) => [stance, { art: stanceSign(stance) }]));
const names = Object.fromEntries(stances.map((stance) => [stance, { text: stanceNames[stance] }]));

/** Turns the stance, and shows how far the staff is charged. */
export const BtnSk2 = button('BtnSk2', RING, RING, {
  anchor: [0.5, 0.5],
  controllers: { pNum: ['none'], gun: stances, lv: LEVELS, pn: LEVELS },
  parts: [
    place(ChargeRing, { name: 'bar', index: 0, max: 80 }),
    picture(roundFace(stanceColors.chop, 92), { x: 16, y: 16, pages: { gun: faces(92) } }),
    text(stanceNames.chop, {
      x: 16,
      y: 20,
      width: 92,
      height: 76,
      ...rimmed('#5a2a20', 46),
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
    picture(roundFace(stanceColors.chop, CHARGE), { pages: { gun: faces(CHARGE) } }),
    picture(stanceSign('chop'), { x: 24, y: 14, pages: { gun: signs } }),
    text('蓄力', { y: 78, width: CHARGE, height: 40, ...rimmed('#5a2a20', 28) }),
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
const small = (name: string, color: `#${string}`, sign: Art, title = ''): ComponentSource => {
  const round = roundButton(name, color, SMALL, sign);
  const caption = text(title, {
    name: 'title',
    x: -14,
    y: CAPTION_Y,
    width: SMALL + 28,
    height: 34,
    ...rimmed(color, 24),
  });
  return { ...round, parts: [...round.parts, caption] };
};

/** Spells: what stands on each is given where it is placed. */
export const skillBtn = button('skillBtn', SMALL, SMALL, {
  anchor: [0.5, 0.5],
  controllers: { c1: ['armour', 'stun'] },
  parts: [
    picture(roundFace('#d99a2b', SMALL), {
      name: 'bg',
      index: 0,
      pages: { c1: { stun: { art: roundFace('#7a6ad8', SMALL) } } },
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
      ...rimmed('#4a2a20', 24),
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
    picture(roundFace(temple.hud, SMALL), { index: 0 }),
    picture(roundFace('#4faf5a', SMALL), { name: 'zz', index: 1, fill: 'up' }),
    picture(gourd, { x: 18, y: 10 }),
    text('葫芦', { x: -14, y: CAPTION_Y, width: SMALL + 28, height: 34, ...rimmed('#235c2c', 24) }),
  ],
});

const HINT = 560;
const hint = label('FightHint', HINT, 48, {
  hollow: true,
  parts: [
    cover(hudPanel(temple), 0, 0, HINT, 48),
    text('', { name: 'title', x: 14, width: HINT - 28, height: 46, ...rimmed(temple.hud, 26) }),
  ],
});

const atThumb = { hold: ['end', 'end'] } as const;
const ATTACK = 172;
const attack = button('StrikeButton', ATTACK, ATTACK, {
  anchor: [0.5, 0.5],
  button: { sound: '' },
  parts: [
    picture(roundFace(temple.loud, ATTACK)),
    picture(icon('game-icons:bo', 100, '#ffffff'), { x: 36, y: 30 }),
  ],
});

export const GameUI = component('GameUI', 1280, 720, {
  hollow: true,
  controllers: { mode: ['map', 'arena'] },
  parts: [
    place(ctrComp, { name: 'ctrl', index: 0, y: 320, hold: ['start', 'end'] }),
    place(hudButton('BackButton', temple, 'home', 64), { index: 1, ...pauseCorner, name: 'backBtn' }),
    place(attack, { name: 'atkBtn', index: 2, x: 1172, y: 606, ...atThumb }),
    place(BtnSk2, { name: 'gunBtn', index: 3, x: 1012, y: 486, ...atThumb }),
    place(GunAtkBtn, { name: 'gunAtkBtn', index: 4, x: 1002, y: 632, ...atThumb }),
    place(small('DashButton', '#3f9ad8', icon('game-icons:sprint', 56, '#ffffff'), '突进'), {
      name: 'tjBtn',
      index: 5,
      x: 1130,
      y: 456,
      ...atThumb,
    }),
    place(Btnsk4, { name: 'hlBtn', index: 6, x: 1230, y: 456, ...atThumb }),
    place(SxBars, { name: 'SXComp', index: 7, x: 18, y: 14 }),
    place(LvBar, { name: 'barLv', index: 8, x: 128, y: 134 }),
    place(small('HandButton', '#4faf5a', icon('noto:raised-hand', 60)), {
      name: 'handBtn',
      index: 9,
      x: 800,
      y: 632,
      scaleX: 1.3,
      scaleY: 1.3,
      visible: false,
      ...atThumb,
    }),
    place(skillBtn, { name: 'dsBtn', index: 10, x: 888, y: 556, shows: { c1: 'stun' }, ...atThumb }),
    place(skillBtn, { name: 'langBtn', index: 11, x: 900, y: 446, ...atThumb }),
    place(CoinLabel, { name: 'coin', index: 12, x: 986, y: 20, hold: ['end', 'start'] }),
    text('', {
      name: 'timeTF',
      index: 13,
      x: 540,
      y: 66,
      width: 200,
      height: 60,
      ...rimmed(temple.main, 48),
      ...toMiddle,
      only: { mode: ['arena'] },
    }),
    place(hint, { name: 'hint', x: (1280 - HINT) / 2, y: 14, touchable: false, ...toMiddle }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

export const GameLayer = component('GameLayer', 1280, 720, {
  hollow: true,
  parts: ['gameMap', 'gameE', 'gameR'].map((name) =>
    place(component(`${name}Layer`, 1280, 720, { hollow: true, parts: [] }), { name }),
  ),
});

const corner = (sign: Parameters<typeof hudButton>[2], name: string, index: number) =>
  place(hudButton(`${name}Hud`, temple, sign, 56), { name, index, x: 18 + (index - 2) * 66, y: 164 });

export const HomeWnd = component('HomeWnd', 1280, 720, {
  parts: [
    place(GameLayer, { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, hold: ['stretch', 'stretch'] }),
    corner('question', 'ysBtn', 2),
    corner('star', 'tableBtn', 3),
    corner('share', 'moreBtn', 4),
    shape('none', { name: 'startBtn', index: 5, visible: false }),
  ],
  transitions: {
    aircraftMove: { steps: [{ part: 'gameUI', from: { alpha: 0 }, to: { alpha: 1 }, ms: 300 }] },
  },
});
