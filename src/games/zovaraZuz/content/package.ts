/*
 * Assembles the package of both games, ZovaraZuz and VadidUzira, from the components and pictures
 * that the neighbouring modules build. Importing those modules already creates the drawings; here
 * they are only listed and merged under one package name, id and folder.
 */
import { directionArrow, pack } from '#kit';
import {
  clickerPlayer,
  clickerVictoryBanner,
  eatingPlayer,
  enemy,
  gainNumber,
  soulPellet,
  weaponSlot,
} from './actors.ts';
import { beastPictures } from './beasts.ts';
import { joystick, joystickArea, videoBonusButton } from './controls.ts';
import { clickerDefeat, eaterDefeat } from './defeatMessages.ts';
import { computerMousePictures } from './mice.ts';
import { pelletPictures } from './pellets.ts';
import { bgBtn, eatingTag, pageBtn, resultWnd, toggleBtn } from './placeholders.ts';
import { swordPictures } from './swords.ts';
import { billboardButton, floorPiece, vadidUziraScene } from './vadidUzira/scene.ts';
import {
  clickerBanner,
  shopItemForVideos,
  vadidUziraGameWnd,
  vadidUziraItemWnd,
} from './vadidUzira/screens.ts';
import {
  attackStatBar,
  bagBanner,
  coinPill,
  damageFactorBar,
  hpStatBar,
  zovaraZuzGame,
} from './zovaraZuz/hud.ts';
import { spawnerButton, treasureChest } from './zovaraZuz/mapObjects.ts';
import { map1, map2 } from './zovaraZuz/maps.ts';
import {
  discard,
  eatingCoinWnd,
  eatingShopWnd,
  neonPauseWnd,
  pauseWnd,
  shopItemForCoins,
} from './zovaraZuz/windows.ts';

/**
 * Components that are placed inside others are listed as well, such as `joystick`, which is a part
 * of `joystickArea`. The picture tables are merged by name, and on a duplicate the later table
 * silently replaces the earlier one. Prefixes keep them apart: `gw_` for beasts, `dy_` for pellets
 * and `sb-` for computer mice. A new table needs names that none of the others uses.
 */
export default pack({
  name: 'ZovaraZuz',
  id: 'r6n7lldn',
  folder: 'subpack2/fgui',
  components: [
    coinPill,
    shopItemForCoins,
    billboardButton,
    pageBtn,
    videoBonusButton,
    bgBtn,
    vadidUziraScene,
    floorPiece,
    clickerPlayer,
    weaponSlot,
    clickerBanner,
    enemy,
    soulPellet,
    bagBanner,
    treasureChest,
    zovaraZuzGame,
    vadidUziraGameWnd,
    pauseWnd,
    resultWnd,
    hpStatBar,
    discard,
    eatingShopWnd,
    vadidUziraItemWnd,
    attackStatBar,
    damageFactorBar,
    map1,
    spawnerButton,
    eatingPlayer,
    map2,
    joystickArea,
    joystick,
    eatingTag,
    gainNumber,
    shopItemForVideos,
    toggleBtn,
    eatingCoinWnd,
    neonPauseWnd,
    directionArrow('WayArrow'),
    clickerVictoryBanner,
    eaterDefeat,
    clickerDefeat,
  ],
  pictures: { ...beastPictures, ...pelletPictures, ...swordPictures, ...computerMousePictures },
});
