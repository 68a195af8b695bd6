/*
 * Gathers the components, pictures and animation of the game into one package, the default export.
 * The modules for goods, HUD, windows and world build their own components, and this one mostly
 * lists them; only the direction arrow and the puff frames are made here. The picture tables are
 * spread into a single object, so their keys share one namespace, and a key that occurs twice
 * would keep the later picture without an error. Prefixes such as "ks_", "gw_", "boss_" and "kd_"
 * keep the tables apart.
 */
import { directionArrow, pack, puffFrames } from '#kit';
import { shaftBlockPictures, worldBlockPictures } from './goods/blocks.ts';
import { itemPictures } from './goods/itemPictures.ts';
import { mineEntrances } from './goods/mineEntrances.ts';
import { monsterPictures } from './goods/monsters.ts';
import { shopWeaponButton } from './goods/shopWeaponButton.ts';
import { itemSlot, largeItemSlot } from './goods/slots.ts';
import { weaponPictures } from './goods/weapons.ts';
import { duoHuds, warehouseWnd } from './hud/duoHud.ts';
import { gameUI } from './hud/gameUI.ts';
import {
  duoLevelPanel,
  firstJoystick,
  secondJoystick,
  soloLevelPanel,
  videoBoostButton,
} from './hud/hudParts.ts';
import { duoMoneyLabel, soloMoneyLabel } from './hud/money.ts';
import { mineControls, mineJoystick } from './hud/oreUI.ts';
import { placeholders } from './placeholders.ts';
import { bagWnd, itemDetails } from './windows/bagWnd.ts';
import { panelCraftButton, windowCraftButton } from './windows/craftButton.ts';
import {
  deathWnd,
  itemInfoWnd,
  pauseWnd,
  reviveWnd,
  sellWnd,
  trialPauseWnd,
  videoWnd,
} from './windows/dialogs.ts';
import { duoGameWnd, sharedDuoControls, soloGameWnd } from './windows/game.ts';
import { oreGameWnd, oreMapWnd, oreResultWnd } from './windows/mine.ts';
import { shopPanel, shopWnd, weaponDetails } from './windows/shop.ts';
import { workbenchPanel, workbenchWnd } from './windows/workbench.ts';
import { trialMap } from './world/arena.ts';
import { droppedItem } from './world/droppedItem.ts';
import { levelUpEffect } from './world/levelUpEffect.ts';
import { worldMap } from './world/maps.ts';
import { monster, monsterBody } from './world/monster.ts';
import { player, playerBody } from './world/player.ts';
import { shaftBlock, shaftFloor, shaftMap } from './world/shaft.ts';
import { worldBlock } from './world/worldBlock.ts';

/**
 * Components that sit inside others have entries of their own: `duoLevelPanel`, `reviveWnd` and
 * `warehouseWnd` are placed in both `duoHuds`, and are listed here too. The list doesn't follow
 * that nesting, since `firstJoystick` comes before the HUD that contains it and `secondJoystick`
 * after its own. `duoHuds[0]` is "GameDbUI1" and `duoHuds[1]` is "GameDbUI2", so swapping the
 * entries of that array would swap their places here.
 */
export default pack({
  name: 'GameHjmWorld',
  id: '3ijlk5cp',
  folder: 'subpack2/fgui',
  components: [
    pauseWnd,
    panelCraftButton,
    bagWnd,
    itemDetails,
    sellWnd,
    monsterBody,
    deathWnd,
    placeholders.switchBtn,
    soloLevelPanel,
    shopWnd,
    weaponDetails,
    shaftMap,
    shaftBlock,
    placeholders.gameLoadingWnd,
    placeholders.homeWnd,
    workbenchWnd,
    placeholders.typeLabel,
    itemSlot,
    shopWeaponButton,
    windowCraftButton,
    largeItemSlot,
    oreGameWnd,
    mineControls,
    mineJoystick,
    itemInfoWnd,
    oreMapWnd,
    videoBoostButton,
    placeholders.wheelComp,
    worldBlock,
    player,
    playerBody,
    workbenchPanel,
    shopPanel,
    warehouseWnd,
    firstJoystick,
    reviveWnd,
    placeholders.mapPiece,
    oreResultWnd,
    soloGameWnd,
    duoGameWnd,
    sharedDuoControls,
    placeholders.modeWnd,
    duoHuds[0],
    duoMoneyLabel,
    duoHuds[1],
    secondJoystick,
    duoLevelPanel,
    gameUI,
    videoWnd,
    trialPauseWnd,
    droppedItem,
    soloMoneyLabel,
    placeholders.moveComp,
    worldMap,
    monster,
    trialMap,
    shaftFloor,
    directionArrow('WayArrow'),
    levelUpEffect,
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
