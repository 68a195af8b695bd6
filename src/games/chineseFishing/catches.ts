import type { ChineseFish } from '#core/rows/chineseFishing';
import type { DisplayObject } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { findItem } from '#toolkit';

/** A fish that was landed, and what it weighs in grams. */
export interface LandedFish {
  readonly fish: ChineseFish;
  readonly weight: number;
}

/** The gourd with tools. */
export const GOURD_ID = 100;

export const isFish = ({ ID }: ChineseFish): boolean => ID < GOURD_ID;
export const isJunk = ({ ID }: ChineseFish): boolean => ID > 1000;
/** It pays a reward of its own instead of its weight. */
export const isTagged = ({ Price }: ChineseFish): boolean => Price === -1;

export const pictureOf = ({ ID }: Pick<ChineseFish, 'ID'>): string =>
  UIHelper.getItemURL('GameChineseFishing', `y${ID}`);

/** Shows it as large as it is drawn. */
export function showCatch(part: DisplayObject, fish: ChineseFish): void {
  part.icon = pictureOf(fish);
  const picture = findItem(part.icon)?.item;
  if (picture) part.setSize(picture.width, picture.height);
}
