import { clamp, Script } from '#engine';
import { SURFACE_Y } from '#shell/mine/Mine';
import type { MinerComp } from './ui/GameMining.gen.ts';

/** Daylight begins to fade at this depth, and is gone after the fade distance. */
const [DAYLIGHT_DEPTH_PX, FADE_DISTANCE_PX] = [100, 350];

/** Makes it darker around the miner's lamp the deeper the miner is. */
export class MineDarkness extends Script<MinerComp> {
  override update(): void {
    const { owner } = this;
    owner.m_light.alpha = clamp((owner.y - SURFACE_Y - DAYLIGHT_DEPTH_PX) / FADE_DISTANCE_PX, 0, 1);
  }
}
