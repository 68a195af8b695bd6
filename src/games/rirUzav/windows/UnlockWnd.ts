import type { RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import type { Gear } from '../gear.ts';
import { skillGear } from '../gear.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type NewSkill = { readonly skill: RirUzavSkill };
type OwnedSkill = { readonly skillId: number };

/** Lets the player watch a video to get a skill or its next level. */
export class UnlockWnd extends VideoUnlock<NewSkill, OwnedSkill> {
  protected gearOf(openData: NewSkill | OwnedSkill): Gear {
    return skillGear(
      'skill' in openData ? openData.skill : TableMgr.inst.sys_RirUzavSkill.getData(openData.skillId)!,
    );
  }
}
