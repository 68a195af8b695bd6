import type { ChineseFish } from '#core/rows/chineseFishing';
import type { DisplayObject } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { findItem } from '#toolkit';

/** A caught fish and its weight in grams. */
export interface LandedFish {
  readonly fish: ChineseFish;
  readonly weight: number;
}

/** The id of the gourd with tools, which can be caught like a fish. */
export const GOURD_ID = 100;

/** The ids of junk are higher than this. */
const MAX_ID_BEFORE_JUNK = 1000;
/** This price in the data table means that a fish is tagged. */
const TAGGED_FISH_PRICE = -1;

export const isFish = ({ ID }: ChineseFish): boolean => ID < GOURD_ID;
export const isJunk = ({ ID }: ChineseFish): boolean => ID > MAX_ID_BEFORE_JUNK;
/** A tagged fish is paid with a reward instead of by weight. */
export const isTagged = ({ Price }: ChineseFish): boolean => Price === TAGGED_FISH_PRICE;

export const pictureUrlOf = ({ ID }: Pick<ChineseFish, 'ID'>): string =>
  UIHelper.getItemURL('GameChineseFishing', `y${ID}`);

/** Shows the picture of a catch at its original size. */
export function showCatchPicture(part: DisplayObject, fish: ChineseFish): void {
  part.icon = pictureUrlOf(fish);
  const picture = findItem(part.icon)?.item;
  if (picture) part.setSize(picture.width, picture.height);
}
