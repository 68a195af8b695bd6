import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';

/** Yuan, to a tenth: sums of tenths would slowly go astray. */
export function earn(yuan: number): void {
  GameData.inst.CFishCoin = Utils.FomatFloat(GameData.inst.CFishCoin + yuan, 1);
}

export const balance = (): string => `余额：${Utils.FomatFloat(GameData.inst.CFishCoin, 1)}元`;
