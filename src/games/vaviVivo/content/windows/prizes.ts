/*
 * Declares four windows of the fishing game: a catch, a new record, a new pond and the pause. The
 * first three share a ground at index 0, a titled panel with spinning rays, and lay their
 * pictures, texts and buttons over it. Texts that vary start empty. The pause window is built
 * wholly by the kit from names, indices and an illustration.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  darkText,
  icon,
  normalButton,
  pauseWindow,
  picture,
  place,
  primaryButton,
  spin,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { fishPictures } from '../fish.ts';
import { goldenRays, dusk as p } from '../palette.ts';
import { pondViews } from '../views/index.ts';
import { pauseScene } from './pauseScene.ts';

const [WINDOW_WIDTH, WINDOW_HEIGHT] = [660, 520];
/**
 * The top 44 units stay outside the frame, which leaves 520 - 44 = 476 for its height, so that it
 * ends exactly at the bottom of the window.
 */
const titledFrame = (title: string) => ({
  title,
  x: 0,
  y: 44,
  width: WINDOW_WIDTH,
  height: WINDOW_HEIGHT - 44,
});

/** Returns a panel with turning rays behind the reward. */
const backgroundWithRays = (name: string, title: string): PartSource =>
  place(
    component(`${name}Ground`, WINDOW_WIDTH, WINDOW_HEIGHT, {
      clickThrough: true,
      parts: [
        windowBackground(`${name}Panel`, p, titledFrame(title)),
        picture(goldenRays, { name: 'rays', x: WINDOW_WIDTH / 2, y: 208, width: 300, height: 300 }),
      ],
      transitions: { spins: spin('rays', 12000) },
    }),
    { index: 0 },
  );

/**
 * The catch and record windows both use this one part, so a change here affects both. It is
 * centred: 330 - 135 = 195 on the left, and 660 - 465 = 195 on the right.
 */
const fishPicture = picture(fishPictures.yu4!, {
  name: 'icon',
  index: 1,
  x: WINDOW_WIDTH / 2 - 135,
  y: 128,
  width: 270,
  height: 150,
  anchor: [0, 0],
  fit: 'contain',
});
/**
 * The height follows the font: size 38 gives 49.4. Callers that need another box or colour must
 * put their values after the spread, because later keys win.
 */
const textLine = (y: number, fontSize: number) => ({
  x: 40,
  y,
  width: WINDOW_WIDTH - 80,
  height: fontSize * 1.3,
  ...darkText(p, fontSize),
});

/**
 * The buttons span 60 to 300 and 330 to 600, which leaves 60 at either edge.
 */
export const FishCatchResultWnd: ComponentSource = component(
  'FishCatchResultWnd',
  WINDOW_WIDTH,
  WINDOW_HEIGHT,
  {
    parts: [
      backgroundWithRays('Catch', '钓到啦！'),
      fishPicture,
      place(normalButton('CatchOk', p, 240, 84), { name: 'okBtn', index: 2, x: 60, y: 410, title: '收下' }),
      place(primaryButton('CatchVideo', p, 270, 84, uiIcon('video', 46)), {
        name: 'videoBtn',
        index: 3,
        x: 330,
        y: 410,
        title: '50倍金币',
      }),
      picture(icon('noto:coin', 46), { index: 5, x: 366, y: 352 }),
      text('', { name: 'name', index: 6, ...textLine(300, 38) }),
      text('', {
        name: 'Weight',
        index: 7,
        ...textLine(350, 38),
        x: 90,
        width: 240,
        ...whiteTextOn('#d8603c', 40),
      }),
      text('', { name: 'coin', index: 8, ...textLine(350, 38), x: 420, width: 200, align: 'left' }),
    ],
  },
);

/**
 * The right trophy starts at 660 - 146 = 514 and is 84 wide, so it ends 62 before the edge and
 * mirrors the left one.
 */
export const FishRecordWnd: ComponentSource = component('FishRecordWnd', WINDOW_WIDTH, WINDOW_HEIGHT, {
  id: 'f2tynz',
  parts: [
    backgroundWithRays('Record', '新纪录！'),
    fishPicture,
    place(primaryButton('RecordOk', p, 260, 80), {
      name: 'okBtn',
      index: 2,
      x: 200,
      y: 412,
      title: '太棒了',
    }),
    text('', { name: 'name', index: 3, ...textLine(270, 36) }),
    text('', { name: 'Weight', index: 4, ...textLine(320, 46), ...whiteTextOn('#d8603c', 46) }),
    text('', { name: 'note', ...textLine(376, 24) }),
    picture(icon('noto:trophy', 84), { x: 62, y: 300 }),
    picture(icon('noto:trophy', 84), { x: WINDOW_WIDTH - 146, y: 300 }),
  ],
});

/**
 * The component is 680 wide but its ground only 660, so the parts are centred on 330: the button
 * spans 200 to 460, the map 110 to 550.
 */
export const FishNewMapWnd: ComponentSource = component('FishNewMapWnd', WINDOW_WIDTH + 20, WINDOW_HEIGHT, {
  id: 'fi46od',
  parts: [
    backgroundWithRays('NewMap', '新的钓点'),
    windowCloseButton(titledFrame(''), { index: 1 }),
    place(primaryButton('NewMapOk', p, 260, 84), {
      name: 'okBtn',
      index: 2,
      x: 200,
      y: 410,
      title: '去看看',
    }),
    picture(pondViews[1]!, { name: 'mapIcon', index: 3, x: 110, y: 126, width: 440, height: 198 }),
    text('', { name: 'name', index: 4, ...textLine(336, 42) }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  id: 'n2cde8',
  homeButtonName: 'homeBtn',
  resumeButtonName: 'closeBtn',
  homeButtonIndex: 2,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '歇会儿吧，上钩的鱼可不等人' },
});
