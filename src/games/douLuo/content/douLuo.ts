/*
 * Gathers the components, pictures and one clip of this game into a single pack, the default
 * export. Nearly everything is built in the imported modules; only the direction arrow, two icons
 * and the puff clip are made here.
 */
import { directionArrow, icon, pack, puffFrames } from '#kit';
import {
  droppedCoins,
  droppedSoul,
  monsterPicture,
  monsterWithHpBar,
  player,
  soulGainLabel,
} from './actors.ts';
import { goodsPictures } from './goods.ts';
import {
  bagSlotButton,
  coinLabel,
  doublingButton,
  huntControls,
  huntScreen,
  joystickControl,
  soulPowerLabel,
  unusedBagSlot,
  unusedTwoParts,
} from './hud.ts';
import { ArenaMap } from './map/ArenaMap.ts';
import { monsterPictures } from './monsters.ts';
import {
  bagWindow,
  coinVideoWindow,
  itemDetailsWindow,
  pauseWnd,
  revivalWindow,
  shopItem,
  shopWindow,
  unusedButton,
  unusedHomeWindow,
  unusedStateButton,
} from './windows.ts';

/**
 * The keys under `pictures` share one namespace: `wq` keys come from the goods, and in a clash the
 * later entry wins, so `coin` and `emptyHand` would replace equal keys from the two spreads.
 * Components with `unused` names belong in the list too, since the package has to contain them.
 */
export default pack({
  name: 'GameDouLuo',
  id: '4ouky5t9',
  folder: 'subpack2/fgui',
  components: [
    unusedTwoParts,
    unusedHomeWindow,
    joystickControl,
    revivalWindow,
    pauseWnd,
    huntScreen,
    ArenaMap,
    player,
    huntControls,
    unusedStateButton,
    unusedButton,
    itemDetailsWindow,
    coinVideoWindow,
    soulGainLabel,
    monsterPicture,
    doublingButton,
    shopWindow,
    shopItem,
    unusedBagSlot,
    bagWindow,
    bagSlotButton,
    monsterWithHpBar,
    droppedSoul,
    droppedCoins,
    coinLabel,
    soulPowerLabel,
    directionArrow('WayArrow'),
  ],
  pictures: {
    ...goodsPictures,
    ...monsterPictures,
    coin: icon('noto:coin', 52),
    emptyHand: icon('game-icons:fist', 100, '#ffffff'),
  },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
