import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** A bait comes back in this time, as long as there are fewer than so many. */
const BAIT_RECOVERY_MS = 600_000;
const MAX_RECOVERED_BAIT = 10;

/** Gives a map the bait that has come back since the last one was due. A clock that was set back begins anew. */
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
