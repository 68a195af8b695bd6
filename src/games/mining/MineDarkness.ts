import { clamp, Script } from '#engine';
import { SURFACE_Y } from '#shell/mine/Mine';
import type { MinerComp } from './ui/GameMining.gen.ts';

/** Depth at which daylight begins to fade, and the distance below it after which no daylight is left. */
const [FADE_START_DEPTH_PX, FADE_DISTANCE_PX] = [100, 350];

/** Darkens everything beyond the light of the miner's lamp. The deeper the miner is, the darker it gets. */
export class MineDarkness extends Script<MinerComp> {
  override update(): void {
    const { owner } = this;
    owner.m_light.alpha = clamp((owner.y - SURFACE_Y - FADE_START_DEPTH_PX) / FADE_DISTANCE_PX, 0, 1);
  }
}
