import { vi } from 'vitest';
import { interfaceClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoEnd } from '#platform/VideoGate';

/** The next rewarded video takes as long as real ones do, and is watched to its end. */
export function longVideo(ms: number): void {
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementationOnce((gate) => {
    interfaceClock.once(ms, gate, () => gate.answer(VideoEnd.Watched));
  });
}
