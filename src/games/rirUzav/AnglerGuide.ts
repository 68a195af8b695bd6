import type { DisplayObject } from '#engine';
import { Guide } from '#shell/effects/Guide';
import type { BagAction } from './recommendedStep.ts';
import { recommendedStep } from './recommendedStep.ts';

/** Base class of the guides on the map and in the bag. They show the step that is best for the player now. */
export abstract class AnglerGuide<Panel extends DisplayObject> extends Guide<Panel> {
  protected recommendation = recommendedStep();

  /** Call this after the player has gained or spent something. */
  updateRecommendation(): void {
    this.recommendation = recommendedStep();
  }
}

const bagActionTexts: Readonly<Record<BagAction['kind'], (itemName: string) => string>> = {
  use: (rod) => `换上${rod}`,
  unlock: (rod) => `鱼够了！解锁${rod}`,
  upgrade: (rod) => `金币够了！升级${rod}`,
  learn: (skill) => `可以学${skill}了`,
  sell: (rod) => `卖掉多余的鱼，好升级${rod}`,
};

export const formatBagAction = ({ kind, name }: BagAction): string => bagActionTexts[kind](name);
