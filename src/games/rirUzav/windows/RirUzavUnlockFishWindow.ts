import type { RirUzavRod } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import type { Gear } from '../gear.ts';
import { rodGear } from '../gear.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type NewRod = { readonly rod: RirUzavRod };
type OwnedRod = { readonly rodId: number };

/** Lets the player watch a video to get a rod or its next level. */
export class RirUzavUnlockFishWindow extends VideoUnlock<NewRod, OwnedRod> {
  protected gearOf(openData: NewRod | OwnedRod): Gear {
    return rodGear('rod' in openData ? openData.rod : TableMgr.inst.sys_RirUzavRod.getData(openData.rodId)!);
  }
}
