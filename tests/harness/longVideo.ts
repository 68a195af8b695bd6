import { vi } from 'vitest';
import { interfaceClock } from '#engine';
import { tell } from '#platform/outcome';
import { PlatMgr } from '#platform/PlatMgr';

/** The next rewarded video takes as long as real ones do, and is watched to its end. */
export function longVideo(ms: number): void {
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementationOnce((caller, done) => {
    interfaceClock.once(ms, interfaceClock, () => tell(caller, done, 0));
  });
}
