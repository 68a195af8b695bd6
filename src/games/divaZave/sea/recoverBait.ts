import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** A bait comes back in this time, as long as there are fewer than so many. */
export const RECOVER_BAIT_MS = 600_000;
const MOST_RECOVERED = 10;

/** Gives a map the bait that has come back since the last look. A clock that was set back brings none. */
export function recoverBait(mapId: number): void {
  const data = GameData.inst;
  const now = DateUtil.getCrtTime();
  const bait = data.getBaitNum(mapId);
  if (bait >= 0 && bait < MOST_RECOVERED) {
    const come = Math.max(0, Math.floor((now - data.RecoverBaitTime) / RECOVER_BAIT_MS));
    data.setBaitNum(mapId, Math.min(bait + come, MOST_RECOVERED));
  }
  data.RecoverBaitTime = now;
}
