import { clamp, Script } from '#engine';
import { SURFACE_Y } from '#shell/mine/Mine';
import type { MinerComp } from './ui/GameMining.gen.ts';

/** Daylight reaches so far down, in pixels, and is gone so much farther on. */
const [DAYLIGHT_DEPTH_PX, FADE_DISTANCE_PX] = [100, 350];

/** The deeper the miner is, the less he sees beyond the light of his lamp. */
export class MineDarkness extends Script<MinerComp> {
  override update(): void {
    const { owner } = this;
    owner.m_light.alpha = clamp((owner.y - SURFACE_Y - DAYLIGHT_DEPTH_PX) / FADE_DISTANCE_PX, 0, 1);
  }
}
