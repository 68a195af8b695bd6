import { DateUtil } from '#core/DateUtil';
import { GameData } from '#savedata/GameData';

/** Time in which the player gets one bait back, up to the maximum. */
const BAIT_RECOVERY_MS = 600_000;
const MAX_RECOVERED_BAIT = 10;

/** Adds the bait that has recovered since the last time, up to the maximum. */
export function recoverBait(mapId: number): void {
  const recoveredBait = takeRecoveredBait();
  const bait = GameData.inst.getBaitNum(mapId);
  const isUnlimited = bait < 0;
  if (recoveredBait === 0 || isUnlimited || bait >= MAX_RECOVERED_BAIT) return;
  GameData.inst.setBaitNum(mapId, Math.min(bait + recoveredBait, MAX_RECOVERED_BAIT));
}

/** Returns the recovered bait. If there is any, or the clock was set back, the wait for the next one starts again. */
function takeRecoveredBait(): number {
  const now = DateUtil.getCrtTime();
  // In a damaged save, the time may not be a number.
  const lastRecovery = Number(GameData.inst.RecoverBaitTime) || 0;
  const recoveredBait = Math.floor((now - lastRecovery) / BAIT_RECOVERY_MS);
  if (recoveredBait !== 0) GameData.inst.RecoverBaitTime = now;
  return Math.max(0, recoveredBait);
}
