import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** Time in which the player gets one bait back, up to the maximum. */
const BAIT_RECOVERY_MS = 600_000;
const MAX_RECOVERED_BAIT = 10;

/** Adds the bait that has recovered since the last time. Then the wait for the next one starts from the beginning. */
export function recoverBait(mapId: number): void {
  const save = GameData.inst;
  const now = DateUtil.getCrtTime();
  const elapsedMs = now - save.RecoverBaitTime;
  const recoveredBait = Math.floor(elapsedMs / BAIT_RECOVERY_MS);
  if (recoveredBait === 0) return;
  save.RecoverBaitTime = now;
  const wasClockSetBack = elapsedMs < 0;
  if (wasClockSetBack) return;

  const bait = save.getBaitNum(mapId);
  const isUnlimited = bait < 0;
  if (isUnlimited || bait >= MAX_RECOVERED_BAIT) return;
  save.setBaitNum(mapId, Math.min(bait + recoveredBait, MAX_RECOVERED_BAIT));
}
