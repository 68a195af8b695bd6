import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';

/** Yuan, to a tenth: sums of tenths would slowly go astray. */
export function earn(yuan: number): void {
  GameData.inst.CFishCoin = Utils.FomatFloat(GameData.inst.CFishCoin + yuan, 1);
}

/** What the next visit pays if the page goes now: during a trip its ticket, then what it has brought. */
export const unpaid = storedNumber('chineseFishing.unpaid', 0);

export const balance = (): string => `余额：${Utils.FomatFloat(GameData.inst.CFishCoin, 1)}元`;
