/*
 * Collects the components and pictures of the home area into two exports, so that other code needs
 * only this module. A new window or set of pictures has to be added here to be part of them.
 */
import { exchangeWnd } from './exchangeWnd.ts';
import { goodsPictures } from './goods.ts';
import { duoHome, oneHome } from './homes.ts';
import { iconItem } from './iconItem.ts';
import { levelUpWnd } from './levelUpWnd.ts';
import { mapSelectWnd } from './mapSelectWnd.ts';
import { menuWnd } from './menuWnd.ts';
import { modeWnd } from './modeWnd.ts';
import { addDiamondWnd, cashLabel, coin, diamondLabel } from './money.ts';
import { sellWnd } from './sellWnd.ts';
import { shopWnd } from './shopWnd.ts';
import { skinPictures } from './skins.ts';
import { skinWnd } from './skinWnd.ts';
import { warehouseWnd } from './warehouseWnd.ts';
import { weaponPictures } from './weapons.ts';

/** The windows between two runs. */
export const homeComponents = [
  shopWnd,
  iconItem,
  mapSelectWnd,
  sellWnd,
  warehouseWnd,
  addDiamondWnd,
  oneHome,
  menuWnd,
  duoHome,
  modeWnd,
  levelUpWnd,
  skinWnd,
  exchangeWnd,
  cashLabel,
  diamondLabel,
];
/**
 * All pictures share one set of names. If two sets contain the same key, the later one silently
 * wins, so keys have to be unique across them.
 */
export const homePictures = { coin, ...skinPictures, ...weaponPictures, ...goodsPictures };
