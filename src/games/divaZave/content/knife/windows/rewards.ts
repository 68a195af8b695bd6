/*
 * Builds three reward windows: the result of the work on the board, the offer of a better knife
 * and the content of a collection box. Each puts a picture on blurred rays and offers a video
 * button beside another way out. The result window covers several outcomes with three independent
 * controllers: `c1` selects the kind of reward and the buttons, `c2` shows the "×2", and `perfect`
 * shows the praise above the frame. Texts and pictures without content are filled from outside
 * through their part names.
 */
import type { ComponentSource } from '#kit';
import {
  buyButton,
  closeButton,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  normalButton,
  picture,
  pinToCenter,
  place,
  popIn,
  primaryButton,
  rays,
  spin,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { openSea as p } from '../../palette.ts';

/**
 * Shared by the video buttons of all three windows, so that they look alike.
 */
const videoIcon = uiIcon('video', 44);
/** The rays are blurred, so a small picture is enough. */
const raysArt = rays(130, '#fff0b4');
/**
 * Width and height are equal, so the rays are enlarged without distortion. Each window adds only
 * its own position.
 */
const RAYS_SIZE = { width: 310, height: 310 } as const;

/**
 * Centred on the screen, with 250 px on both sides. The inner panel ends at y = 450, which leaves
 * 30 px above the buttons.
 */
const resultFrame = { title: '收获', x: 250, y: 150, width: 780, height: 440 };
/**
 * Only y is shared, because x depends on how many buttons are visible. On the page `next` there
 * are three, from x = 283 to 997, with gaps of 22 px and 33 px to the frame on both sides. On the
 * other pages `nextBtn` is hidden, and the remaining two use their default x of 390 and 690, which
 * leaves 140 px on both sides. A change to a button's width has to keep both layouts balanced.
 */
const buttonRow = { y: 480 } as const;
/** Pages for the meat from a fish. On the third page, "clean", a monster pays coins. */
const CUTTING_RESULT_PAGES = ['next', 'last'];

/** The result of cutting a fish or cleaning a monster. */
const resultWnd = component('ResultWnd', 1280, 720, {
  controllers: { c1: ['next', 'last', 'clean'], c2: ['single', 'double'], perfect: ['no', 'yes'] },
  parts: pinToCenter([
    windowBackground('ResultGround', p, resultFrame, [
      cover(innerPanel(p), 290, 214, 700, 236),
      picture(raysArt, { ...RAYS_SIZE, x: 640, y: 310 }),
    ]),
    place(buyButton('ResultVideo', p, 240, 74, videoIcon), {
      name: 'videoBtn',
      index: 3,
      x: 390,
      ...buttonRow,
      title: '获取双份',
      pages: { c1: { next: { x: 283 }, clean: { text: '五倍金币' } } },
    }),
    picture(icon('noto:cut-of-meat', 132), {
      name: 'meat',
      x: 574,
      y: 226,
      visibleOn: { c1: CUTTING_RESULT_PAGES },
    }),
    picture(icon('noto:coin', 120), { x: 580, y: 232, visibleOn: { c1: ['clean'] } }),
    text('×2', {
      x: 700,
      y: 240,
      width: 110,
      height: 70,
      ...whiteTextOn('#ff6a3c', 54),
      visibleOn: { c2: ['double'] },
    }),
    place(subtleButton('ResultExit', p, 200, 74), {
      name: 'exitBtn',
      index: 7,
      x: 690,
      ...buttonRow,
      title: '回甲板',
      pages: { c1: { next: { x: 797 }, clean: { text: '收下' } } },
    }),
    place(primaryButton('ResultNext', p, 230, 74), {
      name: 'nextBtn',
      index: 8,
      x: 545,
      ...buttonRow,
      title: '切下一条',
      visibleOn: { c1: ['next'] },
    }),
    text('', { name: 'info', index: 10, x: 380, y: 372, width: 520, height: 64, ...darkText(p, 34) }),
    text('完美切割！', {
      x: 340,
      y: 26,
      width: 600,
      height: 80,
      ...whiteTextOn('#ff8a1c', 64),
      visibleOn: { perfect: ['yes'] },
    }),
  ]),
});

/** Offers a better knife, which the player can use until the board closes. */
const trialWnd = component('VideoKnifeWnd', 1280, 720, {
  id: '85r0yb',
  parts: pinToCenter([
    windowBackground('TrialGround', p, { title: '试用好刀', x: 340, y: 130, width: 600, height: 490 }),
    place(closeButton('TrialClose'), { name: 'btnClose', index: 1, x: 922, y: 148 }),
    text('这把刀不够快：好刀一划就掉', {
      index: 2,
      x: 360,
      y: 198,
      width: 560,
      height: 50,
      ...darkText(p, 30),
    }),
    picture(raysArt, { ...RAYS_SIZE, x: 640, y: 356 }),
    place(primaryButton('TrialVideo', p, 300, 84, videoIcon), {
      name: 'videoBtn',
      index: 4,
      x: 490,
      y: 480,
      title: '借把好刀',
    }),
    cover(colorPanel('#8cc8ff', p.roundness), 540, 256, 200, 220, { index: 5 }),
    picture(null, {
      name: 'icon',
      index: 7,
      x: 640,
      y: 366,
      width: 170,
      height: 200,
      fit: 'contain',
      anchor: [0.5, 0.5],
      angle: 38,
    }),
    text('不借也行：旧刀慢慢划，多划几下', { x: 360, y: 562, width: 560, height: 40, ...darkText(p, 24) }),
  ]),
});

/**
 * Unlike the other two, this window is only as large as its content. The first 40 px of the height
 * are above the background. The buttons span x = 48 to 248 and 272 to 512, so the margins are 48
 * px on both sides. The rays and the chest are centred at x = 280, and the transitions find them
 * by the names 'rays' and 'chest'.
 */
const [BOX_WINDOW_WIDTH, BOX_WINDOW_HEIGHT] = [560, 440];

/** The reward from a box of the collection. */
const boxRewardWnd = component('RewardWnd', BOX_WINDOW_WIDTH, BOX_WINDOW_HEIGHT, {
  parts: [
    windowBackground('RewardGround', p, {
      title: '收集奖励',
      x: 0,
      y: 40,
      width: BOX_WINDOW_WIDTH,
      height: BOX_WINDOW_HEIGHT - 40,
    }),
    picture(raysArt, { ...RAYS_SIZE, name: 'rays', x: BOX_WINDOW_WIDTH / 2, y: 204 }),
    place(normalButton('RewardOk', p, 200, 76), { name: 'okBtn', index: 2, x: 48, y: 334, title: '收下' }),
    place(primaryButton('RewardVideo', p, 240, 76, videoIcon), {
      name: 'videoBtn',
      index: 3,
      x: 272,
      y: 334,
      title: '十倍领取',
    }),
    picture(icon('noto:treasure-chest', 150), {
      x: BOX_WINDOW_WIDTH / 2,
      y: 190,
      anchor: [0.5, 0.5],
      name: 'chest',
    }),
    picture(icon('noto:coin', 52), { x: 186, y: 272 }),
    text('', {
      name: 'coinTF',
      index: 7,
      x: 244,
      y: 270,
      width: 150,
      height: 56,
      ...whiteTextOn('#e88a1c', 44),
      align: 'left',
    }),
  ],
  transitions: { turns: spin('rays'), pops: popIn('chest') },
});

/**
 * The order here has no influence on which window opens; it is only the order in the component
 * list.
 */
export const rewardWnds: readonly ComponentSource[] = [resultWnd, trialWnd, boxRewardWnd];
