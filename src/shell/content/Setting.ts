/*
 * Draws the settings window in two layers. The frame holds what has no state: the cat, the panel
 * and the two titled rows. The window component places that frame first and puts the two switches
 * and the close button over it. Rows and switches both take their height from `ROW_Y`, so they
 * move together.
 */
import type { Color, UiIconName } from '#kit';
import {
  button,
  closeButton,
  component,
  cover,
  darker,
  pack,
  picture,
  place,
  roundButtonFace,
  row,
  switchFace,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { cast } from './cast/cast.ts';
import { posed } from './cast/posed.ts';
import { motionLoop } from './motions.ts';
import { park } from './park.ts';

const [WIDTH, HEIGHT] = [620, 460];
/** The cat looks over the upper edge of the panel. */
const PANEL_Y = 110;
/**
 * Upper edges of the rows: 188 for music and 306 for sound. With a row height of 98, the first
 * ends at 286, which leaves a gap of 20.
 */
const ROW_Y = { music: PANEL_Y + 78, sound: PANEL_Y + 196 } as const;
const SWITCH_SIZE_PX = 60;

const [switchOffArt, switchOnArt] = [
  switchFace(park, SWITCH_SIZE_PX, false),
  switchFace(park, SWITCH_SIZE_PX, true),
];

/**
 * One button serves both rows. It shows the "off" art until its `switch` controller is on the page
 * "on", which swaps the art in the same picture.
 */
const checkBtn = button('checkBtn', switchOffArt.width, SWITCH_SIZE_PX, {
  controllers: { switch: ['off', 'on'] },
  parts: [picture(switchOffArt, { pages: { switch: { on: { art: switchOnArt } } } })],
});

/** Not visible on any screen, but code expects the component to exist. */
const settingItem = component('settingItem', 10, 10, {
  id: 'lbr01',
  controllers: { c1: ['0'] },
  parts: [],
});

const rowBackground = row(park);
const ROW_X = 44;

/** A row with an icon on a round badge and a title. The switch at its right end is separate. */
function settingRow(iconName: UiIconName, title: string, y: number, color: Color) {
  const [width, height] = [532, 98];
  const background = cover(rowBackground, ROW_X, y, width, height);
  const badge = picture(roundButtonFace(color, 64), { x: ROW_X + 20, y: y + 14 });
  const icon = picture(uiIcon(iconName, 38), { x: ROW_X + 33, y: y + 26 });
  const titleText = text(title, {
    x: ROW_X + 104,
    y,
    width: 220,
    height: 92,
    size: 34,
    color: darker(park.ink, 0.1),
    valign: 'middle',
  });
  return [background, badge, icon, titleText];
}

/**
 * The cat comes before the panel, which therefore covers its lower part: its feet are at y = 172,
 * 62 below the panel's upper edge. The motion repeats the cat's position, so change both together.
 */
const frame = component('SettingFrame', WIDTH, HEIGHT, {
  parts: [
    picture(posed({ ...cast.cat, hat: 'phones', hatColor: park.main }), {
      name: 'cat',
      x: 116,
      y: PANEL_Y + 62,
    }),
    ...windowFrame(park, {
      title: '设置',
      x: 0,
      y: PANEL_Y,
      width: WIDTH,
      height: HEIGHT - PANEL_Y,
      hasCloseButton: false,
    }),
    ...settingRow('music', '背景音乐', ROW_Y.music, '#ff7fae'),
    ...settingRow('sound', '游戏音效', ROW_Y.sound, park.secondary),
  ],
  transitions: { listens: motionLoop('cat', 'sways', { x: 116, y: PANEL_Y + 62 }) },
});

/**
 * Each `index` equals the part's place in this list: 3, 5 and 7. The text parts between them keep
 * those places, so removing one would shift the parts after it.
 */
const settingComp = component('settingComp', WIDTH, HEIGHT, {
  parts: [
    place(frame),
    text(''),
    text(''),
    place(checkBtn, { name: 'soundBtn', index: 3, x: 444, y: ROW_Y.sound + 16 }),
    text(''),
    place(checkBtn, { name: 'music', index: 5, x: 444, y: ROW_Y.music + 16 }),
    text(''),
    place(closeButton('CloseButton'), { name: 'closeArea', index: 7, x: WIDTH - 18, y: PANEL_Y + 18 }),
  ],
});

export default pack({
  name: 'Setting',
  id: 'on0q48um',
  folder: 'res/fgui',
  components: [settingItem, settingComp, checkBtn],
});
