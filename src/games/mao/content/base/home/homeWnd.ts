import type { Art, PartSource, PlaceSource } from '#kit';
import {
  component,
  cover,
  heldPicture,
  hop,
  hudButton,
  hudPanel,
  icon,
  loudButton,
  picture,
  place,
  pointingHand,
  pulse,
  quietButton,
  rimmed,
  shape,
  sway,
  text,
  toMiddle,
  toRight,
} from '#kit';
import { coinLabel } from '../../goods/coin.ts';
import { camp } from '../../palette.ts';
import { mapNames } from '../start/mapNames.ts';
import { giftButton, levelButton, placeButton, posterButton, raidButton, sideButton } from './homeButtons.ts';

/** The windows of the base, side by side below. */
const dock = (i: number, name: string, index: number, title: string, what: Art) =>
  place(placeButton, { name, index, x: 16 + i * 126, y: 588, title, icon: what });

/** Gifts and other games, one below the other on the left. */
const side = (i: number, name: string, index: number, title: string, what: Art, color: `#${string}`) =>
  place(sideButton(`${name}Face`, color, what), { name, index, x: 16, y: 92 + i * 97, title });

const poster = (i: number, index: number) =>
  place(posterButton, { name: `bossBtn${i}`, index, x: 1166, y: 88 + i * 94, ...toRight });

/** What only some platforms have; never two of these at once. */
const SERVICE: PlaceSource = { x: 878, y: 16, ...toRight };

const raidRow = (x: number): PlaceSource => ({ x, y: 466, ...toRight });

const sign: readonly PartSource[] = [
  cover(hudPanel(camp), 16, 16, 196, 58),
  picture(icon('noto:cat-face', 48), { name: 'face', x: 24, y: 20 }),
  text('喵喵营地', { x: 74, y: 16, width: 132, height: 56, ...rimmed(camp.hud, 28) }),
];

export const homeWnd = component('HomeWnd', 1280, 720, {
  parts: [
    place(component('HomeMapLayer', 1280, 720, { parts: [] }), { name: 'homeMap', index: 0 }),
    place(quietButton('ClearBtn', camp, 120, 60), { name: 'zxBtn', index: 1, ...SERVICE, title: '清除数据' }),
    place(quietButton('PrivacyBtn', camp, 120, 60), {
      name: 'ysBtn',
      index: 3,
      x: 1006,
      y: 16,
      ...toRight,
      title: '隐私',
    }),
    place(hudButton('ShortcutBtn', camp, 'plus', 60), { name: 'tableBtn', index: 4, ...SERVICE }),
    place(hudButton('MoreBtn', camp, 'gift', 60), { name: 'moreBtn', index: 5, ...SERVICE }),
    place(loudButton('StartRaidBtn', camp, 348, 118, icon('noto:parachute', 66)), {
      name: 'startGameBtn',
      index: 6,
      x: 1088,
      y: 648,
      anchor: [0.5, 0.5],
      title: '出击',
      ...toRight,
    }),
    dock(0, 'gunShopBtn', 7, '军火店', heldPicture('rifle', 84)),
    dock(5, 'catalogueBtn', 8, '图鉴', icon('noto:open-book', 72)),
    dock(1, 'eqBtn', 9, '装备', icon('noto:backpack', 76)),
    place(levelButton(mapNames), { name: 'levelBtn', index: 10, ...raidRow(914) }),
    place(raidButton('BossRaidBtn', '#c2452f', icon('noto:ogre', 64)), {
      name: 'bossBtn',
      index: 11,
      ...raidRow(1170),
      title: '首领',
    }),
    place(hudButton('LeaveBtn', camp, 'home', 60), {
      name: 'closeBtn',
      index: 12,
      x: 1204,
      y: 16,
      ...toRight,
    }),
    dock(2, 'ktBtn', 13, '勘探', icon('noto:package', 76)),
    place(hudButton('GamesBtn', camp, 'list', 60), {
      name: 'moreGBtn',
      index: 14,
      x: 1134,
      y: 16,
      ...toRight,
    }),
    dock(3, 'qdjjBtn', 15, '机甲', icon('noto:robot', 72)),
    place(raidButton('NightRaidBtn', '#4a4f8f', icon('noto:crescent-moon', 60)), {
      name: 'yxGameBtn',
      index: 16,
      ...raidRow(1071),
      title: '夜袭',
    }),
    // The camp's sign.
    shape('rect', {
      name: 'cdBtn',
      index: 17,
      x: 16,
      y: 16,
      width: 196,
      height: 58,
      alpha: 0,
      touchable: true,
    }),
    dock(4, 'skinBtn', 18, '换装', icon('noto:t-shirt', 72)),
    side(2, 'godWpBtn', 19, '神器矿工', icon('noto:pick', 60), '#c9782c'),
    side(3, 'fishBtn', 20, '漫步钓鱼', icon('noto:fishing-pole', 60), '#3f9f5c'),
    place(giftButton(heldPicture('rifle', 84), icon('noto:money-bag', 72)), {
      name: 'giftBtn',
      index: 21,
      x: 640,
      y: 150,
      visible: false,
      ...toMiddle,
    }),
    poster(0, 22),
    poster(1, 23),
    poster(2, 24),
    poster(3, 25),
    side(4, 'hxsyBtn', 26, '化学实验', icon('noto:alembic', 60), '#7a5fd0'),
    side(0, 'flBtn0', 27, '每日补给', icon('noto:wrapped-gift', 60), '#e2573f'),
    side(1, 'flBtn1', 28, '每日大奖', icon('noto:money-bag', 60), '#e09a1c'),
    ...sign,
    place(coinLabel, { name: 'coin', x: 232, y: 17 }),
    place(pointingHand('CampHand'), { name: 'hand', visible: false }),
  ],
  transitions: {
    lbMove1: pulse('startGameBtn', 1.04, 700),
    lbMove2: { ...sway('giftBtn', 4, 320), auto: 0 },
    lbMove3: hop('face', 20, 5, 900),
  },
});
