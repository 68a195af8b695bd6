import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  bagSlot,
  boostButton,
  button,
  captionBelowButton,
  captionedButton,
  component,
  counterPill,
  cover,
  heldPicture,
  hudButton,
  hudPanel,
  icon,
  joystick,
  list,
  loadingBar,
  pauseButtonPlacement,
  picture,
  pinnedRight,
  place,
  pointingHand,
  renamed,
  roundButtonFace,
  text,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { coinPages, coinPictures, onCoinPages } from './coins.ts';
import { canyon as p } from './palette.ts';

// ---- What one has

const PILL = { width: 172, step: 53 } as const;
const pill = counterPill('CashLabel', p, coinPictures(56)[0]!, PILL.width);
/** How much there is of one of the coins. */
export const CashLabel: ComponentSource = {
  ...pill,
  id: 'hhemnh',
  controllers: { c1: coinPages },
  parts: pill.parts.map((part) =>
    part.name === 'icon' && part.part === 'picture'
      ? { ...part, pages: { c1: onCoinPages(coinPictures(56)) } }
      : part,
  ),
};

export const CashBar = component('CashBar', PILL.width, PILL.step * coinPages.length, {
  clickThrough: true,
  parts: coinPages.map((page, type) =>
    place(CashLabel, {
      name: `cash${type}`,
      y: type * PILL.step,
      visible: false,
      initialPages: { c1: page },
    }),
  ),
});

/** Round buttons but for the thumb's, and the places of the bag. */
const SMALL = 84;
const slot = bagSlot('BagSlot', p, SMALL);
/** In the strip and in the bag; what is in hand has a frame. */
export const BagSlot: ComponentSource = {
  ...slot,
  id: 'hhempk',
  parts: slot.parts.map((part, i) => (i ? part : { ...part, name: 'bg' })),
};

const bagButton = captionedButton('BagButton', p.secondary, SMALL, icon('noto:backpack', 56), '背包');

/** So many of the bag's places are seen at once, all of them whole. */
const [PLACES, GAP] = [6, 6];
const BESIDE_BAG = SMALL + 10;
const PLACES_WIDTH = PLACES * (SMALL + GAP) - GAP;
export const BagList = component('BagList', BESIDE_BAG + PLACES_WIDTH, SMALL, {
  clickThrough: true,
  parts: [
    list(BagSlot, {
      name: 'bagList',
      x: BESIDE_BAG,
      width: PLACES_WIDTH,
      height: SMALL,
      layout: 'row',
      gap: GAP,
      scroll: 'x',
      select: 'none',
    }),
    place(bagButton, { name: 'bagBtn', x: SMALL / 2, y: SMALL / 2 }),
  ],
});

// ---- Buttons

interface Round {
  readonly art: Art;
  readonly color: Color;
  readonly title: string;
}
const ROUND = 100;
const rounds = {
  enter: { art: icon('game-icons:entry-door', 54, '#ffffff'), color: '#4faf5a', title: '进店' },
  fetch: { art: icon('noto:paw-prints', 54), color: '#4faf5a', title: '收回' },
} as const satisfies Record<string, Round>;

const pagesOf = <T>(draw: (round: Round) => T) => ({
  c1: Object.fromEntries(Object.entries(rounds).map(([page, round]) => [page, draw(round)])),
});

/** A round button with a word, over the key that may stand on its lower edge. */
export const RoundButton = button('RoundButton', ROUND, ROUND, {
  anchor: [0.5, 0.5],
  controllers: { c1: Object.keys(rounds) },
  parts: [
    picture(roundButtonFace(rounds.enter.color, ROUND), {
      pages: pagesOf(({ color }) => ({ art: roundButtonFace(color, ROUND) })),
    }),
    picture(rounds.enter.art, {
      x: (ROUND - 54) / 2,
      y: 7,
      width: 54,
      height: 54,
      pages: pagesOf(({ art }) => ({ art })),
    }),
    text('', {
      x: -20,
      y: ROUND / 2,
      width: ROUND + 40,
      height: 36,
      ...whiteTextOn(p.hud, 26),
      pages: pagesOf(({ title }) => ({ text: title })),
    }),
  ],
});

const goButton = captionBelowButton(
  'GoButton',
  p,
  p.secondary,
  heldPicture('pickaxe', 54, '#dfe9f2'),
  '去挖矿',
);
const goHomeButton = captionBelowButton('GoHomeButton', p, p.secondary, icon('noto:house', 50), '回商店');

const boosts = {
  attack: [icon('noto:crossed-swords', 46), '攻击翻倍'],
  income: [icon('noto:money-bag', 46), '收入翻倍'],
} as const;
export const boostPages = Object.keys(boosts);
export const titleBtn2: ComponentSource = {
  ...renamed(boostButton('titleBtn2', p, boosts), { what: 'c1' }),
  id: 'vgqct7',
};

/** Shows what is in hand. */
const strike = weaponButton('StrikeButton', p.primaryButton, 176);

export const CanyonStick = joystick('CanyonStick', p);

/** What to do next, and how much of it is done. */
export const GoalPanel = component('GoalPanel', 560, 76, {
  clickThrough: true,
  controllers: { coinType: coinPages, saving: ['no', 'yes'] },
  parts: [
    cover(hudPanel(p), 0, 0, 560, 76),
    text('', {
      name: 'tf',
      x: 8,
      y: 18,
      width: 544,
      height: 40,
      ...whiteTextOn(p.hud, 26),
      pages: { saving: { yes: { y: 4 } } },
    }),
    place(loadingBar('GoalBar', p, 440, 18), { name: 'bar', x: 68, y: 48, visibleOn: { saving: ['yes'] } }),
    picture(coinPictures(40)[0]!, {
      name: 'coin',
      x: 16,
      y: 32,
      visibleOn: { saving: ['yes'] },
      pages: { coinType: onCoinPages(coinPictures(40)) },
    }),
  ],
});

/** Around the thumb's button. */
const round = (name: string, page: keyof typeof rounds, x: number, y: number): PartSource =>
  place(RoundButton, { name, x, y, initialPages: { c1: page }, pin: ['end', 'end'] });

/** In the sky, higher than any ore and clear of the shops' signs: beneath the pause, and beside the coins. */
const SKY_Y = 146;
const beneathPause = (place: number) => ({ x: 1100 + 118 * place, y: SKY_Y, ...pinnedRight }) as const;
const besideCoins = (place: number) => ({ x: 252 + 118 * place, y: SKY_Y }) as const;

export const HUD = component('HUD', 1280, 720, {
  id: 'qu8na1',
  clickThrough: true,
  parts: [
    place(CanyonStick, { name: 'ctrl', y: 320, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', p, 'pause', 64), pauseButtonPlacement),
    place(CashBar, { name: 'cash', x: 14, y: 12 + PILL.step }),
    place(BagList, { name: 'bagList', x: 400, y: 628, pin: ['middle', 'end'] }),
    place(strike, { name: 'atkBtn', x: 1166, y: 600, pin: ['end', 'end'] }),
    round('shopHandBtn', 'enter', 1036, 520),
    round('handBtn', 'fetch', 1106, 424),
    place(goButton, { name: 'goBtn', ...beneathPause(0) }),
    place(goHomeButton, { name: 'goHomeBtn', ...beneathPause(1) }),
    place(titleBtn2, { name: 'videoAtkBtn', initialPages: { c1: 'attack' }, ...besideCoins(0) }),
    place(titleBtn2, { name: 'videoGetBtn', initialPages: { c1: 'income' }, ...besideCoins(1) }),
    place(counterPill('LifePill', p, icon('noto:red-heart', 56), PILL.width), { name: 'hpTF', x: 14, y: 12 }),
    place(GoalPanel, { name: 'goal', x: 360, y: 12, pin: ['middle', 'start'] }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});
