import { directionArrow, pack, puffFrames } from '#kit';
import { shaftBlockPictures, worldBlockPictures } from './goods/blocks.ts';
import { itemPictures } from './goods/itemPictures.ts';
import { mineEntrances } from './goods/mineEntrances.ts';
import { monsterPictures } from './goods/monsters.ts';
import { iconLabel, toolBtn } from './goods/slots.ts';
import { wareBtn } from './goods/wareBtn.ts';
import { weaponPictures } from './goods/weapons.ts';
import { duoHuds, warehouseWnd } from './hud/duoHud.ts';
import { gameUI } from './hud/gameUI.ts';
import { ctrComp, ctrComp1, levelBar1, levelLabel, stateBtn } from './hud/hudParts.ts';
import { coinLabel, dbCoinLabel } from './hud/money.ts';
import { ctrOreComp, oreGameUI } from './hud/oreUI.ts';
import { placeholders } from './placeholders.ts';
import { bagWnd, infoComp } from './windows/bagWnd.ts';
import { simpleBtn1, simpleBtn2 } from './windows/craftButton.ts';
import {
  itemInfoWnd,
  itemWnd,
  pauseWnd,
  relifeWnd,
  resultWnd,
  trialPauseWnd,
  videoWnd,
} from './windows/dialogs.ts';
import { gameDbUI, gameDbWnd, gameWnd } from './windows/game.ts';
import { oreGameWnd, oreMapWnd, oreResultWnd } from './windows/mine.ts';
import { shopInfoComp, shopPanel, shopWnd } from './windows/shop.ts';
import { workbenchPanel, workbenchWnd } from './windows/workbench.ts';
import { mapTrial } from './world/arena.ts';
import { rise } from './world/levelUpEffect.ts';
import { mapItem } from './world/mapItem.ts';
import { map } from './world/maps.ts';
import { mapTool } from './world/mapTool.ts';
import { monster, monsterBody } from './world/monster.ts';
import { player, playerBody } from './world/player.ts';
import { mapOre, oreComp, shaftFloor } from './world/shaft.ts';

export default pack({
  name: 'GameHjmWorld',
  id: '3ijlk5cp',
  folder: 'subpack2/fgui',
  components: [
    pauseWnd,
    simpleBtn2,
    bagWnd,
    infoComp,
    itemWnd,
    monsterBody,
    resultWnd,
    placeholders.switchBtn,
    levelLabel,
    shopWnd,
    shopInfoComp,
    mapOre,
    oreComp,
    placeholders.gameLoadingWnd,
    placeholders.homeWnd,
    workbenchWnd,
    placeholders.typeLabel,
    toolBtn,
    wareBtn,
    simpleBtn1,
    iconLabel,
    oreGameWnd,
    oreGameUI,
    ctrOreComp,
    itemInfoWnd,
    oreMapWnd,
    stateBtn,
    placeholders.wheelComp,
    mapItem,
    player,
    playerBody,
    workbenchPanel,
    shopPanel,
    warehouseWnd,
    ctrComp,
    relifeWnd,
    placeholders.mapPiece,
    oreResultWnd,
    gameWnd,
    gameDbWnd,
    gameDbUI,
    placeholders.modeWnd,
    duoHuds[0],
    dbCoinLabel,
    duoHuds[1],
    ctrComp1,
    levelBar1,
    gameUI,
    videoWnd,
    trialPauseWnd,
    mapTool,
    coinLabel,
    placeholders.moveComp,
    map,
    monster,
    mapTrial,
    shaftFloor,
    directionArrow('WayArrow'),
    rise,
  ],
  pictures: {
    ...worldBlockPictures,
    ...shaftBlockPictures,
    ...itemPictures,
    ...weaponPictures,
    ...monsterPictures,
    ...mineEntrances,
  },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
