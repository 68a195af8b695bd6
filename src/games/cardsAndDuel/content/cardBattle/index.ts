/*
 * Collects the card battle's components, pictures and animation clips for registration elsewhere.
 * The maps and placeholders arrive as lists and are spread into the component list. `cashLabel` is
 * listed by itself although the battle window already contains it.
 */
import type { ComponentSource } from '#kit';
import { puffFrames } from '#kit';
import { cardHero, cardLevelUp, cardTriumph, droppedCoin, enemyD, exitArrow, hitBoxComp } from './actors.ts';
import { cardBattleWnd, cashLabel } from './cardGameUI.ts';
import { cardPictures } from './cards.ts';
import { cardMaps } from './maps/index.ts';
import { placeholders } from './placeholders.ts';
import { cardShopWnd } from './windows/cardShopWnd.ts';
import { cardGetWnd, cardVideoOfferWnd } from './windows/popups.ts';

/** The components of the card battle. */
export const cardBattleComponents: ComponentSource[] = [
  cardBattleWnd,
  cashLabel,
  cardShopWnd,
  cardGetWnd,
  cardVideoOfferWnd,
  cardHero,
  cardLevelUp,
  cardTriumph,
  enemyD,
  hitBoxComp,
  droppedCoin,
  exitArrow,
  ...cardMaps,
  ...placeholders,
];
export const cardBattlePictures = cardPictures;
export const cardBattleClips = { puff: { frames: puffFrames(), interval: 45 } };
