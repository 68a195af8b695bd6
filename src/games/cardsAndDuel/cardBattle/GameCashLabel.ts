import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { showValue } from '#shell/controls/showValue';
import { CashLabel } from '../ui/Game.gen.ts';

/** The card coins. */
export class GameCashLabel extends CashLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    showValue(this, EventNames.MVC_CASH_CHANGE, () => GameData.inst.cardCoin);
  }
}
