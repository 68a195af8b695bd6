import { directionArrow, pack } from '#kit';
import {
  clickPlayer,
  clickTriumph,
  eatingPlayer,
  enemy,
  promptText,
  soulPellet,
  weaponSlot,
} from './actors.ts';
import { beasts } from './beasts.ts';
import { effectBtn, joystick, joystickArea } from './controls.ts';
import { clickerFallen, eaterFallen } from './fallen.ts';
import { mousePictures } from './mice.ts';
import { pellets } from './pellets.ts';
import { bgBtn, eatingTag, pageBtn, resultWnd, toggleBtn } from './spares.ts';
import { swordPictures } from './swords.ts';
import { floorPiece, titleHpBtn, vadidUziraScene } from './vadidUzira/scene.ts';
import {
  clickBanner,
  shopItemForVideos,
  vadidUziraGameWnd,
  vadidUziraItemWnd,
} from './vadidUzira/screens.ts';
import { barAttack, barHp, barMultiple, eatingBanner, eatingCoin, zovaraZuzGame } from './zovaraZuz/hud.ts';
import { map1, map2 } from './zovaraZuz/maps.ts';
import { spawner, treasureChest } from './zovaraZuz/mapThings.ts';
import {
  discard,
  eatingCoinWnd,
  eatingShopWnd,
  neonPauseWnd,
  pauseWnd,
  shopItemForCoins,
} from './zovaraZuz/windows.ts';

export default pack({
  name: 'ZovaraZuz',
  id: 'r6n7lldn',
  folder: 'subpack2/fgui',
  components: [
    eatingCoin,
    shopItemForCoins,
    titleHpBtn,
    pageBtn,
    effectBtn,
    bgBtn,
    vadidUziraScene,
    floorPiece,
    clickPlayer,
    weaponSlot,
    clickBanner,
    enemy,
    soulPellet,
    eatingBanner,
    treasureChest,
    zovaraZuzGame,
    vadidUziraGameWnd,
    pauseWnd,
    resultWnd,
    barHp,
    discard,
    eatingShopWnd,
    vadidUziraItemWnd,
    barAttack,
    barMultiple,
    map1,
    spawner,
    eatingPlayer,
    map2,
    joystickArea,
    joystick,
    eatingTag,
    promptText,
    shopItemForVideos,
    toggleBtn,
    eatingCoinWnd,
    neonPauseWnd,
    directionArrow('WayArrow'),
    clickTriumph,
    eaterFallen,
    clickerFallen,
  ],
  pictures: { ...beasts, ...pellets, ...swordPictures, ...mousePictures },
});
