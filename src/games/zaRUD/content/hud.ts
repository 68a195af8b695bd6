/*
 * Puts together the game screen of 1280 by 720 and the window that holds it. Several widgets from
 * the kit are taken apart and rebuilt with parts added, renamed or reordered. The names and
 * indices given here identify the children, and the pins tie them to the edges of the screen.
 * GameWnd lays this screen over an empty world.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  boostButton,
  captionedButton,
  coinCounterPill,
  component,
  cover,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystickArea,
  pauseButtonPlacement,
  picture,
  pinnedRight,
  place,
  pointingHand,
  text,
  topHint,
  videoBadge,
  weaponButton,
  whiteTextOn,
  withRenamedParts,
  withTopLeftOrigin,
} from '#kit';
import { sweets as p } from './palette.ts';
import { petPictures } from './pets.ts';

export const Joystick = joystickArea('Joystick', p);

const coinPanel = coinCounterPill('CoinLabel', p, 190);
/**
 * Relies on the order in which coinCounterPill lists its parts: background, picture, text. A
 * different order there would swap them silently.
 */
const [coinBackground, coinPicture, coinText] = coinPanel.parts;
/** The coin is in front of the text's background. Collected coins fly to it. */
export const CoinLabel: ComponentSource = {
  ...coinPanel,
  parts: [coinBackground!, coinText!, { ...coinPicture!, name: 'coin', index: 2 }],
};

// ---- Level and experience

const LEVEL_BAR = { width: 290, height: 30 } as const;
const levelBar = hpBar('LevelBar', p, LEVEL_BAR.width, LEVEL_BAR.height, 'xp');
/**
 * The first part must be the empty bar. It moves into levelBackground, and the remaining parts are
 * drawn above it.
 */
const [barBackground, ...barParts] = levelBar.parts;
/** The background of the whole level display and the empty bar, combined into one child. */
const levelBackground = component('LevelGround', LEVEL_BAR.width, LEVEL_BAR.height, {
  clickThrough: true,
  parts: [cover(hudPanel(p), -12, -44, LEVEL_BAR.width + 24, LEVEL_BAR.height + 56), barBackground!],
});
/**
 * The panel reaches 12 beyond the bar at the sides and below, and 44 above it, where the level
 * text stands at y -40.
 */
export const LevelBar: ComponentSource = {
  ...levelBar,
  parts: [
    place(levelBackground),
    ...barParts,
    text('', {
      name: 'LvTF',
      index: 3,
      x: 4,
      y: -40,
      width: LEVEL_BAR.width - 8,
      height: 38,
      ...whiteTextOn(p.hud, 30),
      align: 'left',
    }),
  ],
};

// ---- Round buttons

const attackButton = weaponButton('StrikeButton', p.primaryButton, 170);
const plainHandButton = captionedButton('HandButton', '#4faf5a', 116, icon('noto:raised-hand', 64), '');
/** The part "video" shows that the button starts a video. */
const handButton: ComponentSource = {
  ...plainHandButton,
  parts: [...plainHandButton.parts, picture(videoBadge(36), { name: 'video', x: 84, y: -4, visible: false })],
};

const petButton = captionedButton(
  'PetButton',
  p.secondary,
  96,
  withTopLeftOrigin(petPictures.pet_5!),
  '宠物',
);

/** Buttons that double attack or health for ten minutes. */
export const DoubleBtn = withRenamedParts(
  boostButton('DoubleBtn', p, {
    attack: [icon('noto:crossed-swords', 46), '攻击翻倍'],
    life: [icon('noto:red-heart', 46), '生命翻倍'],
  }),
  { what: 'c1', running: 'state' },
);

// ---- The whole screen

const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/** Centre of the round buttons at the right edge. Their captions end where the pause button ends. */
const RIGHT_COLUMN_X = 1207;
/**
 * Both boosts are the same component. The page of "c1" decides between attack and life, while
 * "state" is left for showing whether the boost is running.
 */
const boostButtonPart = (name: string, page: string, index: number, y: number): PartSource =>
  place(DoubleBtn, { name, index, x: RIGHT_COLUMN_X, y, initialPages: { c1: page }, ...pinnedRight });

/**
 * The joystick area stretches over the whole screen, so it has the lowest index. The buttons come
 * later and lie above it. The hand button and the pointing hand start hidden.
 */
export const GameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(Joystick, { name: 'joystick', index: 0, pin: ['stretch', 'stretch'] }),
    place(hudButton('PauseButton', p, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(attackButton, { name: 'atkBtn', index: 2, x: 1170, y: 604, ...pinnedBottomRight }),
    place(LevelBar, { name: 'levelBar', index: 3, x: 26, y: 58 }),
    place(handButton, { name: 'handBtn', index: 4, x: 1010, y: 626, visible: false, ...pinnedBottomRight }),
    place(petButton, { name: 'petBagBtn', index: 5, x: RIGHT_COLUMN_X, y: 462, ...pinnedRight }),
    place(CoinLabel, { name: 'coin', index: 6, x: 990, y: 20, ...pinnedRight }),
    boostButtonPart('atkDbBtn', 'attack', 7, 156),
    boostButtonPart('hpDbBtn', 'life', 8, 282),
    topHint('Hint', p),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

/**
 * "game" is an empty container below the interface, and has no size pin, unlike the interface,
 * which stretches with the window.
 */
export const GameWnd = component('GameWnd', 1280, 720, {
  parts: [
    place(component('World', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
