import { clamp, Script } from '#engine';
import { SURFACE_Y } from '#shell/mine/Mine';
import type { MinerComp } from './ui/GameMining.gen.ts';

/** Daylight reaches so far down, in pixels, and is gone so much farther on. */
const [DAY, DUSK] = [100, 350];

/** The deeper the miner is, the less he sees beyond the light of his lamp. */
export class Lamplight extends Script<MinerComp> {
  override update(): void {
    const { owner } = this;
    owner.m_light.alpha = clamp((owner.y - SURFACE_Y - DAY) / DUSK, 0, 1);
  }
}
