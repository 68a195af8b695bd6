import {
  captionedButton,
  component,
  directionArrow,
  hudButton,
  icon,
  pack,
  pingPongSteps,
  pinnedRight,
  place,
  pointingHand,
  puffFrames,
  subtleButton,
} from '#kit';
import { foes } from './goods/foes.ts';
import { goods } from './goods/goods.ts';
import { peak } from './palette.ts';
import { Map0, otherMaps, TreasureXX } from './scenes/battleMap.ts';
import { HomeMapXX } from './scenes/homeMap.ts';
import { bag, CoinLabelXX, ExpBarXX, GameUIXX, HomeUIXX, SkillBtnXX, StickXX, white } from './scenes/hud.ts';
import { grounds } from './scenes/lands.ts';
import { Enemy1, otherFoes, PlayerXX, RiseXX } from './scenes/people.ts';
import { Exp, skills } from './scenes/skills.ts';
import { MapXXDoors } from './scenes/worldMap.ts';
import { spares } from './spares.ts';
import { BagPanelXX, BagXXItemWnd, BagXXWnd, BaoXXWnd } from './windows/bag.ts';
import { AttributeWnd, PropBuyXXWnd, PropMenuXXWnd, PropXXItem, VideoCoinWnd } from './windows/shop.ts';
import { ItemCellXX } from './windows/slots.ts';

const ui = { pin: ['stretch', 'stretch'] } as const;
const dock = { y: 70, ...pinnedRight } as const;

const HomeXXWnd = component('HomeXXWnd', 1280, 720, {
  parts: [
    place(HomeMapXX, { name: 'map', index: 0 }),
    place(HomeUIXX, { name: 'gameUI', index: 1, ...ui }),
    place(subtleButton('PrivacyXX', peak, 120, 48), {
      name: 'ysBtn',
      index: 2,
      x: 12,
      y: 144,
      title: '隐私政策',
    }),
    place(hudButton('ShortcutXX', peak, 'plus', 60), { name: 'deskBtn', index: 3, x: 534, y: 10 }),
    place(hudButton('MoreXX', peak, 'gift', 60), { name: 'moreBtn', index: 4, x: 534, y: 10 }),
    place(captionedButton('ShopXX', '#3f9f70', 84, icon('noto:shopping-cart', 56), '商店'), {
      name: 'propBtn',
      index: 5,
      x: 1020,
      ...dock,
    }),
    place(bag, { name: 'bagBtn', index: 6, x: 916, ...dock }),
    place(captionedButton('PointsXX', '#8a6ad0', 84, white('meditation', 56), '修炼'), {
      name: 'abBtn',
      index: 7,
      x: 1124,
      ...dock,
    }),
    place(hudButton('LeaveXX', peak, 'home', 64), {
      name: 'closeBtn',
      index: 8,
      x: 1196,
      y: 16,
      ...pinnedRight,
    }),
    place(CoinLabelXX, { name: 'coin', x: 640, y: 14 }),
    place(pointingHand('HomeHandXX'), { name: 'hand', visible: false }),
  ],
  transitions: {
    points: { steps: pingPongSteps('abBtn', { scaleX: 1, scaleY: 1 }, { scaleX: 1.14, scaleY: 1.14 }, 300) },
  },
});

const MapXXWnd = component('MapXXWnd', 1280, 720, {
  parts: [
    place(MapXXDoors, { name: 'map', index: 0 }),
    place(GameUIXX, { name: 'gameUI', index: 1, initialPages: { place: 'world' }, ...ui }),
  ],
});

const GameXXWnd = component('GameXXWnd', 1280, 720, {
  parts: [
    place(component('BattleLayerXX', 1280, 720, { clickThrough: true, parts: [] }), {
      name: 'game',
      index: 0,
    }),
    place(GameUIXX, { name: 'gameUI', index: 1, ...ui }),
  ],
});

export default pack({
  name: 'GameZavIrov',
  id: 'qxpfhjk9',
  folder: 'subpack2/fgui',
  components: [
    PlayerXX,
    Map0,
    ...otherFoes,
    skills.SkillXXA,
    Exp,
    ExpBarXX,
    skills.Skill1,
    skills.Skill2,
    skills.Skill4,
    skills.Skill3,
    PropMenuXXWnd,
    PropXXItem,
    HomeMapXX,
    PropBuyXXWnd,
    VideoCoinWnd,
    spares.labelA,
    BagXXWnd,
    ItemCellXX,
    spares.juan,
    BagPanelXX,
    BagXXItemWnd,
    AttributeWnd,
    HomeUIXX,
    spares.buttonA,
    spares.stateA,
    ...otherMaps,
    BaoXXWnd,
    spares.figure,
    SkillBtnXX,
    spares.effect,
    MapXXWnd,
    MapXXDoors,
    spares.bar,
    HomeXXWnd,
    StickXX,
    spares.stateB,
    spares.panelA,
    GameXXWnd,
    GameUIXX,
    spares.tips,
    Enemy1,
    skills.Skill7,
    CoinLabelXX,
    TreasureXX,
    ...grounds,
    RiseXX,
    directionArrow('WayArrowXX'),
  ],
  pictures: { ...goods, ...foes },
  clips: { puff: { frames: puffFrames(90), interval: 45 } },
});
