/*
 * Lays out the controls that sit over the game and the window that holds them. The parts list is
 * built first from the kit's button, bar and label helpers. GameUI then wraps it together with two
 * controllers, hand and isHome, and GameWnd places GameUI next to the scene. A part ties itself to
 * a controller through visibleOn, so the page names written in the parts must match those declared
 * in GameUI.
 */
import type { PartSource } from '#kit';
import {
  captionedButton,
  coinCounterPill,
  component,
  hintLine,
  hudButton,
  icon,
  joystick,
  lifeBar,
  pauseButtonPlacement,
  pinnedRight,
  place,
  pointingHand,
  uiIcon,
  weaponButton,
} from '#kit';
import { outfits } from './figures.ts';
import { palette } from './palette.ts';
import { portraitOf } from './pieces.ts';

/**
 * The id comes after the spread, so it replaces any id that coinCounterPill puts into its result.
 * With the order reversed, the helper's value could win.
 */
export const CoinLabel = { ...coinCounterPill('CoinLabel', palette, 200), id: 'kcsdqb' };

/** The shoot button. The code shows the equipped gun on it. */
const gunButton = weaponButton('GunButton', '#e0604f', 144);

const pinnedBottomRight = { pin: ['end', 'end'] } as const;
const inTopRightRow = { y: 58, ...pinnedRight } as const;
/**
 * Buttons in the top row are 106 apart (1120, 1014, 908), so a size of 84 leaves gaps of 22. A
 * larger size eats into that gap.
 */
const TOP_BUTTON_SIZE = 84;
const topButton = (
  name: string,
  color: typeof palette.secondary,
  iconName: Parameters<typeof icon>[0],
  title: string,
) => captionedButton(name, color, TOP_BUTTON_SIZE, icon(iconName, 56), title);

const onlyAtHome = { visibleOn: { isHome: ['home'] } } as const;
/**
 * This and onlyAtHome name different pages of isHome, so they never hold together. That lets the
 * shop and task buttons share x 1014.
 */
const onlyInSchool = { visibleOn: { isHome: ['school'] } } as const;

/** The text of the guide. It is at the bottom of the screen, where it covers only the floor. */
export const GoalPanel = hintLine('GoalPanel', palette, 500);

/**
 * The visibleOn list of handBtn leaves out the page none, which hides the button there. A new hand
 * page needs an entry here as well as in GameUI. The pages enter, start and leave share the door
 * picture and differ only in their text.
 */
const hudParts: readonly PartSource[] = [
  // Low and small, so that it doesn't cover the player near a door at the left end of a map.
  place(joystick('Stick', palette, 'sideways'), {
    name: 'joystick',
    index: 0,
    x: -8,
    y: 436,
    scaleX: 0.8,
    scaleY: 0.8,
    pin: ['start', 'end'],
  }),
  place(captionedButton('HandButton', '#4faf5a', 136, icon('noto:door', 80), ''), {
    name: 'handBtn',
    index: 1,
    x: 1016,
    y: 630,
    ...pinnedBottomRight,
    visibleOn: { hand: ['barred', 'enter', 'start', 'leave', 'search'] },
    pages: {
      hand: {
        barred: { text: '打不开', art: uiIcon('lock', 80) },
        enter: { text: '进去', art: icon('noto:door', 80) },
        start: { text: '出发', art: icon('noto:door', 80) },
        leave: { text: '出去', art: icon('noto:door', 80) },
        search: { text: '搜一搜', art: icon('noto:magnifying-glass-tilted-left', 80) },
      },
    },
  }),
  place(hudButton('PauseButton', palette, 'pause', 64), { index: 2, ...pauseButtonPlacement }),
  place(topButton('BagButton', palette.secondary, 'noto:backpack', '背包'), {
    name: 'bagBtn',
    index: 3,
    x: 1120,
    ...inTopRightRow,
  }),
  place(topButton('ShopButton', palette.primaryButton, 'noto:convenience-store', '商店'), {
    name: 'shopBtn',
    index: 4,
    x: 1014,
    ...inTopRightRow,
    ...onlyAtHome,
  }),
  place(topButton('TaskButton', palette.secondary, 'noto:clipboard', '清单'), {
    name: 'taskBtn',
    index: 5,
    x: 1014,
    ...inTopRightRow,
    ...onlyInSchool,
  }),
  place(gunButton, { name: 'gunBtn', index: 6, x: 1176, y: 624, ...pinnedBottomRight }),
  place(lifeBar('LifeBar', palette, portraitOf(outfits.uniform, 62)), {
    name: 'hpBar',
    index: 7,
    x: 82,
    y: 28,
    ...onlyInSchool,
  }),
  place(topButton('BackButton', palette.primaryButton, 'noto:envelope-with-arrow', '交任务'), {
    name: 'backBtn',
    index: 8,
    x: 908,
    ...inTopRightRow,
    ...onlyInSchool,
  }),
  place(CoinLabel, { name: 'coin', x: 16, y: 18, ...onlyAtHome }),
  place(GoalPanel, { name: 'goal', x: 390, y: 654, pin: ['middle', 'end'] }),
  place(pointingHand('Hand'), { name: 'pointer', visible: false }),
];

export const GameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  controllers: { hand: ['none', 'barred', 'enter', 'start', 'leave', 'search'], isHome: ['home', 'school'] },
  parts: hudParts,
});

export const GameWnd = component('GameWnd', 1280, 720, {
  parts: [
    place(component('SchoolScene', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
