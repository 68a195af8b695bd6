/*
 * Defines three windows around the box: the search, the table of chances and the result. In the
 * search window `c1` leads: `none` offers the paid search, `found` offers an upgrade or opening,
 * and `top` leaves only opening. The open button then moves to x 495, where its width of 290 puts
 * its middle at 640. The box picture has its own controller `level`, so `c1` and the level have to
 * be set separately. The table is built once from `RewardGL` when the module loads, while the
 * result window has empty parts to be filled by name.
 */
import type { PartSource } from '#kit';
import {
  artAt,
  closeButton,
  coloredSlot,
  colorsByQuality,
  component,
  cover,
  darkText,
  desert,
  groundShadow,
  icon,
  normalButton,
  picture,
  pinnedCenter,
  pinToCenter,
  place,
  primaryButton,
  pulse,
  ribbonTitle,
  roundButton,
  row,
  scaled,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowFrame,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { RewardGL } from '../../../goods/collection/boxOdds.ts';
import { camp } from '../../palette.ts';
import { coinLabel } from '../coin.ts';
import { equippedCat } from '../equippedCat.ts';
import { itemPictures, pawCoin } from '../itemPictures.ts';
import { qualityBackground, qualityController } from '../quality.ts';
import { boxPictures, foundBoxView } from './box.ts';

/** Drawn at half its size, so that it looks blurred and the file is small. */
const desertBackdrop = scaled(0.5, desert(camp, 7));
/**
 * For parts that stay while a box is there, whether or not it can still be upgraded. A new page of
 * `c1` with a box has to be added here, or the box, its level text and the open button vanish on
 * it.
 */
const onlyWithBox = { visibleOn: { c1: ['found', 'top'] } } as const;
/**
 * Also used for the close button, so this page decides when the window can be left.
 */
const onlyWithoutBox = { visibleOn: { c1: ['none'] } } as const;
/**
 * The three hints share one place, centred at 240 + 800 / 2 = 640. They don't overlap because each
 * is visible on a different page of `c1`.
 */
const hintStyle = { x: 240, width: 800, height: 48, ...whiteTextOn('#8a5a30', 30) } as const;

/** The player pays for an exploration, improves the found box with videos, and opens it. */
export const kanTanWnd = component('KanTanWnd', 1280, 720, {
  controllers: { c1: ['none', 'found', 'top'] },
  parts: [
    picture(desertBackdrop, { x: -160, width: 1600, height: 720, ...pinnedCenter }),
    ...pinToCenter([
      ...ribbonTitle(camp, '野外勘探', { x: 460, y: 20, width: 360 }),
      place(coinLabel, { x: 60, y: 26 }),
      softRays(640, 350, 540, onlyWithBox),
      picture(artAt(-54, -12, 108, 24, groundShadow(50, 10)), { x: 404, y: 436 }),
      place(equippedCat, { name: 'mao', x: 400, y: 436, scaleX: 1.2, scaleY: 1.2 }),
      picture(icon('noto:satellite-antenna', 220), { x: 530, y: 220, ...onlyWithoutBox }),
      place(foundBoxView, { name: 'box', x: 528, y: 252, ...onlyWithBox }),
      text('花金币找一只装备箱，箱子越好，宝贝越稀有', { ...hintStyle, y: 480, ...onlyWithoutBox }),
      text('看视频升级箱子，再打开它！', { ...hintStyle, y: 480, visibleOn: { c1: ['found'] } }),
      text('最高级的箱子，快打开看看！', { ...hintStyle, y: 480, visibleOn: { c1: ['top'] } }),
      text('', {
        name: 'levelTF',
        x: 490,
        y: 188,
        width: 300,
        height: 50,
        ...whiteTextOn('#b0691a', 34),
        ...onlyWithBox,
      }),
      place(primaryButton('ExploreBtn', camp, 340, 96, pawCoin(50)), {
        name: 'ktBtn',
        x: 470,
        y: 552,
        ...onlyWithoutBox,
      }),
      place(normalButton('UpgradeBoxBtn', camp, 290, 96, uiIcon('video', 46)), {
        name: 'upBoxBtn',
        x: 330,
        y: 552,
        title: '升级箱子',
        visibleOn: { c1: ['found'] },
      }),
      place(primaryButton('OpenBoxBtn', camp, 290, 96), {
        name: 'openBtn',
        x: 660,
        y: 552,
        title: '打开',
        ...onlyWithBox,
        pages: { c1: { top: { x: 495 } } },
      }),
      place(roundButton('BoxInfoBtn', '#4fa3d8', 64, uiIcon('question', 36)), {
        name: 'infoBtn',
        x: 1130,
        y: 60,
      }),
      // The window can't be closed until the box is open.
      place(closeButton('CloseButton'), { name: 'closeBtn', x: 1212, y: 60, ...onlyWithoutBox }),
    ]),
  ],
  transitions: { t0: pulse('box', 1.04, 700) },
});

/**
 * Shared by the headers and the chances, so that both stay aligned.
 */
const COLUMN_WIDTH = 92;
const LINE_HEIGHT = 54;
/**
 * The upper left corner of the first chance. Headers stand above it, and the box pictures to its
 * left.
 */
const [TABLE_X, TABLE_Y] = [150, 172];
/**
 * One row for each level, with background, box and chances in drawing order. The chance with index
 * 3 at level 2 stands at x 150 + 3 * 92 = 426 and y 172 + 2 * 54 = 280. A chance of 0 becomes a
 * faint dash. `RewardGL` must not have more rows than `boxPictures`, since the `!` hides a missing
 * picture from the type check.
 */
const oddsTable = RewardGL.flatMap((line, level): PartSource[] => [
  cover(row(camp), 36, TABLE_Y + level * LINE_HEIGHT, 790, LINE_HEIGHT - 4),
  picture(boxPictures[level]!, {
    anchor: [0, 0],
    x: 52,
    y: TABLE_Y + level * LINE_HEIGHT + 2,
    width: 50,
    height: 44,
  }),
  ...line.map((chance, i) =>
    text(chance ? `${chance}%` : '—', {
      x: TABLE_X + i * COLUMN_WIDTH,
      y: TABLE_Y + level * LINE_HEIGHT,
      width: COLUMN_WIDTH,
      height: LINE_HEIGHT - 6,
      ...darkText(camp, 24),
      alpha: chance ? 1 : 0.35,
    }),
  ),
]);
/**
 * The first six columns belong to qualities, and the seventh to the mecha piece, whose picture the
 * window adds itself. An offset of 24 centres a slot of 44 in a column of 92. The columns in
 * `RewardGL` need this same order.
 */
const qualityHeaders = Object.values(colorsByQuality)
  .slice(0, 6)
  .map((color, i) =>
    cover(
      coloredSlot(color, undefined, camp.roundness),
      TABLE_X + i * COLUMN_WIDTH + 24,
      TABLE_Y - 54,
      44,
      44,
    ),
  );

/** The chances for the contents of each box. */
export const kanTanInfoWnd = component('KanTanInfoWnd', 862, 600, {
  parts: [
    ...windowFrame(camp, { title: '箱子里有什么', x: 0, y: 40, width: 862, height: 560 }),
    ...qualityHeaders,
    picture(itemPictures.piece!, {
      x: TABLE_X + 6 * COLUMN_WIDTH + 20,
      y: TABLE_Y - 58,
      width: 52,
      height: 52,
    }),
    ...oddsTable,
  ],
});

/**
 * The rays, the quality background and the icon share the middle at x 280. The buttons cover 40 to
 * 270 and 290 to 520, which leaves equal margins of 40. The frame has no close button, so those
 * two are the only buttons here.
 */
const [WIDTH, HEIGHT] = [560, 470];

/** Shows the contents of the opened box. */
export const kanTanResult = component('KanTanResult', WIDTH, HEIGHT, {
  controllers: qualityController,
  parts: [
    ...windowFrame(camp, {
      title: '恭喜获得',
      x: 0,
      y: 40,
      width: WIDTH,
      height: HEIGHT - 40,
      hasCloseButton: false,
    }),
    softRays(WIDTH / 2, 200, 330),
    qualityBackground(160, 120, 240, 150),
    picture(null, { name: 'icon', x: 174, y: 132, width: 212, height: 124 }),
    text('', { name: 'name', x: 30, y: 284, width: WIDTH - 60, height: 46, ...darkText(camp, 30) }),
    place(primaryButton('DoubleBoxBtn', camp, 230, 80, uiIcon('video', 42)), {
      name: 'dbBtn',
      x: 290,
      y: 354,
      title: '双倍',
    }),
    place(subtleButton('TakeBoxBtn', camp, 230, 80), { name: 'okBtn', x: 40, y: 354, title: '收下' }),
  ],
});
