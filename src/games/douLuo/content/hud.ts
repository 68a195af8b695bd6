import type { Color, ComponentSource, PartSource } from '#kit';
import {
  artByQuality,
  bagSlot,
  boostButton,
  button,
  captionedButton,
  coinCounterPill,
  coloredSlot,
  colorsByQuality,
  component,
  counterPill,
  cover,
  hudButton,
  icon,
  joystick,
  list,
  pauseButtonPlacement,
  picture,
  pinnedRight,
  place,
  pointingHand,
  selectionFrame,
  shape,
  text,
  topHint,
  weaponButton,
  whiteTextOn,
  withRenamedParts,
} from '#kit';
import { monsterPictures } from './monsters.ts';
import { valley as p } from './palette.ts';

/** The joystick. */
export const joystickControl: ComponentSource = { ...joystick('ctrComp', p), id: 'lfzsls' };
/** The player's coins. */
export const coinLabel: ComponentSource = { ...coinCounterPill('CoinLabel', p, 190), id: 'xi8mna' };
/** The player's soul power. */
export const soulPowerLabel: ComponentSource = {
  ...counterPill('PowerLabel', p, monsterPictures.h9!, 190),
  id: 'sj0lpb',
};

// ---- The bag

const SLOT_SIZE = 84;
const slotArt = (color: Color) => coloredSlot(color, undefined, p.roundness);
/** Shows the number of items only for kinds that can be stacked. */
export const bagSlotButton = button('BagBtn1', SLOT_SIZE, SLOT_SIZE, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], showtitle: ['no', 'yes'], worth: Object.keys(colorsByQuality) },
  parts: [
    cover(slotArt(colorsByQuality.green), 0, 0, SLOT_SIZE, SLOT_SIZE, { pages: artByQuality(slotArt) }),
    picture(null, {
      name: 'icon',
      x: 9,
      y: 7,
      width: SLOT_SIZE - 18,
      height: SLOT_SIZE - 18,
      fit: 'contain',
    }),
    text('', {
      name: 'title',
      x: 6,
      y: SLOT_SIZE - 34,
      width: SLOT_SIZE - 14,
      height: 30,
      ...whiteTextOn('#3a4468', 24),
      align: 'right',
      visibleOn: { showtitle: ['yes'] },
    }),
    cover(selectionFrame(p), 0, 0, SLOT_SIZE, SLOT_SIZE, { visibleOn: { button: ['selected'] } }),
  ],
});
/** Not shown anywhere, but the package has to contain it. */
export const unusedBagSlot = bagSlot('BagBtn', p, SLOT_SIZE);

const bagButton = captionedButton('BagOpener', p.secondary, SLOT_SIZE, icon('noto:backpack', 56), '背包');

// ---- Round buttons

/** Its icon is the held item. */
const attackButton = weaponButton('StrikeButton', p.primaryButton, 176);

const HAND_BUTTON_SIZE = 112;
const handButton = captionedButton(
  'HandButton',
  '#4faf5a',
  HAND_BUTTON_SIZE,
  icon('noto:raised-hand', 62),
  '',
);

const plainBoostButton = withRenamedParts(
  boostButton('DoubleBtn', p, {
    attack: [icon('noto:crossed-swords', 46), '攻击翻倍'],
    coins: [icon('noto:money-bag', 46), '金币翻倍'],
  }),
  { running: 'c1', title: 'timeTF' },
);
/**
 * Differences from the shared boost button, by the name of the part. The index of the time label (`timeTF`) is fixed.
 */
const boostPartOptions: Readonly<Record<string, Pick<PartSource, 'index' | 'visibleOn'>>> = {
  timeTF: { index: 5 },
  // Stays visible while the boost is active, because each video adds half an hour.
  video: { visibleOn: {} },
};
/** Doubles attack or coins for a while after a video. */
export const doublingButton: ComponentSource = {
  ...plainBoostButton,
  controllers: { c1: plainBoostButton.controllers!.c1!, ...plainBoostButton.controllers },
  parts: plainBoostButton.parts.map((part) => ({ ...part, ...boostPartOptions[part.name ?? ''] })),
};

// ---- The whole screen

const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/** Centre of the round buttons at the right edge. Their captions end where the pause button ends. */
const BOOST_BUTTON_X = 1207;
const boostButtonAt = (name: string, page: string, index: number, y: number): PartSource =>
  place(doublingButton, { name, index, x: BOOST_BUTTON_X, y, initialPages: { what: page }, ...pinnedRight });

/** The controls and labels above the map. */
export const huntControls = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(joystickControl, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', p, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(coinLabel, { name: 'coin', index: 2, x: 990, y: 20, ...pinnedRight }),
    place(handButton, { name: 'handBtn', index: 3, x: 1010, y: 540, visible: false, ...pinnedBottomRight }),
    place(attackButton, { name: 'atkBtn', index: 4, x: 1166, y: 600, ...pinnedBottomRight }),
    place(soulPowerLabel, { name: 'power', index: 5, x: 16, y: 14 }),
    place(bagButton, { name: 'bagBtn', index: 6, x: 452, y: 668, pin: ['middle', 'end'] }),
    list(bagSlotButton, {
      name: 'bagList',
      index: 7,
      x: 504,
      y: 626,
      // Ends within the sixth slot, so that the player notices that the bag can be scrolled.
      width: 6 * SLOT_SIZE - 20,
      height: SLOT_SIZE,
      layout: 'row',
      gap: 6,
      scroll: 'x',
      select: 'none',
      pin: ['middle', 'end'],
    }),
    topHint('HuntHint', p, 520, { index: 8 }),
    boostButtonAt('atkDbBtn', 'attack', 9, 160),
    boostButtonAt('coinDbBtn', 'coins', 10, 290),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

export const huntScreen = component('GameWnd', 1280, 720, {
  id: 'nayu89',
  parts: [
    place(component('World', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(huntControls, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});

/** Not shown anywhere, but the package has to contain it. */
export const unusedTwoParts = component('TwoParts', 100, 100, {
  parts: [
    shape('none', { width: 100, height: 100 }),
    shape('none', { name: 'first', index: 1, width: 50, height: 100 }),
    shape('none', { name: 'second', index: 2, x: 50, width: 50, height: 100 }),
  ],
});
