/*
 * Builds the controls and readouts that lie over a run, once 1280 wide for one player and once 640
 * wide for a half of the split screen. Both come from the same function, so they share one layout
 * and the same two controllers. One controller opens the box panel and moves the countdown out of
 * its way; the other shows the countdown while the player is at the exit. Positions at the right
 * are counted back from the width, so the same offsets serve both widths.
 */
import type { ChildSource, ComponentSource } from '#kit';
import {
  button,
  component,
  cover,
  hintLine,
  hpBar,
  hudPanel,
  icon,
  joystick,
  joystickArea,
  list,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pulse,
  ringButtonFace,
  roundButton,
  selectionFrame,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { iconItem } from '../../home/iconItem.ts';
import { campusPalette } from '../../palette.ts';
import { videoMark } from '../videoMark.ts';
import { boxPanel } from './boxPanel.ts';

const HUD_HEIGHT = 720;
/**
 * With the gap of 8, 4.5 rows give the bag list a height of 4.5 * 88 - 8 = 388. It starts at 92
 * and so ends at 480, above the attack button.
 */
const SLOT_SIZE = 80;
const SLOT_GAP = 8;
/**
 * The button is placed by its centre at y 610, so it reaches from 528 to 692. The weapon picture
 * gets 128 by 102 of it.
 */
const ATTACK_BUTTON_SIZE = 164;
const HINT_WIDTH = 380;
/** Number of bag rows that are visible without scrolling. Half a row shows that the bag can be scrolled. */
const VISIBLE_ROWS = 4.5;
/** While a box is open, its panel covers the usual position of the countdown. */
const COUNTDOWN_Y_BELOW_BOX = 430;

/**
 * The icon is scaled on each axis from its own size, so a change to iconItem still fills the slot.
 * The title starts empty and ends 8 before the right edge.
 */
const bagItem = button('RunBagItem', SLOT_SIZE, SLOT_SIZE, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    place(iconItem, {
      name: 'item',
      scaleX: SLOT_SIZE / iconItem.width,
      scaleY: SLOT_SIZE / iconItem.height,
    }),
    text('', {
      name: 'title',
      x: 4,
      y: SLOT_SIZE - 30,
      width: SLOT_SIZE - 12,
      height: 28,
      ...whiteTextOn(campusPalette.hud, 22),
      align: 'right',
    }),
    cover(selectionFrame(campusPalette), 0, 0, SLOT_SIZE, SLOT_SIZE, { visibleOn: { button: ['selected'] } }),
  ],
});

/** The picture of a weapon is as wide as the button, because weapons are long. */
const attackButton = button('AttackButton', ATTACK_BUTTON_SIZE, ATTACK_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  parts: [
    picture(ringButtonFace('#f4623a', ATTACK_BUTTON_SIZE)),
    picture(null, {
      name: 'icon',
      x: 18,
      y: 28,
      width: ATTACK_BUTTON_SIZE - 36,
      height: ATTACK_BUTTON_SIZE - 62,
    }),
  ],
});

/**
 * Kept separate because handButton copies it and appends the video mark after the existing parts.
 */
const roundHandButton = roundButton('HandButton', '#ffb52e', 124, icon('noto:raised-hand', 74));
/** "video" is visible if the box is locked. */
const handButton: ComponentSource = {
  ...roundHandButton,
  parts: [...roundHandButton.parts, picture(videoMark, { name: 'video', x: 80, y: -4, visible: false })],
};

/** Background of the numbers at the upper edge. */
const statusBackground = (name: string, width: number) =>
  component(name, width, 90, {
    clickThrough: true,
    parts: [
      cover(hudPanel(campusPalette), 16, 16, 316, 58),
      picture(icon('noto:red-heart', 40), { x: 26, y: 25 }),
      cover(hudPanel(campusPalette), width - 206, 16, 186, 58, pinnedRight),
      picture(icon('noto:money-bag', 44), { x: width - 198, y: 22, ...pinnedRight }),
    ],
  });

interface HudOptions {
  /**
   * Also the prefix of nested component names: "GameUI" leads to "GameUIGround" and "GameUIBox".
   * Two HUDs therefore need different names.
   */
  readonly name: string;
  readonly width: number;
  /**
   * Its name and index are overwritten with "ctrl" and 1, so the caller decides just the position
   * and the pins.
   */
  readonly joystickPart: ChildSource;
  /** On a split screen, the HUD also contains the map of its player. */
  readonly isSplitScreen: boolean;
}

/**
 * An empty shape takes index 0 when there is no map, so the parts from 1 to 9 keep their indexes
 * in both variants. Keep that shape when changing the list.
 */
function hud({ name, width, joystickPart, isSplitScreen }: HudOptions): ComponentSource {
  const onlyAtExit = { visibleOn: { home: ['inside'] } };
  // The status panels end at x 332 and start again at width - 206. At width 1280 the hint fits
  // between them, from 450 to 830. At width 640 the gap is just 332 to 434, so the hint moves
  // below the panels, which end at y 74.
  const hintY = isSplitScreen ? 84 : 20;
  // A split screen HUD holds the map of its own half, so content that reaches past the edge has to
  // be cut off or it would show in the other half.
  return component(name, width, HUD_HEIGHT, {
    clickThrough: true,
    clipsContent: isSplitScreen,
    controllers: { showBox: ['closed', 'open'], home: ['outside', 'inside'] },
    parts: [
      isSplitScreen
        ? place(component('HalfMap', width, HUD_HEIGHT, { clickThrough: true, parts: [] }), {
            name: 'game',
            index: 0,
          })
        : shape('none', { index: 0 }),
      { ...joystickPart, name: 'ctrl', index: 1 },
      place(handButton, {
        name: 'handBtn',
        index: 2,
        x: width - 272,
        y: 622,
        ...pinnedRight,
      }),
      place(statusBackground(`${name}Ground`, width), {
        index: 3,
        pin: ['stretch', 'start'],
        touchable: false,
      }),
      list(bagItem, {
        name: 'bagList',
        index: 4,
        x: width - SLOT_SIZE - 22,
        y: 92,
        width: SLOT_SIZE,
        height: VISIBLE_ROWS * (SLOT_SIZE + SLOT_GAP) - SLOT_GAP,
        layout: 'column',
        gap: SLOT_GAP,
        select: 'none',
        ...pinnedRight,
      }),
      text('0', {
        name: 'bagValue',
        index: 5,
        x: width - 154,
        y: 22,
        width: 128,
        height: 44,
        ...whiteTextOn(campusPalette.hud, 26),
        ...pinnedRight,
      }),
      place(hpBar('RunHp', campusPalette, 244, 34), { name: 'hpBar', index: 6, x: 74, y: 28 }),
      text('10', {
        name: 'homeTime',
        index: 7,
        x: width / 2 - 110,
        y: hintY + 76,
        width: 220,
        height: 80,
        ...whiteTextOn('#2fae66', 66),
        ...pinnedCenter,
        ...onlyAtExit,
        pages: { showBox: { open: { y: COUNTDOWN_Y_BELOW_BOX } } },
      }),
      place(attackButton, {
        name: 'atkBtn',
        index: 8,
        x: width - 106,
        y: 610,
        ...pinnedRight,
      }),
      place(boxPanel(`${name}Box`, isSplitScreen), {
        name: 'boxComp',
        index: 9,
        x: isSplitScreen ? 60 : (width - 430) / 2,
        // The split screen has no space for the hint above the panel, so the panel covers it.
        y: isSplitScreen ? hintY - 14 : hintY + 62,
        ...pinnedCenter,
        visibleOn: { showBox: ['open'] },
      }),
      place(hintLine('RunHint', campusPalette, HINT_WIDTH), {
        name: 'hint',
        x: (width - HINT_WIDTH) / 2 - (isSplitScreen ? 30 : 0),
        y: hintY,
        touchable: false,
        ...pinnedCenter,
        ...(isSplitScreen ? { visibleOn: { showBox: ['closed'] } } : {}),
      }),
    ],
    transitions: { handPulse: pulse('handBtn', 1.12, 380) },
  });
}

/**
 * Has no map of its own, because the window places the map layer behind it.
 */
export const singlePlayerHud = hud({
  name: 'GameUI',
  width: 1280,
  joystickPart: place(joystickArea('RunStick', campusPalette), { pin: ['stretch', 'stretch'] }),
  isSplitScreen: false,
});

export const duoHud = hud({
  name: 'GameUI2',
  width: 640,
  joystickPart: place(joystick('DuoStick', campusPalette), { x: -50, y: 340 }),
  isSplitScreen: true,
});
