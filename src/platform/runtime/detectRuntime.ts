import { guarded } from '../guarded.ts';
import { PlatformType } from '../PlatformType.ts';
import { isBaidu } from './findRuntimeObject.ts';
import type { MiniGameRuntime } from './MiniGameRuntime.ts';

declare global {
  /** Exists only in Huawei quick games. */
  var hbs: unknown;
}

/**
 * All quick games have the same global object. They are told apart by the name of the manufacturer. Honor comes last,
 * because its older phones run Huawei's quick games.
 */
const QUICK_GAME_PLATFORMS = [
  { maker: 'oppo', platform: PlatformType.OppoRpk },
  { maker: 'vivo', platform: PlatformType.VivoRpk },
  { maker: 'huawei', platform: PlatformType.HwRpk },
  { maker: 'xiaomi', platform: PlatformType.xiaomiRpk },
  { maker: 'redmi', platform: PlatformType.xiaomiRpk },
  { maker: 'honor', platform: PlatformType.HonorRpk },
] as const;

type QuickGamePlatform = (typeof QUICK_GAME_PLATFORMS)[number]['platform'];

/**
 * `createAdSdk` must have ads for each of these. Otherwise it would use the browser's `PcAdSdk`, which gives rewards for
 * videos that were never shown.
 */
export type RuntimePlatform = QuickGamePlatform | PlatformType.TT | PlatformType.WX;

interface DetectedRuntime {
  readonly platform: RuntimePlatform;
  readonly runtime: MiniGameRuntime;
}

/** Detects the mini-game runtime. Returns null if there is none, and on Baidu, whose ads we don't use. */
export function detectRuntime(): DetectedRuntime | null {
  if (isBaidu()) return null;
  const { tt: douyin, wx: weChat } = globalThis;
  const quickGame = globalThis.qg && guarded(globalThis.qg);
  const quickGamePlatform = quickGame && findQuickGamePlatform(quickGame);
  if (quickGame && quickGamePlatform) return { platform: quickGamePlatform, runtime: quickGame };
  if (douyin) return { platform: PlatformType.TT, runtime: guarded(douyin) };
  if (weChat) return { platform: PlatformType.WX, runtime: guarded(weChat) };
  // For unknown manufacturers, we assume OPPO's runtime. This is only a guess, so it comes last.
  if (quickGame) return { platform: PlatformType.OppoRpk, runtime: quickGame };
  return null;
}

/** Returns undefined for an unknown manufacturer. */
function findQuickGamePlatform(runtime: MiniGameRuntime): QuickGamePlatform | undefined {
  const brand = runtime.getSystemInfoSync?.()?.brand;
  // The most reliable source comes first. Each of them may be missing.
  const sources = [runtime.getProvider?.(), globalThis.hbs && 'huawei', navigator.userAgent, brand];
  const platform = sources.map(platformOfMakerIn).find((found) => found !== undefined);
  // Honor devices can also have OPPO's runtime, but always their own ads.
  const isHonorDevice = brand?.toLowerCase() === 'honor';
  return platform === PlatformType.OppoRpk && isHonorDevice ? PlatformType.HonorRpk : platform;
}

/** Returns the platform of the manufacturer that a text contains. */
function platformOfMakerIn(text: unknown): QuickGamePlatform | undefined {
  const words = String(text).toLowerCase();
  return QUICK_GAME_PLATFORMS.find(({ maker }) => words.includes(maker))?.platform;
}
