import { vi } from 'vitest';
import { interfaceClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoOutcome } from '#platform/VideoGate';

/** Makes the next rewarded video take this much time, like a real one. The player watches all of it. */
export function makeNextVideoLast(ms: number): void {
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementationOnce((gate) => {
    interfaceClock.once(ms, gate, () => gate.reportOutcome(VideoOutcome.Watched));
  });
}
