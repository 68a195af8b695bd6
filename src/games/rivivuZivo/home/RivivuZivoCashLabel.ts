import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { showValue } from '#shell/controls/showValue';
import { CashLabel } from '../ui/GameRivivuZivo.gen.ts';
import { offerMoney, purse } from './money.ts';
import { Money } from './RewardWnd.ts';

/** The cash of the mode that is played; a tap leads to more. */
export class RivivuZivoCashLabel extends CashLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    showValue(this, EventNames.MVC_RivivuZivo_MONEY, () => Utils.FormatCash(purse().cash));
    this.onClick = () => offerMoney(purse(), Money.Cash);
  }
}
