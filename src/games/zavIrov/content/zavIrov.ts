/*
 * Puts together the UI pack of the game. The home, door map and battle windows are composed here
 * from maps and controls of the scene modules, while the other components pass through unchanged.
 * The default export lists them all, together with the pictures and the puff animation. Item icons
 * and enemy pictures are merged into one record, so their keys must differ: with equal keys, the
 * enemy picture would replace the icon.
 */
import {
  captionedButton,
  component,
  directionArrow,
  hudButton,
  pack,
  pingPongSteps,
  pinnedRight,
  place,
  pointingHand,
  puffFrames,
  subtleButton,
  uiIcon,
} from '#kit';
import { enemyPictures } from './goods/enemies.ts';
import { itemIcons } from './goods/goods.ts';
import { peak } from './palette.ts';
import { placeholders } from './placeholders.ts';
import { battleBackgrounds } from './scenes/battleBackgrounds.ts';
import { mapOfAllBattles, treasureBox, unusedMaps } from './scenes/battleMap.ts';
import { homeMap } from './scenes/homeMap.ts';
import {
  bagButton,
  coinCounter,
  experienceBar,
  homeControls,
  joystickArea,
  outdoorControls,
  skillButton,
  whiteIcon,
} from './scenes/hud.ts';
import { enemyOnMap, levelUpEffect, playerOnMap, unusedEnemies } from './scenes/people.ts';
import { experienceBall, skillComponents } from './scenes/skills.ts';
import { mapWithDoors } from './scenes/worldMap.ts';
import { bagPanel, bagWindow, itemWindow, treasureBoxWindow } from './windows/bag.ts';
import { itemCell } from './windows/itemCell.ts';
import {
  attributeWindow,
  purchaseWindow,
  shopItemCard,
  shopWindow,
  videoForCoinsWindow,
} from './windows/shop.ts';

/**
 * Lets the controls follow the real size of the window in both directions, instead of keeping the
 * 1280 by 720 of the layout.
 */
const stretchedToWindow = { pin: ['stretch', 'stretch'] } as const;
/**
 * Shared by the bag, shop and attribute buttons, which stand in one row at x = 916, 1020 and 1124,
 * in steps of 104.
 */
const topRightButton = { y: 70, ...pinnedRight } as const;

/**
 * `deskBtn` and `moreBtn` have the same position, so they would cover each other if both were
 * visible. The hand starts hidden and is handed to `HomeGuide`, which also plays the transition
 * `points`: it makes the attribute button swell to 1.14 times its size and shrink again.
 */
const homeWindow = component('HomeXXWnd', 1280, 720, {
  parts: [
    place(homeMap, { name: 'map', index: 0 }),
    place(homeControls, { name: 'gameUI', index: 1, ...stretchedToWindow }),
    place(subtleButton('PrivacyXX', peak, 120, 48), {
      name: 'ysBtn',
      index: 2,
      x: 12,
      y: 144,
      title: '隐私政策',
    }),
    place(hudButton('ShortcutXX', peak, 'plus', 60), { name: 'deskBtn', index: 3, x: 534, y: 10 }),
    place(hudButton('MoreXX', peak, 'gift', 60), { name: 'moreBtn', index: 4, x: 534, y: 10 }),
    place(captionedButton('ShopXX', '#3f9f70', 84, uiIcon('cart', 56), '商店'), {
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
    place(coinCounter, { name: 'coin', x: 640, y: 14 }),
    place(pointingHand('HomeHandXX'), { name: 'hand', visible: false }),
  ],
  transitions: {
    points: { steps: pingPongSteps('abBtn', { scaleX: 1, scaleY: 1 }, { scaleX: 1.14, scaleY: 1.14 }, 300) },
  },
});

/**
 * Uses the same outdoor controls as the battle window, but starts them on the page "world" of
 * their controller `place`.
 */
const doorMapWindow = component('MapXXWnd', 1280, 720, {
  parts: [
    place(mapWithDoors, { name: 'map', index: 0 }),
    place(outdoorControls, {
      name: 'gameUI',
      index: 1,
      initialPages: { place: 'world' },
      ...stretchedToWindow,
    }),
  ],
});

/**
 * Unlike the other two windows, this one places no map. Its lowest layer starts without parts and
 * lets clicks through where it is empty, and the controls lie above it.
 */
const battleWindow = component('GameXXWnd', 1280, 720, {
  parts: [
    place(component('BattleLayerXX', 1280, 720, { clickThrough: true, parts: [] }), {
      name: 'game',
      index: 0,
    }),
    place(outdoorControls, { name: 'gameUI', index: 1, ...stretchedToWindow }),
  ],
});

// "XX" in a component's name marks components of this game. The generated classes in `ui/` have the same names as the
// components.
export default pack({
  name: 'GameZavIrov',
  id: 'qxpfhjk9',
  folder: 'subpack2/fgui',
  components: [
    playerOnMap,
    mapOfAllBattles,
    ...unusedEnemies,
    skillComponents.SkillXXA,
    experienceBall,
    experienceBar,
    skillComponents.Skill1,
    skillComponents.Skill2,
    skillComponents.Skill4,
    skillComponents.Skill3,
    shopWindow,
    shopItemCard,
    homeMap,
    purchaseWindow,
    videoForCoinsWindow,
    placeholders.labelA,
    bagWindow,
    itemCell,
    placeholders.juan,
    bagPanel,
    itemWindow,
    attributeWindow,
    homeControls,
    placeholders.buttonA,
    placeholders.stateA,
    ...unusedMaps,
    treasureBoxWindow,
    placeholders.figure,
    skillButton,
    placeholders.effect,
    doorMapWindow,
    mapWithDoors,
    placeholders.bar,
    homeWindow,
    joystickArea,
    placeholders.stateB,
    placeholders.panelA,
    battleWindow,
    outdoorControls,
    placeholders.tips,
    enemyOnMap,
    skillComponents.Skill7,
    coinCounter,
    treasureBox,
    ...battleBackgrounds,
    levelUpEffect,
    directionArrow('WayArrowXX'),
  ],
  pictures: { ...itemIcons, ...enemyPictures },
  clips: { puff: { frames: puffFrames(90), interval: 45 } },
});
