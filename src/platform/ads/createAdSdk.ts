import type { PlatformType } from '../PlatformType.ts';
import type { MiniGameRuntime } from '../runtime/MiniGameRuntime.ts';
import type { BaseAdSdk } from './BaseAdSdk.ts';
import { PcAdSdk } from './PcAdSdk.ts';

/** The ads of the place where the package runs; the desktop's where there are none of its own. */
export function createAdSdk(_platform: PlatformType, _runtime: MiniGameRuntime | null): BaseAdSdk {
  return new PcAdSdk();
}
