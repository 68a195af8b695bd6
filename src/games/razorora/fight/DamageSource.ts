import type { AnnoSkill } from '#core/rows/razorora';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { AnnoyingCamp } from '../kinds.ts';

/** An object created by a skill that can damage the other side. */
export abstract class DamageSource<View extends DisplayObject> extends Script<View> {
  constructor(
    readonly SkillData: AnnoSkill,
    readonly Camp: AnnoyingCamp,
    /** Unique in a fight. Fighters remember it, so that each object hits them only once. */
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
