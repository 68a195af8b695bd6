import { vi } from 'vitest';
import { PlatMgr } from '#platform/PlatMgr';

/** From now on every rewarded video ends at once: watched to its end, or given up with code 1. */
export function watchVideos(code: 0 | 1 = 0): void {
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementation((gate) => gate.answer(code));
}
