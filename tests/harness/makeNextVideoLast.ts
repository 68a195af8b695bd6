import { vi } from 'vitest';
import { interfaceClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoOutcome } from '#platform/VideoGate';

/** The next rewarded video takes as long as real ones do, and is watched to its end. */
export function makeNextVideoLast(ms: number): void {
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementationOnce((gate) => {
    interfaceClock.once(ms, gate, () => gate.reportOutcome(VideoOutcome.Watched));
  });
}
