/*
 * Lays out the mecha workshop and the small window for missing pieces. In the workshop `c1` has
 * the pages `pieces`, `owned` and `worn`, and each shows its own hint and its own button, while
 * the mecha, its name and its advantages stay visible. The build button has no title here, unlike
 * the other two. The panel and the rays are passed to `screenFrame` as extra parts of the
 * background, and the mecha is drawn after them.
 */
import {
  colorPanel,
  component,
  cover,
  darkText,
  figureArt,
  icon,
  picture,
  pinToCenter,
  place,
  primaryButton,
  scaled,
  subtleButton,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { mechaBody, mechaLook } from '../../mechaLook.ts';
import { camp } from '../../palette.ts';
import { itemPictures } from '../itemPictures.ts';
import { screenFrame } from './frame.ts';

/**
 * `held` stands after the spread, so the minigun replaces whatever `mechaLook` may hold.
 */
const mechaArt = scaled(1.4, figureArt(mechaBody, { ...mechaLook, held: 'minigun' }));
/**
 * Each line takes 54, so the texts start at y 254, 308 and 362, and the last ends at 404. A fourth
 * would reach from 416 to 458 and run into the hints, which start at 440.
 */
const advantages = ['血更厚', '自带无限火力', '可以喷射冲刺'];
/**
 * One place for three buttons, of which each page of `c1` shows one. With their width of 300 the
 * middle is at 930, the same as that of the name above.
 */
const buttonPosition = { x: 780, y: 556 } as const;

/** The window in which the player builds the mecha and puts it on. */
export const jiJiaWnd = component('JiJiaWnd', 1280, 720, {
  controllers: { c1: ['pieces', 'owned', 'worn'] },
  parts: pinToCenter([
    ...screenFrame('JiJia', '机甲工坊', [
      cover(colorPanel('#bcd3e6', camp.roundness), 90, 170, 560, 496),
      softRays(370, 420, 540),
    ]),
    picture(mechaArt, { x: 360, y: 636, scaleX: 1.8, scaleY: 1.8 }),
    text('喵式一号机甲', { x: 690, y: 176, width: 480, height: 60, ...darkText(camp, 42) }),
    ...advantages.flatMap((fact, i) => [
      picture(uiIcon('star', 36, '#ffb02e'), { x: 760, y: 256 + i * 54 }),
      text(fact, { x: 812, y: 254 + i * 54, width: 340, height: 42, ...darkText(camp, 30), align: 'left' }),
    ]),
    picture(itemPictures.piece!, { x: 744, y: 440, visibleOn: { c1: ['pieces'] } }),
    text('集齐100个零件就能组装', {
      x: 836,
      y: 460,
      width: 330,
      height: 44,
      ...darkText(camp, 26),
      align: 'left',
      visibleOn: { c1: ['pieces'] },
    }),
    text('出战时会自动穿上机甲', {
      x: 690,
      y: 450,
      width: 480,
      height: 50,
      ...darkText(camp, 28),
      visibleOn: { c1: ['worn'] },
    }),
    text('穿上它，下一场就开机甲上阵', {
      x: 690,
      y: 450,
      width: 480,
      height: 50,
      ...darkText(camp, 28),
      visibleOn: { c1: ['owned'] },
    }),
    place(primaryButton('BuildMechaBtn', camp, 300, 90, icon('noto:wrench', 46)), {
      name: 'zzBtn',
      ...buttonPosition,
      visibleOn: { c1: ['pieces'] },
    }),
    place(primaryButton('WearMechaBtn', camp, 300, 90), {
      name: 'wearBtn',
      ...buttonPosition,
      title: '穿上',
      visibleOn: { c1: ['owned'] },
    }),
    place(subtleButton('LeaveMechaBtn', camp, 300, 90), {
      name: 'tdBtn',
      ...buttonPosition,
      title: '脱下',
      visibleOn: { c1: ['worn'] },
    }),
  ]),
});

/**
 * The picture and the button are centred from the width: (580 - 110) / 2 = 235 and (580 - 260) / 2
 * = 160.
 */
const [WIDTH, HEIGHT] = [580, 430];

/** Says that the player needs more pieces, and leads to the exploration. */
export const pieceTipWnd = component('PieceTipWnd', WIDTH, HEIGHT, {
  parts: [
    ...windowFrame(camp, { title: '零件不够', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 }),
    picture(itemPictures.piece!, { name: 'icon', x: (WIDTH - 110) / 2, y: 116, width: 110, height: 110 }),
    text('去野外勘探，箱子里常有机甲零件', {
      name: 'name',
      x: 30,
      y: 236,
      width: WIDTH - 60,
      height: 50,
      ...darkText(camp, 28),
    }),
    place(primaryButton('GoExploreBtn', camp, 260, 80), {
      name: 'okBtn',
      x: (WIDTH - 260) / 2,
      y: 312,
      title: '去勘探',
    }),
  ],
});
