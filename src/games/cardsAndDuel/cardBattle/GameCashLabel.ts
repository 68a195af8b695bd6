import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { CashLabel } from '../ui/Game.gen.ts';

/** Shows the coins of the card battle. `CashLabel` is the same label without a number. */
export const GameCashLabel = valueLabel(CashLabel, EventNames.MVC_CASH_CHANGE, () => GameData.inst.cardCoin);
