import type { Art, IconName } from '#kit';
import { button, closeButton, component, icon, picture, place, rimmed, shape, text } from '#kit';
import { park } from '../park.ts';

/** The games of the list in the order that the window relies on: the button's name, the game's, its picture. */
const games: readonly (readonly [name: string, title: string, picture: IconName])[] = [
  ['godWpBtn', '神器矿工', 'noto:pick'],
  ['startGame', '御剑修仙', 'noto:mage'],
  ['RivivuZivoBtn', '校园夺金', 'noto:school'],
  ['fishBtn', '钓鱼高手', 'noto:fishing-pole'],
  ['annoyingBtn', '热血乱斗', 'noto:boxing-glove'],
  ['shootBtn', '卡牌勇士', 'noto:joker'],
  ['dlGame', '猎魂竞技场', 'noto:ghost'],
  ['rouBtn', '飞跃营救', 'noto:ring-buoy'],
  ['duvuBtn', '棍王传说', 'noto:martial-arts-uniform'],
  ['duelBtn', '村民对决', 'noto:farmer'],
  ['maoBtn', '猫咪突击', 'noto:cat-face'],
  ['schoolBtn', '校园怪谈', 'noto:books'],
  ['divaZaveBtn', '深海渔夫', 'noto:octopus'],
  ['rirUzavBtn', '漫步钓鱼', 'noto:fish'],
  ['zsdyBtn', '扬帆捕鱼', 'noto:sailboat'],
  ['zaRudBtn', '萌宠打怪', 'noto:hatching-chick'],
  ['zoreravBtn', '极限闯关', 'noto:running-shoe'],
  ['ultimateBtn', '终极防线', 'noto:castle'],
  ['zuriDevo', '绳伴闯关', 'noto:knot'],
  ['Superman', '超人追击', 'noto:superhero'],
];

const COLUMNS = 5;
const CARD = { width: 224, height: 136, gapX: 16, gapY: 14 } as const;

export const simpleBtn1 = button('simpleBtn1', CARD.width, CARD.height, {
  controllers: { lock: ['open', 'locked'] },
  parts: [
    shape('rect', { color: park.paper, radius: 18, width: CARD.width, height: CARD.height }),
    picture(null, { name: 'icon', x: 72, y: 10, width: 80, height: 80 }),
    text('', { name: 'title', y: 92, width: CARD.width, height: 36, ...rimmed(park.main, 26) }),
  ],
});

const pictures = new Map<IconName, Art>(games.map(([, , name]) => [name, icon(name, 80)]));

export const gameMenu = component('gameMenu', 1184, 586, {
  id: 'rrj5m',
  hollow: true,
  parts: games.map(([name, title, of], index) =>
    place(simpleBtn1, {
      name,
      index,
      title,
      icon: pictures.get(of),
      x: (index % COLUMNS) * (CARD.width + CARD.gapX),
      y: Math.floor(index / COLUMNS) * (CARD.height + CARD.gapY),
    }),
  ),
});

export const gameListComp = component('gameListComp', 1280, 720, {
  parts: [
    shape('rect', { color: park.sky, width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    place(gameMenu, { name: 'menu', index: 1, x: 48, y: 112, hold: ['middle', 'start'] }),
    place(closeButton('CloseButton', 68), {
      name: 'closeBtn',
      index: 2,
      x: 1220,
      y: 54,
      hold: ['end', 'start'],
    }),
    text('全部游戏', {
      y: 20,
      width: 1280,
      height: 70,
      hold: ['stretch', 'start'],
      ...rimmed(park.main, 48),
    }),
  ],
});
