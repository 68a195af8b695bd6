/*
 * Lays out everything that stays on the screen during the game: coin counters, bag, buttons,
 * joystick and goal panel. Smaller components are built first from kit parts and then placed in
 * the HUD, whose coordinates assume a screen of 1280 by 720. Controllers switch a component
 * between variants, such as the coin type or the caption of a round button, and their page names
 * come from the keys of the tables here or from `coinPages`. Containers are click-through, so that
 * taps beside their parts reach the game.
 */
import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  bagSlot,
  boostButton,
  button,
  buttonWithCaptionBelow,
  captionedButton,
  component,
  counterPill,
  cover,
  heldItemPicture,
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
  roundButtonFace,
  text,
  weaponButton,
  whiteTextOn,
  withRenamedParts,
} from '#kit';
import { artByCoinPage, coinPages, coinPictures } from './coins.ts';
import { canyonPalette as p } from './palette.ts';

// ---- Coins and bag

const COIN_COUNTER = { width: 172, spacing: 53 } as const;
/**
 * Only a template with the copper coin. The component below gives its icon one picture per coin
 * type.
 */
const coinCounter = counterPill('CashLabel', p, coinPictures(56)[0]!, COIN_COUNTER.width);
/** Shows how many coins of one type the player has. */
export const CashLabel: ComponentSource = {
  ...coinCounter,
  id: 'hhemnh',
  controllers: { c1: coinPages },
  parts: coinCounter.parts.map((part) =>
    part.name === 'icon' && part.part === 'picture'
      ? { ...part, pages: { c1: artByCoinPage(coinPictures(56)) } }
      : part,
  ),
};

/**
 * One row per coin type, from `cash0` to `cash4`, at y = 0, 53, 106, 159 and 212. All rows start
 * hidden. Their positions are fixed here, so a hidden row leaves a gap.
 */
export const CashBar = component('CashBar', COIN_COUNTER.width, COIN_COUNTER.spacing * coinPages.length, {
  clickThrough: true,
  parts: coinPages.map((page, type) =>
    place(CashLabel, {
      name: `cash${type}`,
      y: type * COIN_COUNTER.spacing,
      visible: false,
      initialPages: { c1: page },
    }),
  ),
});

/** Size of the bag's slots and of its round button. */
const BAG_SLOT_SIZE = 84;
/**
 * Only the first part gets the name `bg` below, so the result depends on the order of the parts
 * that `bagSlot` returns.
 */
const plainSlot = bagSlot('BagSlot', p, BAG_SLOT_SIZE);
/** A slot in the bag window and at the bottom of the screen. The slot of the held item has a frame. */
export const BagSlot: ComponentSource = {
  ...plainSlot,
  id: 'hhempk',
  parts: plainSlot.parts.map((part, i) => (i ? part : { ...part, name: 'bg' })),
};

const bagButton = captionedButton('BagButton', p.secondary, BAG_SLOT_SIZE, icon('noto:backpack', 56), '背包');

/** The last slot is cut off, so that the player notices that the bag can be scrolled. */
const VISIBLE_SLOT_COUNT = 6.4;
const SLOT_GAP = 6;
/**
 * The bag button takes up the square to the left of the slots, followed by a gap of 10.
 */
const SLOTS_X = BAG_SLOT_SIZE + 10;
/**
 * 6.4 × 90 - 6 = 570. Six slots with their gaps take 540, which leaves 30 of the 84 pixels of the
 * seventh slot visible.
 */
const SLOTS_WIDTH = VISIBLE_SLOT_COUNT * (BAG_SLOT_SIZE + SLOT_GAP) - SLOT_GAP;
/**
 * The list doesn't select slots itself, because its renderer sets `selected` from the item in the
 * player's hand. A tap alone must not give a slot a frame.
 */
export const BagList = component('BagList', SLOTS_X + SLOTS_WIDTH, BAG_SLOT_SIZE, {
  clickThrough: true,
  parts: [
    list(BagSlot, {
      name: 'bagList',
      x: SLOTS_X,
      width: SLOTS_WIDTH,
      height: BAG_SLOT_SIZE,
      layout: 'row',
      gap: SLOT_GAP,
      scroll: 'x',
      select: 'none',
    }),
    place(bagButton, { name: 'bagBtn', x: BAG_SLOT_SIZE / 2, y: BAG_SLOT_SIZE / 2 }),
  ],
});

// ---- Buttons

interface RoundButtonLook {
  readonly art: Art;
  readonly color: Color;
  readonly title: string;
}
const ROUND_BUTTON_SIZE = 100;
/**
 * The keys are the pages of the button's controller `c1`, and `placeRoundButton` accepts only
 * these. A new entry therefore becomes a new page without further changes.
 */
const roundButtonLooks = {
  enter: { art: icon('game-icons:entry-door', 54, '#ffffff'), color: '#4faf5a', title: '进店' },
  fetch: { art: icon('noto:paw-prints', 54), color: '#4faf5a', title: '收回' },
} as const satisfies Record<string, RoundButtonLook>;

/**
 * Builds the page options of one part from all looks. For the caption, the result is `{ c1: {
 * enter: { text: '进店' }, fetch: { text: '收回' } } }`.
 */
const pagesForLooks = <T>(optionsFor: (look: RoundButtonLook) => T) => ({
  c1: Object.fromEntries(Object.entries(roundButtonLooks).map(([page, look]) => [page, optionsFor(look)])),
});

/** A round button with an icon above its caption. */
export const RoundButton = button('RoundButton', ROUND_BUTTON_SIZE, ROUND_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { c1: Object.keys(roundButtonLooks) },
  parts: [
    picture(roundButtonFace(roundButtonLooks.enter.color, ROUND_BUTTON_SIZE), {
      pages: pagesForLooks(({ color }) => ({ art: roundButtonFace(color, ROUND_BUTTON_SIZE) })),
    }),
    picture(roundButtonLooks.enter.art, {
      x: (ROUND_BUTTON_SIZE - 48) / 2,
      y: 6,
      width: 48,
      height: 48,
      pages: pagesForLooks(({ art }) => ({ art })),
    }),
    text('', {
      x: -20,
      y: 54,
      width: ROUND_BUTTON_SIZE + 40,
      height: 36,
      ...whiteTextOn(p.hud, 26),
      pages: pagesForLooks(({ title }) => ({ text: title })),
    }),
  ],
});

const goButton = buttonWithCaptionBelow(
  'GoButton',
  p,
  p.secondary,
  heldItemPicture('pickaxe', 54, '#dfe9f2'),
  '去挖矿',
);
const goHomeButton = buttonWithCaptionBelow('GoHomeButton', p, p.secondary, icon('noto:house', 50), '回商店');

/**
 * The keys must match the `initialPages` of the two boost buttons in the HUD. The boost scenes use
 * the same names for their pages.
 */
const boosts = {
  attack: [icon('noto:crossed-swords', 46), '攻击翻倍'],
  income: [icon('noto:money-bag', 46), '收入翻倍'],
} as const;
/**
 * Taken from the table, so the page names follow its keys and their order: attack, then income.
 */
export const boostPages = Object.keys(boosts);
/** The button that offers a boost for watching a video. */
export const timedBoostButton: ComponentSource = {
  ...withRenamedParts(boostButton('titleBtn2', p, boosts), { what: 'c1' }),
  id: 'vgqct7',
};

/** The attack button. It shows the held item. */
const attackButton = weaponButton('StrikeButton', p.primaryButton, 176);

export const CanyonStick = joystick('CanyonStick', p, 'sideways');

/** Tells the player what to do next, and shows how much they have saved for the next purchase. */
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
      pages: { coinType: artByCoinPage(coinPictures(40)) },
    }),
  ],
});

/** Places a round button near the attack button. */
const placeRoundButton = (
  name: string,
  page: keyof typeof roundButtonLooks,
  x: number,
  y: number,
): PartSource => place(RoundButton, { name, x, y, initialPages: { c1: page }, pin: ['end', 'end'] });

/** These buttons are in the sky, above all ores and shop signs. */
const SKY_BUTTONS_Y = 146;
/**
 * Column 0 is at x = 1100 and column 1 at 1218. Both are pinned to the right, so they keep their
 * distance from that edge on wider screens.
 */
const belowPauseButton = (column: number) =>
  ({ x: 1100 + 118 * column, y: SKY_BUTTONS_Y, ...pinnedRight }) as const;
/**
 * The counters end at 14 + 172 = 186, so the columns at 252 and 370 are to the right of them.
 */
const besideCoinCounters = (column: number) => ({ x: 252 + 118 * column, y: SKY_BUTTONS_Y }) as const;

/**
 * The game code reads the parts by name with the prefix `m_`, for example `ui.m_videoAtkBtn`, so a
 * part can't be renamed here alone. The coin counters start one row lower, at y = 65, because the
 * pill with the hit points takes the first row at y = 12. The pointing hand comes last so that it
 * appears above the buttons it points at.
 */
export const HUD = component('HUD', 1280, 720, {
  id: 'qu8na1',
  clickThrough: true,
  parts: [
    place(CanyonStick, { name: 'ctrl', y: 320, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', p, 'pause', 64), pauseButtonPlacement),
    place(CashBar, { name: 'cash', x: 14, y: 12 + COIN_COUNTER.spacing }),
    place(BagList, { name: 'bagList', x: 400, y: 628, pin: ['middle', 'end'] }),
    place(attackButton, { name: 'atkBtn', x: 1166, y: 600, pin: ['end', 'end'] }),
    placeRoundButton('shopHandBtn', 'enter', 1036, 520),
    placeRoundButton('handBtn', 'fetch', 1206, 424),
    place(goButton, { name: 'goBtn', ...belowPauseButton(0) }),
    place(goHomeButton, { name: 'goHomeBtn', ...belowPauseButton(1) }),
    place(timedBoostButton, {
      name: 'videoAtkBtn',
      initialPages: { c1: 'attack' },
      ...besideCoinCounters(0),
    }),
    place(timedBoostButton, {
      name: 'videoGetBtn',
      initialPages: { c1: 'income' },
      ...besideCoinCounters(1),
    }),
    place(counterPill('LifePill', p, icon('noto:red-heart', 56), COIN_COUNTER.width), {
      name: 'hpTF',
      x: 14,
      y: 12,
    }),
    place(GoalPanel, { name: 'goal', x: 360, y: 12, pin: ['middle', 'start'] }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});
