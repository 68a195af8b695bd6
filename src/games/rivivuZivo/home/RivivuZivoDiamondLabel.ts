import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { showValue } from '#shell/controls/showValue';
import { DiamondLabel } from '../ui/GameRivivuZivo.gen.ts';
import { offerMoney, purse } from './money.ts';
import { Money } from './RewardWnd.ts';

/** The diamonds of the mode that is played; a tap leads to more. */
export class RivivuZivoDiamondLabel extends DiamondLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    showValue(this, EventNames.MVC_RivivuZivo_MONEY, () => Utils.FormatCash(purse().diamonds));
    this.onClick = () => offerMoney(purse(), Money.Diamonds);
  }
}
