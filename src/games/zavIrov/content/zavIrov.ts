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
import { enemyPictures } from './goods/enemies.ts';
import { itemIcons } from './goods/goods.ts';
import { peak } from './palette.ts';
import { placeholders } from './placeholders.ts';
import { battleBackgrounds } from './scenes/battleBackgrounds.ts';
import { Map0, otherMaps, TreasureXX } from './scenes/battleMap.ts';
import { HomeMapXX } from './scenes/homeMap.ts';
import {
  bagButton,
  CoinLabelXX,
  ExpBarXX,
  GameUIXX,
  HomeUIXX,
  SkillBtnXX,
  StickXX,
  whiteIcon,
} from './scenes/hud.ts';
import { Enemy1, PlayerXX, RiseXX, unusedEnemies } from './scenes/people.ts';
import { Exp, skillComponents } from './scenes/skills.ts';
import { MapXXDoors } from './scenes/worldMap.ts';
import { BagPanelXX, BagXXItemWnd, BagXXWnd, BaoXXWnd } from './windows/bag.ts';
import { ItemCellXX } from './windows/itemCell.ts';
import { AttributeWnd, PropBuyXXWnd, PropMenuXXWnd, PropXXItem, VideoCoinWnd } from './windows/shop.ts';

const stretchedToWindow = { pin: ['stretch', 'stretch'] } as const;
const topRightButton = { y: 70, ...pinnedRight } as const;

const HomeXXWnd = component('HomeXXWnd', 1280, 720, {
  parts: [
    place(HomeMapXX, { name: 'map', index: 0 }),
    place(HomeUIXX, { name: 'gameUI', index: 1, ...stretchedToWindow }),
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
      ...topRightButton,
    }),
    place(bagButton, { name: 'bagBtn', index: 6, x: 916, ...topRightButton }),
    place(captionedButton('PointsXX', '#8a6ad0', 84, whiteIcon('meditation', 56), '修炼'), {
      name: 'abBtn',
      index: 7,
      x: 1124,
      ...topRightButton,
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
    place(GameUIXX, { name: 'gameUI', index: 1, initialPages: { place: 'world' }, ...stretchedToWindow }),
  ],
});

const GameXXWnd = component('GameXXWnd', 1280, 720, {
  parts: [
    place(component('BattleLayerXX', 1280, 720, { clickThrough: true, parts: [] }), {
      name: 'game',
      index: 0,
    }),
    place(GameUIXX, { name: 'gameUI', index: 1, ...stretchedToWindow }),
  ],
});

export default pack({
  name: 'GameZavIrov',
  id: 'qxpfhjk9',
  folder: 'subpack2/fgui',
  components: [
    PlayerXX,
    Map0,
    ...unusedEnemies,
    skillComponents.SkillXXA,
    Exp,
    ExpBarXX,
    skillComponents.Skill1,
    skillComponents.Skill2,
    skillComponents.Skill4,
    skillComponents.Skill3,
    PropMenuXXWnd,
    PropXXItem,
    HomeMapXX,
    PropBuyXXWnd,
    VideoCoinWnd,
    placeholders.labelA,
    BagXXWnd,
    ItemCellXX,
    placeholders.juan,
    BagPanelXX,
    BagXXItemWnd,
    AttributeWnd,
    HomeUIXX,
    placeholders.buttonA,
    placeholders.stateA,
    ...otherMaps,
    BaoXXWnd,
    placeholders.figure,
    SkillBtnXX,
    placeholders.effect,
    MapXXWnd,
    MapXXDoors,
    placeholders.bar,
    HomeXXWnd,
    StickXX,
    placeholders.stateB,
    placeholders.panelA,
    GameXXWnd,
    GameUIXX,
    placeholders.tips,
    Enemy1,
    skillComponents.Skill7,
    CoinLabelXX,
    TreasureXX,
    ...battleBackgrounds,
    RiseXX,
    directionArrow('WayArrowXX'),
  ],
  pictures: { ...itemIcons, ...enemyPictures },
  clips: { puff: { frames: puffFrames(90), interval: 45 } },
});
