import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** A bait comes back in this time, as long as there are fewer than so many. */
const RECOVER_BAIT_MS = 600_000;
const MOST_RECOVERED = 10;

/** Gives a map the bait that has come back since the last one was due. A clock that was set back begins anew. */
export function recoverBait(mapId: number): void {
  const data = GameData.inst;
  const now = DateUtil.getCrtTime();
  const come = Math.floor((now - data.RecoverBaitTime) / RECOVER_BAIT_MS);
  if (come === 0) return;
  data.RecoverBaitTime = now;
  const bait = data.getBaitNum(mapId);
  if (come > 0 && bait >= 0 && bait < MOST_RECOVERED)
    data.setBaitNum(mapId, Math.min(bait + come, MOST_RECOVERED));
}
