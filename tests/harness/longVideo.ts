import { vi } from 'vitest';
import { interfaceClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';

/** The next rewarded video takes as long as real ones do. Only a caller who is still there hears of its end. */
export function longVideo(ms: number): void {
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementationOnce((caller, done) => {
    interfaceClock.once(ms, caller ?? interfaceClock, () => done?.({ code: 0 }));
  });
}
