import { PlatMgr } from '#platform/PlatMgr';

/** From now on every rewarded video ends at once: watched to its end, or given up with code 1. */
export function endVideosAtOnce(code: 0 | 1 = 0): void {
  PlatMgr.AdSdk.playVideo = (gate) => gate.reportOutcome(code);
}
