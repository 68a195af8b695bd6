import type { AnnoSkill } from '#core/rows/razorora';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { AnnoyingCamp } from '../kinds.ts';

/** What comes of a skill and hurts the other side. */
export abstract class Harm<View extends DisplayObject> extends Script<View> {
  constructor(
    readonly SkillData: AnnoSkill,
    readonly Camp: AnnoyingCamp,
    /** No other one of the same fight has it: each hurts somebody once. */
    readonly SkillIndex: number,
  ) {
    super();
  }

  get ATK(): number {
    return this.SkillData.Atk;
  }

  checkCollision(area: Box): boolean {
    return overlap(this.owner.boundsInParent(), area);
  }
}
