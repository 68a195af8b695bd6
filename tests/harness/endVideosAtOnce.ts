import { PlatMgr } from '#platform/PlatMgr';

/** Makes every later rewarded video end at once. Outcome 0 means fully watched, 1 means closed early. */
export function endVideosAtOnce(outcome: 0 | 1 = 0): void {
  PlatMgr.AdSdk.playVideo = (gate) => gate.reportOutcome(outcome);
}
