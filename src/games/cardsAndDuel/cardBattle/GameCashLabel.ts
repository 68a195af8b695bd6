import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { CashLabel } from '../ui/Game.gen.ts';

export const GameCashLabel = valueLabel(CashLabel, EventNames.MVC_CASH_CHANGE, () => GameData.inst.cardCoin);
