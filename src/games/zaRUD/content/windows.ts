/*
 * Describes the game's windows as data: the bag of pets, the opening of eggs, the odds and a few
 * small dialogs. PetItem is the shared cell, used in both lists of the bag, enlarged in PetGotWnd
 * and, through GlItem, in the odds. Controllers choose which parts are visible, so buttons for
 * different states can share one place, and index gives a part's position among the children.
 * Transitions find their targets by part name, so renaming a part means changing its steps too.
 */
import type { Art, ComponentSource } from '#kit';
import {
  artAt,
  button,
  buyButton,
  candyland,
  closeButton,
  component,
  cover,
  dangerButton,
  glow,
  groundShadow,
  hitStar,
  icon,
  inked,
  inMiddle,
  innerPanel,
  line,
  list,
  loadingBar,
  loudButton,
  moved,
  normalButton,
  OUTLINE,
  pauseWindow,
  picture,
  place,
  pointingHand,
  quietButton,
  rays,
  ribbonTitle,
  rimmed,
  scaled,
  sign,
  slot,
  slotFrame,
  slotOf,
  spark,
  spin,
  sway,
  text,
  windowCloser,
  windowGround,
  worths,
} from '#kit';
import { CoinLabel } from './hud.ts';
import { sweets as p } from './palette.ts';
import { nestOf } from './places.ts';

const video = sign('video', 44);

// ---- A pet in a list

const PET = { width: 138, height: 140 } as const;
/**
 * Lines up with QUALITIES shifted by one, because 'none' has no colour: colour 0 belongs to
 * QUALITIES[1], 'green', and colour 4 to QUALITIES[5], 'gold'. Extend both together, since a
 * colour without a partner would end up under the key 'undefined'.
 */
const colors = [worths.green, worths.blue, worths.purple, worths.orange, worths.gold] as const;
const QUALITIES = ['none', 'green', 'blue', 'purple', 'orange', 'gold'] as const;

/**
 * Quality only swaps the background art. 'none' gets no page, so such a cell keeps the plain slot.
 * The locked state adds a lock, a video sign and a caption on top but does not hide the title,
 * which lies in the same strip near y 98, so a locked cell needs an empty title to keep the
 * caption readable.
 */
export const PetItem = button('PetItem', PET.width, PET.height, {
  button: { mode: 'radio' },
  controllers: { Quality: QUALITIES, lock: ['open', 'locked'], button: ['up', 'selected'] },
  parts: [
    cover(slot(p), 0, 0, PET.width, PET.height, {
      index: 0,
      pages: {
        Quality: Object.fromEntries(
          colors.map((color, i) => [QUALITIES[i + 1]!, { art: slotOf(color, undefined, p.round) }]),
        ),
      },
    }),
    picture(null, { name: 'icon', index: 1, x: 26, y: 10, width: 86, height: 86, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 4,
      y: 98,
      width: PET.width - 8,
      height: 34,
      ...rimmed(p.hud, 22),
    }),
    cover(slotFrame(p), 0, 0, PET.width, PET.height, { index: 3, only: { button: ['selected'] } }),
    picture(sign('check', 38, '#3fae5a'), { name: 'tag', index: 4, x: PET.width - 42, y: 4, visible: false }),
    picture(sign('lock', 60, '#a98bb0'), { x: 39, y: 22, only: { lock: ['locked'] } }),
    picture(sign('video', 30), { x: 16, y: 98, only: { lock: ['locked'] } }),
    text('开一格', { x: 46, y: 96, width: 86, height: 34, ...rimmed(p.hud, 22), only: { lock: ['locked'] } }),
  ],
});

/**
 * The extra 40 below the cell hold the rate, which starts at PET.height. The cell is not touchable
 * here, so it only displays a pet.
 */
export const GlItem = component('GlItem', PET.width, PET.height + 40, {
  parts: [
    place(PetItem, { name: 'petItem', index: 0, touchable: false }),
    text('', { name: 'rateTF', index: 1, y: PET.height, width: PET.width, height: 38, ...rimmed(p.hud, 28) }),
  ],
});

// ---- The bag

const BAG = { title: '宠物', x: 0, y: 40, width: 960, height: 630 } as const;
/**
 * Buttons 72 high end at 578 + 72 = 650, which leaves 20 above the window's lower edge at 670.
 */
const act = { y: 578, width: 240 } as const;
/**
 * The c1 controller decides what fills the bottom row: the tip for 'none', one centred button for
 * 'carried', two buttons for 'bag'. In both lists six cells fit side by side, as 6 * 138 + 5 * 10
 * = 878. The upper list scrolls sideways from the seventh on; the lower one wraps, and its second
 * row is cut off at 260 - 150 = 110 of 140, so it scrolls down.
 */
export const PetBagWnd = component('PetBagWnd', BAG.width, BAG.y + BAG.height, {
  controllers: { c1: ['none', 'carried', 'bag'] },
  parts: [
    windowGround('PetBagGround', p, BAG, [
      text('带在身边的宠物都给你加攻击', {
        x: 34,
        y: 92,
        width: 700,
        height: 36,
        ...inked(p, 26),
        align: 'left',
      }),
      cover(innerPanel(p), 26, 286, BAG.width - 52, 280),
    ]),
    text('', {
      name: 'tipTF',
      index: 1,
      x: 30,
      y: act.y + 8,
      width: 900,
      height: 50,
      ...inked(p, 28),
      only: { c1: ['none'] },
    }),
    list(PetItem, {
      name: 'xdList',
      index: 3,
      x: 34,
      y: 132,
      width: BAG.width - 68,
      height: 146,
      layout: 'row',
      gap: 10,
      scroll: 'x',
    }),
    list(PetItem, {
      name: 'bagList',
      index: 4,
      x: 40,
      y: 296,
      width: BAG.width - 80,
      height: 260,
      layout: 'flow',
      gap: 10,
      lineGap: 10,
      scroll: 'y',
    }),
    windowCloser(BAG, { index: 5 }),
    place(normalButton('UnequipButton', p, act.width, 72), {
      name: 'unequipBtn',
      index: 6,
      x: 360,
      y: act.y,
      title: '放回背包',
      only: { c1: ['carried'] },
    }),
    place(dangerButton('SellButton', p, act.width, 72), {
      name: 'csBtn',
      index: 7,
      x: 150,
      y: act.y,
      title: '卖掉',
      only: { c1: ['bag'] },
    }),
    place(loudButton('CarryButton', p, act.width, 72), {
      name: 'carryBtn',
      index: 8,
      x: 570,
      y: act.y,
      title: '带上',
      only: { c1: ['bag'] },
    }),
    place(pointingHand('BagHand'), { name: 'hand', visible: false }),
  ],
});

// ---- Eggs

const wide = candyland(p, 4);
const MIDDLE = { x: 640, y: 400 } as const;
const EGG = 3.4;
/**
 * The nest's layers and the cracks go through this one box and scale, so they fit together when
 * placed at the same point.
 */
const big = (svg: string): Art => scaled(EGG, artAt(-90, -70, 180, 90, svg));
/**
 * The thinner rim makes up for the enlargement: 2 * 3.4 gives 6.8 on the screen.
 */
const nest = nestOf(2);
/**
 * Shared by the four layers of the nest. In KnockEggWnd the nest stands at 340, 190, so this point
 * lands at 640, 520, exactly where the cracks are placed.
 */
const inNest = { x: 300, y: 330 } as const;

/** Rocks gently until it is knocked. */
export const EggInNest = component('EggInNest', 600, 380, {
  hollow: true,
  parts: [
    picture(big(groundShadow(78, 16)), { index: 0, ...inNest }),
    picture(big(nest.behind), { name: 'behind', index: 1, ...inNest }),
    picture(big(moved(0, -6, nest.egg)), { name: 'egg', index: 2, ...inNest }),
    picture(big(nest.before), { name: 'before', index: 3, ...inNest }),
    picture(spark(54), { name: 'gleam', index: 4, x: 360, y: 190 }),
  ],
  transitions: { rock: sway('egg', 3, 700) },
});

const CRACKS = 'M-24 -36 l10 6 8 -10 9 12 10 -9 9 7 M4 -28 l-4 12 8 8 M-14 -30 l-4 10';
const cracks = big(line(CRACKS, OUTLINE, 2));
const priceFace = buyButton('PriceButton', p, 240, 84, icon('noto:coin', 56));
/**
 * Only 'short' has an entry, so with 'enough' the title keeps its usual colour.
 */
const inRed = { c1: { short: { color: '#ffb0b0' } } } as const;
/** Its price is red for who has less. */
export const PriceButton: ComponentSource = {
  ...priceFace,
  controllers: { ...priceFace.controllers, c1: ['enough', 'short'] },
  parts: priceFace.parts.map((part) =>
    part.name === 'title' ? { ...part, pages: { ...part.pages, ...inRed } } : part,
  ),
};

/**
 * Puts the price, video and free buttons on one line; at 84 high they end at 690 of 720.
 */
const below = { y: 606 } as const;
/**
 * The free and the price button share x 380 and c1 shows one of them, while the video button stays
 * in both states. In t0 the hammer strikes at 180 ms, when the cracks appear, swings back until
 * 420 and strikes again at 580, when the star bursts. At 840 the hammer and cracks vanish and the
 * star fades by 940. All three start and end at alpha 0, so the window looks untouched before and
 * after. Moving one step means moving those timed to the same moment.
 */
export const KnockEggWnd = component('KnockEggWnd', 1280, 720, {
  controllers: { c1: ['free', 'paid'] },
  parts: inMiddle([
    place(
      component('KnockEggGround', 1280, 720, {
        hollow: true,
        parts: [
          picture(wide, { x: -160 }),
          picture(glow(190, '#fff6c8'), { ...MIDDLE, scaleX: 4, scaleY: 4 }),
          ...ribbonTitle(p, '敲蛋', { x: 470, y: 24, width: 340 }),
        ],
      }),
      { index: 0 },
    ),
    place(EggInNest, { name: 'nest', index: 1, x: MIDDLE.x - 300, y: MIDDLE.y - 210 }),
    place(closeButton('KnockEggClose'), { name: 'closeBtn', index: 2, x: 1130, y: 60 }),
    place(CoinLabel, { name: 'coin', index: 3, x: 40, y: 30 }),
    place(PriceButton, { name: 'coinBtn', index: 4, x: 380, ...below, only: { c1: ['paid'] } }),
    place(normalButton('VideoEgg', p, 240, 84, video), {
      name: 'videoBtn',
      index: 5,
      x: 660,
      ...below,
      title: '敲一个',
    }),
    place(loudButton('FreeEgg', p, 240, 84), {
      name: 'freeBtn',
      index: 6,
      x: 380,
      ...below,
      title: '免费敲',
      only: { c1: ['free'] },
    }),
    place(quietButton('OddsButton', p, 170, 70), {
      name: 'oddsBtn',
      index: 7,
      x: 1040,
      y: 614,
      title: '概率',
    }),
    picture(cracks, { name: 'cracks', x: MIDDLE.x, y: MIDDLE.y + 120, alpha: 0 }),
    picture(icon('noto:hammer', 220), { name: 'hammer', x: 900, y: 400, anchor: [0.85, 0.85], alpha: 0 }),
    picture(hitStar(300, '#fff0a0'), { name: 'star', x: MIDDLE.x, y: MIDDLE.y - 50, alpha: 0 }),
    place(pointingHand('EggHand'), { name: 'hand', visible: false }),
  ]),
  transitions: {
    t0: {
      steps: [
        { part: 'hammer', from: { alpha: 1, angle: 40 }, to: { angle: -30 }, ms: 180, ease: 'quadIn' },
        { part: 'cracks', at: 180, to: { alpha: 1 } },
        { part: 'hammer', at: 180, to: { angle: 40 }, ms: 240, ease: 'quadOut' },
        { part: 'hammer', at: 420, to: { angle: -30 }, ms: 160, ease: 'quadIn' },
        {
          part: 'star',
          at: 580,
          from: { alpha: 1, scaleX: 0.3, scaleY: 0.3 },
          to: { scaleX: 2.4, scaleY: 2.4 },
          ms: 260,
        },
        { part: 'star', at: 840, to: { alpha: 0 }, ms: 100 },
        { part: 'hammer', at: 840, to: { alpha: 0 } },
        { part: 'cracks', at: 840, to: { alpha: 0 } },
      ],
    },
  },
});

/** Says what has come. */
export const ResultRibbon = component('ResultRibbon', 420, 90, {
  hollow: true,
  controllers: { result: ['pet'] },
  parts: [
    place(
      component('ResultRibbonFace', 420, 90, {
        hollow: true,
        parts: ribbonTitle(p, '孵出来了！', { x: 0, y: 0, width: 420 }),
      }),
      { name: 'tag', index: 0 },
    ),
  ],
});

/**
 * The cell is anchored in its middle, so it grows outwards from 640, 350 instead of from a corner.
 * t0 starts by itself, sets the scale to 0 and lets it spring to 2, slightly overshooting because
 * of backOut. Its final scale has to equal the one given to the part, or the pet would rest at
 * another size than the layout plans: 276 by 280, ending at y 490 above the button at 580.
 */
export const PetGotWnd = component('PetGotWnd', 1280, 720, {
  parts: inMiddle([
    picture(wide, { index: 0, x: -160 }),
    picture(rays(300, '#fff1a8'), { name: 'rays', index: 1, x: 640, y: 340, scaleX: 3, scaleY: 3 }),
    place(ResultRibbon, { index: 2, x: 430, y: 50 }),
    place(PetItem, {
      name: 'petItem',
      index: 3,
      x: 640,
      y: 350,
      anchor: [0.5, 0.5],
      scaleX: 2,
      scaleY: 2,
      touchable: false,
    }),
    place(loudButton('PetGotOk', p, 260, 86), { name: 'okBtn', index: 4, x: 510, y: 580, title: '太好了' }),
  ]),
  transitions: {
    t0: {
      auto: 1,
      steps: [
        { part: 'petItem', to: { scaleX: 0, scaleY: 0 } },
        { part: 'petItem', to: { scaleX: 2, scaleY: 2 }, ms: 420, ease: 'backOut' },
      ],
    },
    turn: spin('rays'),
  },
});

/**
 * The list inside is 920 wide and takes six cells per row, as 6 * 138 + 5 * 16 = 908. Two rows
 * need 2 * 180 + 14 = 374 of its 400, so twelve pets fit, and the list sets no scrolling.
 */
const ODDS = { width: 960, height: 660 } as const;
/** Cards over the game: what they lie on is the window's dark ground. */
export const OddsWnd = component('OddsWnd', ODDS.width, ODDS.height, {
  parts: [
    list(GlItem, {
      name: 'list',
      index: 0,
      x: 20,
      y: 150,
      width: ODDS.width - 40,
      height: 400,
      layout: 'flow',
      gap: 16,
      lineGap: 14,
      select: 'none',
    }),
    place(closeButton('OddsClose'), { name: 'closeBtn', index: 1, x: ODDS.width - 60, y: 46 }),
    ...ribbonTitle(p, '孵化概率', { x: (ODDS.width - 400) / 2, y: 0, width: 400 }),
  ],
});

// ---- Small ones

const ASK = { x: 0, y: 40, width: 560, height: 320 } as const;
const line1 = { x: 30, y: 206, width: ASK.width - 60, height: 44 } as const;
/**
 * Centres a picture 96 wide: (560 - 96) / 2 = 232. A different icon size needs a change here as
 * well.
 */
const big1 = { x: (ASK.width - 96) / 2, y: 100 } as const;

/**
 * The 500 coins are only part of the text; nothing here grants them, so the text has to follow the
 * amount that is really paid out.
 */
export const CoinWnd = component('CoinWnd', ASK.width, ASK.y + ASK.height, {
  parts: [
    windowGround('CoinGround', p, { ...ASK, title: '领金币' }, [picture(icon('noto:money-bag', 96), big1)]),
    text('看完视频，金币+500', { index: 1, ...line1, ...inked(p, 30) }),
    windowCloser(ASK, { index: 2 }),
    place(buyButton('CoinVideo', p, 260, 80, video), {
      name: 'videoBtn',
      index: 3,
      x: 150,
      y: 262,
      title: '领取',
    }),
  ],
});

/**
 * Unlike CoinWnd it has no closer, so okBtn is the one control it offers. The promise about
 * health, level and pets is text only and has to match what the game does.
 */
export const DeathWnd = component('DeathWnd', ASK.width, ASK.y + ASK.height, {
  parts: [
    windowGround('DeathGround', p, { ...ASK, title: '倒下了' }, [
      picture(icon('noto:dizzy', 96), big1),
      text('血已经回满，等级和宠物都还在', { ...line1, ...inked(p, 28) }),
    ]),
    place(loudButton('DeathOk', p, 260, 80), { name: 'okBtn', index: 1, x: 150, y: 262, title: '再来' }),
  ],
});

/**
 * The layout comes from pauseWindow. Only the names of the two buttons and their positions among
 * the children are set here.
 */
export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  goOn: 'goOnBtn',
  homeIndex: 2,
  goOnIndex: 3,
});

/** In the package under its name, on no screen. */
export const GameLoadingWnd = component('GameLoadingWnd', 400, 100, {
  parts: [
    text('加载中', { name: 'tf', index: 1, width: 400, height: 44, ...rimmed(p.hud, 30) }),
    place(loadingBar('GameLoadingBar', p, 400), { name: 'bar', index: 2, y: 60 }),
  ],
});
