import { guarded } from '../guarded.ts';
import { PlatformType } from '../PlatformType.ts';
import type { MiniGameRuntime } from './MiniGameRuntime.ts';

declare global {
  /** Global object of the quick games of OPPO, Honor, vivo, Huawei and Xiaomi. */
  var qg: MiniGameRuntime | undefined;
  /** Global object of Douyin. */
  var tt: MiniGameRuntime | undefined;
  /** Global object of WeChat. */
  var wx: MiniGameRuntime | undefined;
}

/** All quick games have the same global object. The user agent contains the manufacturer. */
const QUICK_GAME_PLATFORMS = [
  { maker: 'oppo', platform: PlatformType.OppoRpk },
  { maker: 'vivo', platform: PlatformType.VivoRpk },
  { maker: 'huawei', platform: PlatformType.HwRpk },
  { maker: 'xiaomi', platform: PlatformType.xiaomiRpk },
] as const;

type QuickGamePlatform = (typeof QUICK_GAME_PLATFORMS)[number]['platform'];

/**
 * `createAdSdk` must have ads for each of these. Otherwise it would use the browser's `PcAdSdk`, which gives rewards for
 * videos that were never shown.
 */
export type RuntimePlatform = QuickGamePlatform | PlatformType.HonorRpk | PlatformType.TT | PlatformType.WX;

interface DetectedRuntime {
  readonly platform: RuntimePlatform;
  readonly runtime: MiniGameRuntime;
}

/** Detects the mini-game runtime. Returns null if there is none. */
export function detectRuntime(): DetectedRuntime | null {
  const { qg: quickGame, tt: douyin, wx: weChat } = globalThis;
  const agent = navigator.userAgent.toLowerCase();
  const knownQuickGame = QUICK_GAME_PLATFORMS.find(({ maker }) => agent.includes(maker));
  if (quickGame && knownQuickGame) return quickGameRuntime(knownQuickGame.platform, guarded(quickGame));
  if (douyin) return { platform: PlatformType.TT, runtime: guarded(douyin) };
  if (weChat) return { platform: PlatformType.WX, runtime: guarded(weChat) };
  // For unknown manufacturers, we assume OPPO's runtime. This is only a guess, so it comes last.
  if (quickGame) return quickGameRuntime(PlatformType.OppoRpk, guarded(quickGame));
  return null;
}

/** Honor devices use OPPO's runtime, but have their own ads. Other platforms are returned unchanged. */
function quickGameRuntime(platform: QuickGamePlatform, runtime: MiniGameRuntime): DetectedRuntime {
  const brand = runtime.getSystemInfoSync?.()?.brand?.toLowerCase();
  const isHonor = platform === PlatformType.OppoRpk && brand === 'honor';
  return { platform: isHonor ? PlatformType.HonorRpk : platform, runtime };
}
