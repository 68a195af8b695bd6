import { directionArrow, pack, puffFrames } from '#kit';
import { blocks, shaftBlocks } from './goods/blocks.ts';
import { entrances } from './goods/entrances.ts';
import { goods } from './goods/goods.ts';
import { monsters } from './goods/monsters.ts';
import { iconLabel, toolBtn } from './goods/slots.ts';
import { wareBtn } from './goods/wareBtn.ts';
import { weapons } from './goods/weapons.ts';
import { duoHuds, warehouseWnd } from './hud/duoHud.ts';
import { gameUI } from './hud/gameUI.ts';
import { coinLabel, dbCoinLabel } from './hud/money.ts';
import { ctrOreComp, oreGameUI } from './hud/oreUI.ts';
import { ctrComp, ctrComp1, levelBar1, levelLabel, stateBtn } from './hud/pieces.ts';
import { spares } from './spares.ts';
import { bagWnd, infoComp } from './windows/bagWnd.ts';
import { gameDbUI, gameDbWnd, gameWnd } from './windows/game.ts';
import { simpleBtn1, simpleBtn2 } from './windows/makeButton.ts';
import { oreGameWnd, oreMapWnd, oreResultWnd } from './windows/mine.ts';
import {
  itemInfoWnd,
  itemWnd,
  pauseWnd,
  relifeWnd,
  resultWnd,
  trialPauseWnd,
  videoWnd,
} from './windows/questions.ts';
import { shopInfoComp, shopPanel, shopWnd } from './windows/shop.ts';
import { workbenchPanel, workbenchWnd } from './windows/workbench.ts';
import { mapTrial } from './world/arena.ts';
import { mapItem } from './world/mapItem.ts';
import { map } from './world/maps.ts';
import { mapTool } from './world/mapTool.ts';
import { monster, monsterBody } from './world/monster.ts';
import { player, playerBody } from './world/player.ts';
import { rise } from './world/rise.ts';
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
    spares.switchBtn,
    levelLabel,
    shopWnd,
    shopInfoComp,
    mapOre,
    oreComp,
    spares.gameLoadingWnd,
    spares.homeWnd,
    workbenchWnd,
    spares.typeLabel,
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
    spares.wheelComp,
    mapItem,
    player,
    playerBody,
    workbenchPanel,
    shopPanel,
    warehouseWnd,
    ctrComp,
    relifeWnd,
    spares.mapPiece,
    oreResultWnd,
    gameWnd,
    gameDbWnd,
    gameDbUI,
    spares.modeWnd,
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
    spares.moveComp,
    map,
    monster,
    mapTrial,
    shaftFloor,
    directionArrow('WayArrow'),
    rise,
  ],
  pictures: { ...blocks, ...shaftBlocks, ...goods, ...weapons, ...monsters, ...entrances },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
