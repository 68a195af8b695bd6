import type { DisplayObject } from '#engine';
import { Guide } from '#shell/effects/Guide';
import type { BagAction } from './nextStep.ts';
import { nextStep } from './nextStep.ts';

/** Base class of the guides on the map and in the bag. They show the step that is best for the player now. */
export abstract class AnglerGuide<Panel extends DisplayObject> extends Guide<Panel> {
  protected recommendedStep = nextStep();

  /** Call this after the player has gained or spent something. */
  updateRecommendedStep(): void {
    this.recommendedStep = nextStep();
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
