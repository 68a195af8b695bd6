/*
 * Builds the title screen with its loading bar, buttons, notices, publisher lines and age label.
 * The type controller decides the stage: the bar while loading, the start and privacy buttons
 * afterwards, a panel over the start button if the login failed, or a retry button with a note if
 * loading failed. The platform, age and underAge controllers work independently of it, for the
 * clear button, the label's picture and the waiting note. The notice about the missing network
 * begins transparent and shows only while netTip plays, fading out from 2400 ms.
 */
import type { Art, Color } from '#kit';
import {
  art,
  box,
  component,
  cover,
  darkText,
  lighter,
  panel,
  picture,
  pinnedRight,
  place,
  primaryButton,
  shape,
  subtleButton,
  text,
  toastBackground,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { pulseInTurn } from '../motions.ts';
import { park } from '../park.ts';
import { pagesWithClearDataButton, platformPages } from '../platforms.ts';
import { runningCatBar } from '../runningCatBar.ts';
import { letters } from '../scenes/pieces.ts';
import { titleScene } from './titleScene.ts';

/**
 * Spread into the parts along the lower edge, so they stay together there when the screen is
 * taller.
 */
const pinnedBottom = { pin: ['middle', 'end'] } as const;

/** The publisher's details, which the law requires on the first screen. */
export const authorComp = component('authorComp', 720, 52, {
  parts: [
    shape('none', {}),
    shape('none', {}),
    text('', { name: 'author', index: 2, width: 720, height: 26, ...whiteTextOn(park.hud, 22) }),
    text('', { name: 'authorId', index: 3, y: 26, width: 720, height: 26, ...whiteTextOn(park.hud, 22) }),
  ],
});

/** Shown if the login of the app shell has failed. */
export const loginPanel = component('hwLogin', 560, 330, {
  parts: [
    cover(panel(park), 0, 0, 560, 330),
    text('登录未成功', { y: 44, width: 560, height: 54, ...darkText(park, 40) }),
    text('请检查网络或账号，然后重新登录', { y: 118, width: 560, height: 44, ...darkText(park, 26) }),
    place(subtleButton('LeaveButton', park, 210, 70), {
      name: 'outBtn',
      index: 3,
      x: 50,
      y: 216,
      title: '退出游戏',
    }),
    place(primaryButton('LoginButton', park, 210, 70), {
      name: 'loginBtn',
      index: 4,
      x: 300,
      y: 216,
      title: '重新登录',
    }),
  ],
});

/**
 * Each key is used three times: as a page of the age controller, as the key of its picture and as
 * the printed text. A new entry thus adds a page together with its label. Because of the plus sign
 * the keys do not look like integers, so they keep the order written here, and the first one
 * supplies the initial label.
 */
const colorsByAge: Readonly<Record<string, Color>> = { '8+': '#3fae5a', '12+': '#2f8fe0', '16+': '#f08a1f' };

/** The label with the recommended minimum age. */
function ageRating(age: string, color: Color): Art {
  const card = box(0, 0, 76, 96, 12, '#ffffff');
  // Set in by 4 on all sides, which leaves a white rim of the card visible.
  const background = box(4, 4, 68, 88, 9, verticalGradient(lighter(color, 0.15), color));
  const ageText = letters(38, 50, 32, age, '#ffffff', color);
  // Runs from y 64 to 92, exactly the lower end of the coloured area, and covers its round lower
  // corners to give the caption a white ground.
  const captionBackground = box(4, 64, 68, 28, 0, '#ffffff');
  const caption = letters(38, 85, 16, '适龄提示', color, '#ffffff');
  // The order of the strings is the painting order: the strip must follow the background, and the
  // caption must follow the strip.
  return art(76, 96, card + background + ageText + captionBackground + caption);
}
/**
 * The default only satisfies the type. The table must keep at least one entry, since the screen
 * reads the colour of this age with a non-null assertion.
 */
const [firstAge = ''] = Object.keys(colorsByAge);
const ageArts = Object.fromEntries(
  Object.entries(colorsByAge).map(([age, color]) => [age, { art: ageRating(age, color) }]),
);

/** The first screen: a loading bar, then the start button. */
export const titleScreen = component('Loading', 1280, 720, {
  controllers: {
    type: ['loading', 'start', 'loginFailed', 'loadFailed'],
    platform: platformPages,
    age: Object.keys(colorsByAge),
    underAge: ['play', 'wait'],
  },
  parts: [
    place(titleScene, { width: 1280, height: 720, pin: ['stretch', 'stretch'] }),
    place(authorComp, { name: 'authorInfo', index: 1, x: 280, y: 657, ...pinnedBottom }),
    place(runningCatBar('TitleBar', 700), {
      name: 'bar',
      index: 2,
      x: 290,
      y: 612,
      touchable: false,
      visibleOn: { type: ['loading'] },
      ...pinnedBottom,
    }),
    place(primaryButton('StartButton', park, 320, 92), {
      name: 'startBtn',
      index: 3,
      x: 640,
      y: 604,
      anchor: [0.5, 0.5],
      title: '开始游戏',
      visibleOn: { type: ['start', 'loginFailed'] },
      ...pinnedBottom,
    }),
    place(loginPanel, {
      name: 'hwLogin',
      index: 4,
      x: 360,
      y: 200,
      pin: ['middle', 'middle'],
      visibleOn: { type: ['loginFailed'] },
    }),
    picture(ageRating(firstAge, colorsByAge[firstAge]!), {
      x: 24,
      y: 604,
      pages: { age: ageArts },
      pin: ['start', 'end'],
    }),
    text('', { name: 'n6', index: 6 }),
    place(subtleButton('ClearButton', park, 150, 52), {
      name: 'zxBtn',
      index: 7,
      x: 1106,
      y: 84,
      title: '清除数据',
      visibleOn: { type: ['start'], platform: pagesWithClearDataButton },
      ...pinnedRight,
    }),
    place(subtleButton('PrivacyButton', park, 150, 52), {
      name: 'ysBtn',
      index: 8,
      x: 1106,
      y: 22,
      title: '隐私政策',
      visibleOn: { type: ['start'] },
      ...pinnedRight,
    }),
    place(primaryButton('RetryButton', park, 280, 80), {
      name: 'retryBtn',
      x: 500,
      y: 574,
      title: '重新加载',
      visibleOn: { type: ['loadFailed'] },
      ...pinnedBottom,
    }),
    place(notice('RetryNote', '加载失败，请检查网络后重试'), {
      x: 290,
      y: 496,
      visibleOn: { type: ['loadFailed'] },
      ...pinnedBottom,
    }),
    place(notice('UnderAgeNote', '根据未成年人防沉迷规定，当前时段无法进入游戏'), {
      x: 290,
      y: 484,
      visibleOn: { underAge: ['wait'] },
      ...pinnedBottom,
    }),
    place(notice('NoNetNote', '当前没有网络，请检查网络设置后再开始'), {
      name: 'noNet',
      x: 290,
      y: 484,
      alpha: 0,
      touchable: false,
      ...pinnedBottom,
    }),
  ],
  transitions: {
    netTip: {
      steps: [
        { part: 'noNet', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 },
        { part: 'noNet', at: 2400, to: { alpha: 0 }, ms: 400 },
      ],
    },
    breathe: pulseInTurn(['startBtn'], 0.06, 1100),
  },
});

/** A line of text on a dark background. */
function notice(name: string, message: string) {
  // The callers place it at x 290, which centres a width of 700 on a screen of 1280.
  const [width, height] = [700, 64];
  const background = cover(toastBackground(park), 0, 0, width, height);
  // Starts at 30 and is 640 wide, which leaves 30 free on either side of the message.
  const messageText = text(message, { x: 30, width: 640, height: 62, ...whiteTextOn(park.hud, 28) });
  // The name becomes that of the component, so each caller passes its own.
  return component(name, width, height, { parts: [background, messageText] });
}
