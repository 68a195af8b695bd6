/*
 * Lays out the windows around the fight: shop, bag, item details, level choice, pause, revival,
 * rewards and free coins. Each is a component whose parts carry the names and indexes by which
 * they can be found, while many texts and pictures start empty and are filled later. A constant
 * with the frame of a window usually goes to both its ground and its close button, so the two move
 * together. Controllers switch whole states, and parts with `only` appear just on the pages listed
 * there.
 */
import type { Art, PartSource } from '#kit';
import {
  art,
  at,
  box,
  button,
  buyButton,
  card,
  clipped,
  closeButton,
  field as colored,
  component,
  compose,
  cover,
  dangerButton,
  forest,
  icon,
  inked,
  inkMountains,
  inMiddle,
  innerPanel,
  label,
  list,
  loudButton,
  meadow,
  moved,
  outlined,
  panel,
  pauseWindow,
  picture,
  place,
  pointingHand,
  quietButton,
  ribbonTitle,
  rimmed,
  scaled,
  sign,
  slot,
  snowfield,
  still,
  tab,
  text,
  toRight,
  windowCloser,
  windowGround,
} from '#kit';
import { dragonLook, foes, lizard, walker } from './figures.ts';
import { BagSlot, goodsPictures } from './goods.ts';
import { CoinLabel } from './hud.ts';
import { abyss, embers, frost, night, dusk as p } from './palette.ts';

/**
 * Written after the inked style in the coin window, so that it wins over a color from that style.
 */
const GOLD = '#b0691a';
/**
 * Both buttons that offer a video, for revival and for coins, share this icon.
 */
const video = sign('video', 44);
/**
 * The shop, the bag and the level window put this last among their parts, so the hand lies over
 * the rest. It starts hidden.
 */
const hand = place(pointingHand('Hand'), { name: 'hand', visible: false, hold: ['start', 'start'] });

/** A thing and how many of it: beside a price, among rewards. */
const amount = (name: string, width = 96, size = 40) =>
  label(name, width, size, {
    parts: [
      picture(goodsPictures.coin!, { name: 'icon', width: size, height: size, fit: 'contain' }),
      text('', {
        name: 'title',
        x: size + 2,
        width: width - size - 2,
        height: size,
        ...inked(p, 26),
        align: 'left',
      }),
    ],
  });

// ---- Shop

const GOODS = { width: 216, height: 330 } as const;
/** The ground of a row is its name: that is the first of its children. */
const goodsName = label('GoodsName', GOODS.width, GOODS.height, {
  parts: [
    cover(card(p), 0, 0, GOODS.width, GOODS.height),
    cover(colored('#e3c6e0', p.round), 12, 12, GOODS.width - 24, 118),
    text('', { name: 'title', x: 8, y: 132, width: GOODS.width - 16, height: 40, ...inked(p, 28) }),
  ],
});
/**
 * The pages of purse fade the button for goods that are too expensive or already owned, and the
 * label over the picture shows only for owned ones. The coin price spans x 50 to 180, in the same
 * row as dh0 (12 to 108) and dh1 (112 to 208). It would overlap them, so show either the coin
 * price or those two.
 */
export const ShopItem = component('ShopItem', GOODS.width, GOODS.height, {
  controllers: { purse: ['enough', 'short', 'owned'] },
  parts: [
    place(goodsName, { name: 'nameTF', index: 0 }),
    picture(null, { name: 'pic', index: 1, x: 58, y: 20, width: 100, height: 100, fit: 'contain' }),
    place(amount('PriceLabel', 130), { name: 'coin', index: 2, x: 50, y: 208 }),
    place(amount('NeedLabel'), { name: 'dh1', index: 3, x: 112, y: 208 }),
    place(amount('NeedLabel'), { name: 'dh0', index: 4, x: 12, y: 208 }),
    place(buyButton('ExchangeButton', p, GOODS.width - 36, 60), {
      name: 'dhBtn',
      index: 5,
      x: 18,
      y: 254,
      title: '购买',
      pages: { purse: { short: { alpha: 0.5 }, owned: { alpha: 0.5 } } },
    }),
    text('已拥有', {
      x: 12,
      y: 98,
      width: GOODS.width - 24,
      height: 32,
      ...rimmed('#2f7a45', 24),
      only: { purse: ['owned'] },
    }),
    text('', {
      name: 'about',
      x: 8,
      y: 170,
      width: GOODS.width - 16,
      height: 34,
      ...inked(p, 24),
      alpha: 0.8,
    }),
  ],
});

/**
 * The inner panel, tabs and list of the shop have their own screen coordinates. After a change of
 * this frame they must be moved by hand.
 */
const SHOP = { title: '城墙商店', x: 110, y: 84, width: 1060, height: 580, behind: meadow(p, 1) } as const;
/**
 * A key serves as the page name in shopType and as the start of the button name, so jz gives
 * jzBtn. A new key adds a page by itself, but its tab needs its own kindTab call.
 */
const kinds = { jz: '近战', yc: '远程', cd: '护甲' } as const;
/**
 * Tabs are 170 wide and stand 182 apart, which leaves gaps of 12.
 */
const kindTab = (kind: keyof typeof kinds, index: number, x: number): PartSource =>
  place(tab('KindTab', p, 170), {
    name: `${kind}Btn`,
    index,
    x,
    y: 160,
    title: kinds[kind],
    turns: ['shopType', kind],
  });

/**
 * Two controllers work side by side. A tab turns only shopType, while type decides whether the
 * greeting or the list is visible. Four goods fit without scrolling, since 4 × 216 + 3 × 18 = 918
 * of the 956 available, and a fifth makes the row scroll.
 */
export const ShopWnd = component('ShopWnd', 1280, 720, {
  id: 'jrgzmu',
  controllers: { type: ['greeting', 'goods'], shopType: ['none', ...Object.keys(kinds)] },
  parts: inMiddle([
    windowGround('ShopGround', p, SHOP, [cover(innerPanel(p), 142, 220, 996, 412)]),
    windowCloser(SHOP, { index: 1 }),
    kindTab('jz', 3, 160),
    kindTab('yc', 4, 342),
    kindTab('cd', 5, 524),
    list(ShopItem, {
      name: 'list',
      index: 7,
      x: 162,
      y: 262,
      width: 956,
      height: 336,
      layout: 'row',
      gap: 18,
      scroll: 'x',
      select: 'none',
      only: { type: ['goods'] },
    }),
    text('想看看什么？点上面选一种', {
      x: 240,
      y: 390,
      width: 800,
      height: 60,
      ...inked(p, 36),
      only: { type: ['greeting'] },
    }),
    place(CoinLabel, { x: 920, y: 156 }),
    hand,
  ]),
});

// ---- Bag

const BAG = { width: 520, y: 60, height: 620 } as const;
/**
 * The panel is drawn 40 wider than its component. Placed at x 760 it reaches 1320, so its right
 * edge lies beyond the 1280 of the window.
 */
const bagPanel = component('BagPanel', BAG.width, 720, {
  parts: [
    cover(panel(p), 0, BAG.y, BAG.width + 40, BAG.height),
    cover(innerPanel(p), 24, BAG.y + 66, BAG.width - 48, BAG.height - 140),
    ...ribbonTitle(p, '背包', { x: 90, y: BAG.y - 36, width: 340 }),
    text('点一下，看看能不能换上', {
      x: 24,
      y: BAG.y + BAG.height - 68,
      width: BAG.width - 48,
      height: 44,
      ...inked(p, 26),
    }),
  ],
});
/**
 * Positions count from the right: the panel starts at 1280 - 520 = 760 and the list at 802. The
 * button, panel and list all need toRight, or one of them would come apart from the others when
 * the window is aligned.
 */
export const BagWnd = component('BagWnd', 1280, 720, {
  hollow: true,
  parts: [
    place(closeButton('BagClose'), {
      name: 'closeBtn',
      index: 0,
      x: 1280 - BAG.width - 40,
      y: 110,
      ...toRight,
    }),
    place(bagPanel, { name: 'bg', index: 1, x: 1280 - BAG.width, ...toRight }),
    list(BagSlot, {
      name: 'bagList',
      index: 2,
      x: 1280 - BAG.width + 42,
      y: BAG.y + 84,
      width: BAG.width - 84,
      height: BAG.height - 176,
      layout: 'flow',
      gap: 10,
      scroll: 'y',
      select: 'none',
      ...toRight,
    }),
    hand,
  ],
});

/**
 * The frame starts at y 40, and the component adds this to its height: 40 + 400 = 440. Without the
 * addition the bottom of the frame would stick out.
 */
const ITEM = { title: '物品', x: 0, y: 40, width: 620, height: 400 } as const;
/**
 * The picture is centered in its slot: (190 - 146) / 2 = 22, which gives x 62 and y 126. A change
 * of one size needs new coordinates for the other.
 */
export const ItemInfoWnd = component('ItemInfoWnd', ITEM.width, ITEM.y + ITEM.height, {
  parts: [
    windowGround('ItemGround', p, ITEM, [cover(slot(p), 40, 104, 190, 190)]),
    windowCloser(ITEM, { index: 1 }),
    picture(null, { name: 'icon', index: 2, x: 62, y: 126, width: 146, height: 146, fit: 'contain' }),
    place(loudButton('WearButton', p, 220, 80), { name: 'eqBtn', index: 3, x: 360, y: 332, title: '换上' }),
    // Far from the other one: it throws away all of them.
    place(dangerButton('DropButton', p, 150, 64), { name: 'dqBtn', index: 4, x: 40, y: 340, title: '丢掉' }),
    text('', {
      name: 'name',
      index: 5,
      x: 256,
      y: 104,
      width: 330,
      height: 54,
      ...inked(p, 38),
      align: 'left',
    }),
    text('', {
      name: 'info',
      index: 6,
      x: 256,
      y: 166,
      width: 330,
      height: 130,
      ...inked(p, 28),
      align: 'left',
      valign: 'top',
    }),
  ],
});

// ---- The gate

const VIEW = { width: 320, height: 400, art: 240 } as const;
/**
 * Draws the card of a level: a framed sheet with a clipped view at the top. Each call passes its
 * own name for the clip, so that the views don't share one.
 */
const levelView = (name: string, far: Art, boss: Art, foe: Art): Art => {
  // Later layers cover earlier ones, so the order is landscape, boss, small enemy. Both figures
  // stand at y 232, 8 above the lower edge of the view.
  const { svg } = compose(at(-190, -78, scaled(0.5, far)), at(206, 232, boss), at(76, 232, foe));
  // The view takes y 14 to 254. The rest of the 400 stays free for the title and the rewards of
  // LevelItem.
  return art(
    VIEW.width,
    VIEW.height,
    box(3, 3, VIEW.width - 6, VIEW.height - 6, 16, p.card, outlined) +
      moved(14, 14, clipped(name, box(0, 0, VIEW.width - 28, VIEW.art, 10, '#000000'), svg)),
  );
};
/**
 * One key selects both the body and its look, so they can't be mixed up. The dragon has a lizard
 * body and is therefore drawn without this helper.
 */
const enemy = (look: keyof typeof foes, scale: number) =>
  scaled(scale, still(walker(look), foes[look], { move: 'walk', moment: 0.2 }));

/** "guanqia" and the number of the level. */
export const levelPictures = {
  guanqia1: levelView('view1', meadow(p, 1), enemy('giant', 1.15), enemy('zombie', 0.8)),
  guanqia2: levelView('view2', forest(night, 2), enemy('king', 1.1), enemy('bones', 0.8)),
  guanqia3: levelView(
    'view3',
    inkMountains(embers, 1),
    scaled(1.05, still(lizard, dragonLook)),
    enemy('goblin', 0.8),
  ),
  guanqia4: levelView('view4', snowfield(frost, 3), enemy('bull', 1.1), enemy('yeti', 0.8)),
  guanqia5: levelView('view5', inkMountains(abyss, 4), enemy('lord', 1.05), enemy('shade', 0.8)),
} as const;

/**
 * Index 0 belongs to the picture, so reward r0 has index 1, r1 has 2 and so on.
 */
const rewardAt = (name: string, index: number, x: number): PartSource =>
  place(amount('LevelReward', 76, 38), { name, index, x, y: 326 });
/**
 * The picture of the first level is only the initial one. The title starts at y 262, just below
 * the view, and the rewards follow at 326.
 */
export const LevelItem = button('LevelItem', VIEW.width, VIEW.height, {
  parts: [
    picture(levelPictures.guanqia1, { name: 'icon', index: 0 }),
    rewardAt('r0', 1, 18),
    rewardAt('r1', 2, 116),
    rewardAt('r2', 3, 194),
    rewardAt('r3', 4, 254),
    text('', { name: 'title', index: 5, x: 14, y: 262, width: VIEW.width - 28, height: 50, ...inked(p, 32) }),
  ],
});

const LEVELS = { title: '打开城门', x: 40, y: 100, width: 1200, height: 540, behind: meadow(p, 1) } as const;
/**
 * Three cards and their gaps take 3 × 320 + 2 × 24 = 1008. After one more gap, 80 of the 1112
 * remain for the edge of the fourth card.
 */
export const LevelWnd = component('LevelWnd', 1280, 720, {
  parts: inMiddle([
    windowGround('LevelGround', p, LEVELS, [cover(innerPanel(p), 66, 166, 1148, 446)]),
    windowCloser(LEVELS, { index: 2 }),
    list(LevelItem, {
      name: 'list',
      index: 3,
      x: 84,
      y: 188,
      // The next one looks in: there are more than three.
      width: 1112,
      height: 404,
      layout: 'row',
      gap: 24,
      scroll: 'x',
      select: 'none',
    }),
    hand,
  ]),
});

// ---- How a fight stops

const pause = pauseWindow('PauseWnd', p, { home: 'outBtn', goOn: 'goOnBtn', homeIndex: 4, goOnIndex: 3 });
/**
 * Names the first part `bg`, so the background must stay first in what pauseWindow returns. The
 * map builds new objects and leaves the original parts alone.
 */
export const PauseWnd = {
  ...pause,
  parts: pause.parts.map((part, i) => (i === 0 ? { ...part, name: 'bg' } : part)),
};

const REVIVE = { title: '城墙告急！', x: 0, y: 40, width: 620, height: 390 } as const;
/**
 * The name is set after the spread, so that it replaces a name from windowGround. The shield is
 * centered: (620 - 130) / 2 = 245.
 */
export const ReviveWnd = component('ReviveWnd', REVIVE.width, REVIVE.y + REVIVE.height, {
  id: 'jrgzqi',
  parts: [
    {
      ...windowGround('ReviveGround', p, REVIVE, [
        picture(icon('noto:shield', 130), { x: 245, y: 108 }),
        text('站起来，满血接着守！', { x: 30, y: 250, width: 560, height: 50, ...inked(p, 30) }),
      ]),
      name: 'bg',
    },
    place(buyButton('ReviveVideo', p, 250, 80, video), {
      name: 'videoBtn',
      index: 3,
      x: 310,
      y: 322,
      title: '满血复活',
    }),
    place(quietButton('ReviveOut', p, 210, 80, sign('home', 40)), {
      name: 'outBtn',
      index: 4,
      x: 60,
      y: 322,
      title: '回家',
    }),
  ],
});

/**
 * The number starts at y 90 and the slot ends at 110, so the text crosses the edge of the slot.
 * Its rim keeps it readable there.
 */
const reward = label('RewardSlot', 120, 130, {
  parts: [
    cover(slot(p), 5, 0, 110, 110),
    picture(null, { name: 'icon', x: 20, y: 14, width: 80, height: 80, fit: 'contain' }),
    text('', { name: 'title', y: 90, width: 120, height: 40, ...rimmed('#7a4a2c', 30) }),
  ],
});
const REWARD = { title: '守住了！', x: 0, y: 40, width: 640, height: 370 } as const;
/**
 * The list is exactly three rewards wide: 3 × 120 + 2 × 30 = 420. With more of them the row
 * scrolls.
 */
export const LevelRewardWnd = component('LevelRewardWnd', REWARD.width, REWARD.y + REWARD.height, {
  id: 'n2cddh',
  controllers: { result: ['won', 'lost'] },
  parts: [
    windowGround('RewardGround', p, REWARD, [
      text('首领留下了这些', { x: 30, y: 104, width: 580, height: 44, ...inked(p, 28) }),
    ]),
    place(loudButton('RewardTake', p, 240, 80), {
      name: 'closeBtn',
      index: 3,
      x: 200,
      y: 308,
      title: '收下回家',
    }),
    list(reward, {
      name: 'list',
      index: 4,
      x: 110,
      y: 158,
      width: 420,
      height: 136,
      layout: 'row',
      gap: 30,
      scroll: 'x',
      select: 'none',
    }),
  ],
});

const COINS = { title: '领金锭', x: 0, y: 40, width: 560, height: 340 } as const;
/**
 * Keep {coin} in the text when editing it, since it marks the place of the amount. The button and
 * the icon are centered in the width of 560, at 160 and 228.
 */
export const AddCoinWnd = component('AddCoinWnd', COINS.width, COINS.y + COINS.height, {
  id: 'jrgzpt',
  parts: [
    {
      ...windowGround('CoinGround', p, COINS, [picture(icon('noto:money-bag', 104), { x: 228, y: 104 })]),
      name: 'bg',
    },
    place(buyButton('CoinVideo', p, 240, 80, video), {
      name: 'videoBtn',
      index: 2,
      x: 160,
      y: 272,
      title: '免费领',
    }),
    windowCloser(COINS, { index: 3 }),
    text('看完视频，得{coin}金锭', {
      name: 'info',
      index: 5,
      x: 30,
      y: 214,
      width: 500,
      height: 48,
      ...inked(p, 30),
      color: GOLD,
    }),
  ],
});
