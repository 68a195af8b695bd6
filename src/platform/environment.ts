import type { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { Milestone } from './Milestone.ts';
import { PlatformType } from './PlatformType.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';

let adSdk: BaseAdSdk | null = null;

/** Where the package runs and what serves it there: written by `PlatMgr`, read by all of this floor. */
export const environment = {
  platform: PlatformType.PC,
  /** The mini-game runtime's global object, where there is one. */
  runtime: null as MiniGameRuntime | null,
  /** An app shell tells its number only after a while; until then the desktop's ads serve. */
  platformKnown: new Milestone(),

  /** Never missing: before `PlatMgr.init`, as in a test of a single window, the desktop's serve. */
  get adSdk(): BaseAdSdk {
    adSdk ??= new PcAdSdk();
    return adSdk;
  },
  set adSdk(newAdSdk: BaseAdSdk) {
    adSdk = newAdSdk;
  },
};
