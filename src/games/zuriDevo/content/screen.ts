/*
 * Lays out the game window on a base of 1280 by 720: backdrop, level holder, then the controls and
 * counters above them. Pins tie the parts to the edges of the screen, so the thumb buttons stay in
 * the lower corners when its size changes. The key counter switches its small door to the open
 * drawing on the 'door' page, and its pop transition enlarges the key from 250 to 390 ms and lets
 * it settle by 770 ms.
 */
import type { Color, UiIconName } from '#kit';
import {
  button,
  component,
  counterBackground,
  door,
  hudButton,
  icon,
  mix,
  picture,
  pinnedRight,
  place,
  roundButtonFace,
  scaled,
  shape,
  text,
  uiIcon,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { portrait } from '#shell/content/cast/portrait';
import { stances } from '#shell/content/cast/stances';
import { backdrop } from './backdrop.ts';
import { islands, playerColors } from './palette.ts';
import { SEA_Y } from './water.ts';

/**
 * The icon offset in thumbButton depends on this size: an icon of 64 in a button of 104 leaves 20
 * on each side. Change both together.
 */
const THUMB_BUTTON_SIZE = 104;
const [RED, BLUE] = playerColors;

/** A round button for a thumb. */
function thumbButton(name: string, color: Color, iconName: UiIconName) {
  // With the anchor in the centre, the x and y given in GameWnd are the middle of the button. Only
  // the round face is slightly transparent, and the icon on it keeps its full opacity.
  return button(name, THUMB_BUTTON_SIZE, THUMB_BUTTON_SIZE, {
    anchor: [0.5, 0.5],
    button: { sound: '' },
    parts: [
      picture(roundButtonFace(color, THUMB_BUTTON_SIZE), { alpha: 0.86 }),
      picture(uiIcon(iconName, 64), { x: 20, y: 17 }),
    ],
  });
}

/** Shows what the players need next: first the key, then the door. */
export const keyCounter = component('keyNum', 214, 56, {
  id: 'ete4j',
  controllers: { goal: ['key', 'door'] },
  parts: [
    picture(counterBackground(islands, 44), { x: 6, y: 6, width: 208 }),
    text('0/1', {
      name: 'keyText',
      index: 1,
      x: 56,
      y: 6,
      width: 78,
      height: 44,
      size: 28,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
    }),
    picture(icon('noto:key', 54), { name: 'key', x: 28, y: 28, anchor: [0.5, 0.5] }),
    picture(uiIcon('forward', 30), { x: 138, y: 13 }),
    picture(scaled(0.38, door(islands)), {
      x: 190,
      y: 51,
      pages: { goal: { door: { art: scaled(0.38, door(islands, true)) } } },
    }),
  ],
  transitions: {
    pop: {
      steps: [
        { part: 'key', at: 250, to: { scaleX: 1.6, scaleY: 1.6 }, ms: 140 },
        { part: 'key', at: 390, to: { scaleX: 1, scaleY: 1 }, ms: 380, ease: 'backOut' },
      ],
    },
  },
});

/**
 * The first entry is horizontal and the second vertical. Red's controls use this one.
 */
const pinnedBottomLeft = { pin: ['start', 'end'] } as const;
/**
 * Blue's buttons repeat Red's order of left, right and jump instead of mirroring it. The steps are
 * 118 and 124 in both groups: 70, 188, 312 and 968, 1086, 1210.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/**
 * This is the centre of the buttons, which therefore reach from 594 to 698 and leave 22 below them
 * at the base height of 720.
 */
const THUMB_BUTTONS_Y = 646;
/**
 * The background and the text both spread this area, so they stay aligned. Its y of 28 matches the
 * key counter, which is placed at 22 and has its own background 6 further down.
 */
const levelLabelArea = { x: 256, y: 28, width: 112 } as const;

/** Holds the current level, with the open sea behind it. */
const levelRoot = component('levelRoot', 1280, 720, {
  clickThrough: true,
  parts: [
    shape('rect', { color: islands.water, y: SEA_Y, width: 1280, height: 400, pin: ['stretch', 'start'] }),
  ],
});

/**
 * The explicit indexes run from 0 to 11 in the order of the list, which is why the jump buttons
 * come after both portraits. Keep the two in agreement when a part is added or moved. The level
 * label and its background come last and have no index.
 */
export const GameWnd = component('GameWnd', 1280, 720, {
  parts: [
    place(backdrop, { name: 'backdrop', index: 0, width: 1280, height: 720, pin: ['stretch', 'stretch'] }),
    place(levelRoot, { name: 'levelRoot', index: 1, pin: ['stretch', 'start'] }),
    place(hudButton('PauseButton', islands, 'pause', 60), {
      name: 'pauseBtn',
      index: 2,
      x: 1196,
      y: 22,
      ...pinnedRight,
    }),
    place(thumbButton('RedRight', RED, 'right'), {
      name: 'right1',
      index: 3,
      x: 188,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomLeft,
    }),
    place(thumbButton('RedLeft', RED, 'left'), {
      name: 'left1',
      index: 4,
      x: 70,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomLeft,
    }),
    picture(portrait(cast.red, mix(RED, '#ffffff', 0.5), stances.cheers, 30), {
      index: 5,
      x: 400,
      y: 676,
      ...pinnedBottomLeft,
    }),
    place(thumbButton('BlueRight', BLUE, 'right'), {
      name: 'right2',
      index: 6,
      x: 1086,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomRight,
    }),
    place(thumbButton('BlueLeft', BLUE, 'left'), {
      name: 'left2',
      index: 7,
      x: 968,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomRight,
    }),
    picture(portrait(cast.blue, mix(BLUE, '#ffffff', 0.5), stances.cheers, 30), {
      index: 8,
      x: 880,
      y: 676,
      ...pinnedBottomRight,
    }),
    place(thumbButton('RedJump', RED, 'up'), {
      name: 'jump1',
      index: 9,
      x: 312,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomLeft,
    }),
    place(thumbButton('BlueJump', BLUE, 'up'), {
      name: 'jump2',
      index: 10,
      x: 1210,
      y: THUMB_BUTTONS_Y,
      ...pinnedBottomRight,
    }),
    place(keyCounter, { name: 'keyNum', index: 11, x: 24, y: 22 }),
    picture(counterBackground(islands, 44), { ...levelLabelArea, touchable: false }),
    text('第1关', {
      name: 'level',
      ...levelLabelArea,
      height: 44,
      size: 26,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
    }),
  ],
});
