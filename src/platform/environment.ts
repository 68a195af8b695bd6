import type { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { Milestone } from './Milestone.ts';
import { PlatformType } from './PlatformType.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';

let adSdk: BaseAdSdk | null = null;

/** The detected platform and its services. Set by `PlatMgr`, and only read within `src/platform`. */
export const environment = {
  platform: PlatformType.PC,
  /** The global object of the mini-game runtime, or null outside of one. */
  runtime: null as MiniGameRuntime | null,
  /** App shells report their platform late. Until then, the ads of the desktop platform are used. */
  platformKnown: new Milestone(),

  /** Before `PlatMgr.init`, for example in tests of a single window, the ads of the desktop platform are used. */
  get adSdk(): BaseAdSdk {
    adSdk ??= new PcAdSdk();
    return adSdk;
  },
  set adSdk(newAdSdk: BaseAdSdk) {
    adSdk = newAdSdk;
  },
};
