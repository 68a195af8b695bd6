import type { Art, ComponentSource } from '#kit';
import { accessoryPictures } from './accessories.ts';
import { bladePictures } from './arms/blades.ts';
import { bagGoodsItem } from './bagGoodsItem.ts';
import { coinLabel, coinVideoWnd } from './coin.ts';
import { benefitWnd } from './collection/benefitWnd.ts';
import { catalogueWnd } from './collection/catalogueWnd.ts';
import { kanTanInfoWnd, kanTanResult, kanTanWnd } from './collection/exploration.ts';
import { jiJiaWnd, pieceTipWnd } from './collection/mecha.ts';
import { skinShopWnd } from './collection/skinShopWnd.ts';
import { dav } from './dav.ts';
import { goodsNumWnd } from './goodsNumWnd.ts';
import { gunPictures } from './guns.ts';
import { gunCard, itemBtn, qualityBtn, qualityLabel, shopItem, showItem, zbCkItem } from './items.ts';
import { bagItemWnd, goodsActionWnd, packageWnd } from './itemWnds.ts';
import { skinPictures } from './skins.ts';
import { spares } from './spares.ts';
import { titleComp } from './titleComp.ts';
import { warePictures } from './wares.ts';
import { wornPictures } from './worn.ts';

/** Pictures of all that can be owned, the cat that wears it, and the items of lists. */
export const goodsComponents: ComponentSource[] = [
  dav,
  titleComp,
  coinLabel,
  coinVideoWnd,
  qualityBtn,
  itemBtn,
  qualityLabel,
  zbCkItem,
  showItem,
  shopItem,
  gunCard,
  bagGoodsItem,
  goodsNumWnd,
  goodsActionWnd,
  bagItemWnd,
  packageWnd,
  catalogueWnd,
  skinShopWnd,
  benefitWnd,
  kanTanWnd,
  kanTanInfoWnd,
  kanTanResult,
  jiJiaWnd,
  pieceTipWnd,
  ...spares,
];

export const goodsPictures: Readonly<Record<string, Art>> = {
  ...gunPictures,
  ...bladePictures,
  ...accessoryPictures,
  ...wornPictures,
  ...skinPictures,
  ...warePictures,
};
