import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** Time in which the player gets one bait back, up to the maximum. */
const BAIT_RECOVERY_MS = 600_000;
const MAX_RECOVERED_BAIT = 10;

/** Adds the bait that has recovered since the last time. If the clock was set back, the waiting time starts again. */
export function recoverBait(mapId: number): void {
  const data = GameData.inst;
  const now = DateUtil.getCrtTime();
  const recovered = Math.floor((now - data.RecoverBaitTime) / BAIT_RECOVERY_MS);
  if (recovered === 0) return;
  data.RecoverBaitTime = now;
  const bait = data.getBaitNum(mapId);
  if (recovered > 0 && bait >= 0 && bait < MAX_RECOVERED_BAIT)
    data.setBaitNum(mapId, Math.min(bait + recovered, MAX_RECOVERED_BAIT));
}
