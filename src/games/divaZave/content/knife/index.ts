/*
 * Gathers what the sibling modules build into two exports: a flat array of components and one
 * record of pictures by name. Windows, which are made of smaller parts, enter the array as
 * finished components.
 */
import { cleaningViews } from './cutting/cleaningViews.ts';
import { cuttingViews } from './cutting/cuttingViews.ts';
import { fishPictures } from './fish/pictures.ts';
import { knifeIcons, knives } from './knives.ts';
import { placeholders } from './placeholders.ts';
import { tacklePictures } from './tackle.ts';
import { treasurePictures } from './treasures.ts';
import { collectionWnd } from './windows/collection.ts';
import { knifeWnds } from './windows/knifeWnd.ts';
import { rewardWnds } from './windows/rewards.ts';
import { shopWnds } from './windows/shop.ts';

/** All parts of the knife game and the deck's shop: cutting, cleaning, tools and the collection. */
export const knifeComponents = [
  ...knifeWnds,
  ...rewardWnds,
  ...shopWnds,
  collectionWnd,
  ...cuttingViews,
  ...cleaningViews,
  ...knives,
  ...placeholders,
];
/**
 * If two sources use the same picture name, the later spread wins, so names must be unique across
 * all four records.
 */
export const knifePictures = { ...fishPictures, ...treasurePictures, ...knifeIcons, ...tacklePictures };
