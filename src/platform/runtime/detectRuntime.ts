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

/** The mini-game runtime around the package; the desktop if there is none. */
export function detectRuntime(): { platform: PlatformType; runtime: MiniGameRuntime | null } {
  const { qg, tt, wx } = globalThis;
  const agent = navigator.userAgent.toLowerCase();
  const quickGame = QUICK_GAMES.find(([maker]) => agent.includes(maker));
  if (qg && quickGame) {
    const runtime = guarded(qg);
    return { platform: ownKind(quickGame[1], runtime), runtime };
  }
  if (tt) return { platform: PlatformType.TT, runtime: guarded(tt) };
  if (wx) return { platform: PlatformType.WX, runtime: guarded(wx) };
  return { platform: PlatformType.PC, runtime: null };
}

/** Honor devices run OPPO's runtime with ads of their own. */
function ownKind(platform: PlatformType, runtime: MiniGameRuntime): PlatformType {
  const brand = runtime.getSystemInfoSync?.()?.brand?.toLowerCase();
  return platform === PlatformType.OppoRpk && brand === 'honor' ? PlatformType.HonorRpk : platform;
}
