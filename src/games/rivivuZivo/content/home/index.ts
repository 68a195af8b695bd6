import { goodsPictures } from './goods.ts';
import { iconItem } from './iconItem.ts';
import { modeWnd } from './modeWnd.ts';
import { skinPictures } from './skins.ts';
import { weaponPictures } from './weapons.ts';

/** Mode select, homes, shops: all that stands between two runs. */
export const homeComponents = [iconItem, modeWnd];
export const homePictures = { ...skinPictures, ...weaponPictures, ...goodsPictures };
