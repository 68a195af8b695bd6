/*
 * Lays out a window with a grid of boss cards over a camp background. Each card switches by its
 * `state` page: `coming` puts a panel and a lock over the picture area, `beaten` adds a check
 * mark, and `here` adds nothing. The picture and the title start empty.
 */
import {
  button,
  card,
  component,
  cover,
  darkText,
  innerPanel,
  list,
  picture,
  pinToCenter,
  text,
  uiIcon,
  windowCloseButton,
} from '#kit';
import { campBackground } from '../../base/campBackground.ts';
import { camp } from '../../palette.ts';
import { BOSS_PICTURE_SIZE } from '../people/bosses.ts';

const [WIDTH, HEIGHT] = [234, 236];
/**
 * Used both between cards in a row and between the rows.
 */
const GAP = 16;
/**
 * Four cards of 234 with three gaps of 16 make a list 984 wide, which starts at x 640 - 492 = 148
 * and so is centred on the 1280 screen.
 */
const COLUMNS = 4;

/** A boss in the list: not defeated yet, already defeated, or not available yet. */
export const bossItem = button('BossItem', WIDTH, HEIGHT, {
  controllers: { state: ['here', 'beaten', 'coming'] },
  parts: [
    cover(card(camp), 0, 0, WIDTH, HEIGHT),
    picture(null, {
      name: 'icon',
      x: 12,
      y: 10,
      width: BOSS_PICTURE_SIZE.width,
      height: BOSS_PICTURE_SIZE.height,
    }),
    cover(innerPanel(camp), 14, 12, WIDTH - 28, BOSS_PICTURE_SIZE.height - 4, {
      visibleOn: { state: ['coming'] },
    }),
    picture(uiIcon('lock', 80, '#b9a48a'), { x: WIDTH / 2 - 40, y: 56, visibleOn: { state: ['coming'] } }),
    picture(uiIcon('check', 72, '#3fae5a'), { x: 18, y: 16, visibleOn: { state: ['beaten'] } }),
    text('', { name: 'title', x: 8, y: 184, width: WIDTH - 16, height: 40, ...darkText(camp, 26) }),
  ],
});

/**
 * Centred across the screen, from x 100 to 1180. The two card rows end at y 156 + 488 = 644,
 * inside the frame, which ends at 686.
 */
const frame = { title: '首领突袭', x: 100, y: 90, width: 1080, height: 596 };

/** The list of bosses. */
export const bossSelectWnd = component('BossSelectWnd', 1280, 720, {
  parts: pinToCenter([
    campBackground('BossSelectGround', frame),
    windowCloseButton(frame, { index: 1 }),
    list(bossItem, {
      name: 'list',
      index: 2,
      x: 640 - (COLUMNS * (WIDTH + GAP) - GAP) / 2,
      y: 156,
      width: COLUMNS * (WIDTH + GAP) - GAP,
      height: HEIGHT * 2 + GAP,
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
      select: 'none',
    }),
  ]),
});
