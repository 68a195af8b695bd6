import type { DisplayObject } from '#engine';
import { Guide } from '#shell/effects/Guide';
import type { InBag } from './nextStep.ts';
import { nextStep } from './nextStep.ts';

/** Knows what brings the angler further now. Its hand points there. */
export abstract class AnglerGuide<Panel extends DisplayObject> extends Guide<Panel> {
  protected step = nextStep();

  /** Looks through rods, skills and fish: for whenever the angler has got or spent something. */
  think(): void {
    this.step = nextStep();
  }
}

const acts: Readonly<Record<InBag['act'], (what: string) => string>> = {
  use: (rod) => `换上${rod}`,
  unlock: (rod) => `鱼够了！解锁${rod}`,
  upgrade: (rod) => `金币够了！升级${rod}`,
  learn: (skill) => `可以学${skill}了`,
  sell: (rod) => `卖掉多余的鱼，好升级${rod}`,
};

export const tell = ({ act, name }: InBag): string => acts[act](name);
