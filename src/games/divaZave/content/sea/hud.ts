import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  button,
  coinCounterPill,
  component,
  counterPill,
  cover,
  hudButton,
  hudPanel,
  icon,
  numberBadge,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  privacyButton,
  roundButton,
  roundButtonFace,
  text,
  uiIcon,
  videoBadge,
  whiteTextOn,
} from '#kit';
import { openSea as p } from '../palette.ts';

const onlyOnDeck = { fishing: ['deck'] };
const onlyInDepths = { fishing: ['depths'] };

// ---- Counters at the top

const PLUS_SIZE = 34;

/** Adds a plus sign to a counter. Pressing it offers more of what it counts. */
const withPlus = (
  name: string,
  counter: ComponentSource,
  extraParts: readonly PartSource[] = [],
): ComponentSource =>
  button(name, counter.width + PLUS_SIZE / 2, counter.height, {
    clickThrough: false,
    parts: [
      place(counter, { touchable: false }),
      picture(roundButtonFace('#55c04a', PLUS_SIZE), { x: counter.width - PLUS_SIZE / 2 - 4, y: 11 }),
      picture(uiIcon('plus', 22), { x: counter.width - PLUS_SIZE / 2 + 2, y: 16 }),
      ...extraParts,
    ],
  });

export const baitLabel = counterPill('BaitLabel', p, icon('noto:worm', 56), 150);
export const fishLabel = counterPill('FishLabel', p, icon('noto:basket', 56), 178);
export const meatLabel = { ...counterPill('MeatLabel', p, icon('noto:cut-of-meat', 56), 140), id: 'nneo1k' };

/** Counters that are visible while the hook is out. */
const diveInfo = component('DiveInfo', 560, 64, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, 560, 64),
    picture(icon('noto:fish', 50), { name: 'fish', x: 38, y: 32, anchor: [0.5, 0.5] }),
    text('0', { name: 'nowNum', x: 66, y: 6, width: 60, height: 52, ...whiteTextOn(p.hud, 34) }),
    picture(icon('noto:basket', 46), { x: 142, y: 9 }),
    text('', { name: 'bagNum', x: 192, y: 6, width: 92, height: 52, ...whiteTextOn(p.hud, 28) }),
    picture(icon('noto:fishing-pole', 46), { x: 298, y: 9 }),
    text('', { name: 'lineNum', x: 346, y: 6, width: 204, height: 52, ...whiteTextOn(p.hud, 28) }),
  ],
});

// ---- Buttons near the right thumb, for the actions that are possible where the sailor stands

const ACTION_BUTTON_SIZE = 156;

const actionButton = (name: string, color: Color, symbol: Art, title: string): ComponentSource =>
  button(name, ACTION_BUTTON_SIZE, ACTION_BUTTON_SIZE, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, ACTION_BUTTON_SIZE)),
      picture(symbol, { x: 36, y: 14, width: 84, height: 84 }),
      text(title, {
        name: 'title',
        x: 10,
        y: 92,
        width: ACTION_BUTTON_SIZE - 20,
        height: 46,
        ...whiteTextOn(color, 34),
      }),
    ],
  });

const actionPlacement = (post: string) =>
  ({ x: 1164, y: 590, pin: ['end', 'end'], visibleOn: { btnType: ['deck'], post: [post] } }) as const;

// ---- Buttons that open other windows and games

const WINDOW_BUTTON_SIZE = 84;

const badge = numberBadge('SeaNews', 34);

const windowButton = (name: string, color: Color, symbol: Art, title: string): ComponentSource =>
  button(name, 100, 104, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, WINDOW_BUTTON_SIZE), { x: 8 }),
      picture(symbol, { x: 23, y: 13, width: 54, height: 54 }),
      text(title, { name: 'title', y: 68, width: 100, height: 34, ...whiteTextOn(p.hud, 24) }),
      place(badge, { name: 'news', x: 84, y: 14, title: '!', visible: false }),
    ],
  });

const rightPlacement = (row: number) =>
  ({ x: 1214, y: 148 + row * 116, ...pinnedRight, visibleOn: onlyOnDeck }) as const;
const leftPlacement = (row: number) =>
  ({ x: 66, y: 148 + row * 116, pin: ['start', 'start'], visibleOn: onlyOnDeck }) as const;
const topPlacement = (column: number) =>
  ({ x: 1196 - column * 84, y: 16, ...pinnedRight, visibleOn: onlyOnDeck }) as const;

// ---- Steering

const STEER_BUTTON_SIZE = 124;
const steerButton = (name: string, direction: 'left' | 'right') =>
  roundButton(name, p.secondary, STEER_BUTTON_SIZE, uiIcon(direction, STEER_BUTTON_SIZE * 0.6));

/**
 * The buttons and counters. The keys are fixed part names, some of them abbreviated. The component names say what the
 * parts are for, for example `DiveButton` for `dyBtn`.
 */
const partsByName: Readonly<Record<string, PartSource>> = {
  diveInfo: place(diveInfo, { x: 360, y: 16, ...pinnedCenter, visibleOn: onlyInDepths }),
  leftBtn: place(steerButton('LeftButton', 'left'), { x: 96, y: 606, pin: ['start', 'end'] }),
  rightBtn: place(steerButton('RightButton', 'right'), {
    x: 246,
    y: 606,
    pin: ['start', 'end'],
    visibleOn: onlyOnDeck,
  }),
  // Steers the hook to the right during a dive. It is on the other side of the screen than the left arrow.
  rightBtn1: place(steerButton('RightButton', 'right'), {
    x: 1184,
    y: 606,
    pin: ['end', 'end'],
    visibleOn: onlyInDepths,
  }),
  pauseBtn: place(hudButton('PauseButton', p, 'pause', 64), pauseButtonPlacement),
  mapBtn: place(windowButton('MapButton', '#3aa0f0', icon('noto:world-map', 54), '海图'), rightPlacement(0)),
  // Number of bait. Pressing it offers more.
  baitBtn: place(withPlus('BaitButton', baitLabel), { x: 232, y: 16, visibleOn: onlyOnDeck }),
  coin: place(coinCounterPill('CoinLabel', p, 196), { x: 22, y: 16 }),
  toolsBtn: place(
    windowButton('ToolsButton', '#ff9e2c', icon('noto:fishing-pole', 54), '装备'),
    rightPlacement(1),
  ),
  // Starts a dive
  dyBtn: place(
    actionButton('DiveButton', p.primaryButton, icon('noto:hook', 84), '下钩'),
    actionPlacement('dive'),
  ),
  // Opens the cutting board
  ccBtn: place(
    actionButton('CutButton', '#e8504a', icon('noto:kitchen-knife', 84), '切鱼'),
    actionPlacement('cut'),
  ),
  feedBtn: place(
    actionButton('FeedButton', '#55b84a', icon('noto:cut-of-meat', 84), '喂食'),
    actionPlacement('feed'),
  ),
  cleanBtn: place(
    actionButton('CleanButton', '#35a8c8', icon('noto:soap', 84), '清洗'),
    actionPlacement('clean'),
  ),
  // Opens the collection
  tjBtn: place(windowButton('BookButton', '#9a6ae0', icon('noto:open-book', 54), '图鉴'), rightPlacement(2)),
  // Shows the privacy policy
  ysBtn: place(privacyButton('PrivacyButton', p, 64), topPlacement(1)),
  // Adds a shortcut to the home screen of the device
  tableBtn: place(hudButton('TableButton', p, 'plus', 64), topPlacement(3)),
  // Opens the game centre of the platform
  moreBtn: place(hudButton('MoreButton', p, 'share', 64), topPlacement(3)),
  // Deletes the saved data
  zxBtn: place(hudButton('ClearButton', p, 'again', 64), topPlacement(3)),
  // Opens another fishing game
  rirUzavBtn: place(
    windowButton('PondButton', '#3f9f5c', icon('noto:tropical-fish', 54), '漫步钓鱼'),
    leftPlacement(0),
  ),
  // Opens another fishing game
  fishBtn: place(
    windowButton('AnglerButton', '#1f9fd8', icon('noto:blowfish', 54), '钓鱼高手'),
    leftPlacement(1),
  ),
  gamesBtn: place(hudButton('GamesButton', p, 'list', 64), topPlacement(2)),
  // Invisible: opens a hidden panel
  cdBtn: place(component('HiddenButton', 90, 60, { parts: [] }), { x: 640, y: 90, visibleOn: onlyOnDeck }),
  // Number of stored fish. A video adds more room.
  bagBtn: place(withPlus('BagButton', fishLabel, [picture(videoBadge(30), { x: -6, y: -10 })]), {
    x: 410,
    y: 16,
    visibleOn: onlyOnDeck,
  }),
  meat: place(meatLabel, { x: 618, y: 16, visibleOn: onlyOnDeck }),
  hand: place(pointingHand('GuideHand'), { visible: false }),
};

/** All buttons and counters above the scene. Their order is fixed, because other code finds them by index. */
export const gameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  controllers: {
    btnType: ['depths', 'deck'],
    fishing: ['deck', 'depths'],
    post: ['none', 'dive', 'cut', 'feed', 'clean'],
  },
  parts: Object.entries(partsByName).map(([name, part], index) => ({ ...part, name, index })),
  transitions: {
    getMove: {
      steps: [
        {
          part: 'diveInfo',
          from: { scaleX: 1.12, scaleY: 1.12 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 320,
          ease: 'backOut',
        },
      ],
    },
  },
});
