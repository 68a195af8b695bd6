import { guarded } from '../guarded.ts';
import { PlatformType } from '../PlatformType.ts';
import type { MiniGameRuntime } from './MiniGameRuntime.ts';

declare global {
  /** The quick games of OPPO, Honor, vivo, Huawei and Xiaomi. */
  var qg: MiniGameRuntime | undefined;
  /** Douyin. */
  var tt: MiniGameRuntime | undefined;
  /** WeChat. */
  var wx: MiniGameRuntime | undefined;
}

/** Quick games share one global; the maker stands in the user agent. */
const QUICK_GAMES = [
  ['oppo', PlatformType.OppoRpk],
  ['vivo', PlatformType.VivoRpk],
  ['huawei', PlatformType.HwRpk],
  ['xiaomi', PlatformType.xiaomiRpk],
] as const;

type QuickGame = (typeof QUICK_GAMES)[number][1];

/** Whatever is found here needs ads of its own: as a page it would pay for videos that nobody has seen. */
export type RuntimePlatform = QuickGame | PlatformType.HonorRpk | PlatformType.TT | PlatformType.WX;

interface DetectedRuntime {
  readonly platform: RuntimePlatform;
  readonly runtime: MiniGameRuntime;
}

/** The mini-game runtime around the package, if there is one. */
export function detectRuntime(): DetectedRuntime | null {
  const { qg, tt, wx } = globalThis;
  const agent = navigator.userAgent.toLowerCase();
  const quickGame = QUICK_GAMES.find(([maker]) => agent.includes(maker));
  if (qg && quickGame) return detectHonor(quickGame[1], guarded(qg));
  if (tt) return { platform: PlatformType.TT, runtime: guarded(tt) };
  if (wx) return { platform: PlatformType.WX, runtime: guarded(wx) };
  // Makers that do not name themselves run OPPO's runtime.
  return qg ? detectHonor(PlatformType.OppoRpk, guarded(qg)) : null;
}

/** Honor devices run OPPO's runtime with ads of their own. */
function detectHonor(platform: QuickGame, runtime: MiniGameRuntime): DetectedRuntime {
  const brand = runtime.getSystemInfoSync?.()?.brand?.toLowerCase();
  const isHonor = platform === PlatformType.OppoRpk && brand === 'honor';
  return { platform: isHonor ? PlatformType.HonorRpk : platform, runtime };
}
