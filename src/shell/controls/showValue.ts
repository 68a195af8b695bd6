import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';

/**
 * Lets an object show a value of the save data, now and whenever the event tells of a change, for as long as it
 * lives. A game's coin label is its package's own label and this:
 *
 *     export class GameCashLabel extends CashLabel {
 *       protected override onConstruct(): void {
 *         super.onConstruct();
 *         showValue(this, EventNames.MVC_CASH_CHANGE, () => GameData.inst.cardCoin);
 *       }
 *     }
 *
 * The game's launch operation names it among its `classes`.
 */
export function showValue(object: DisplayObject, event: string, read: () => number | string): void {
  const show = () => {
    object.text = String(read());
  };
  EventBus.On(event, object, show);
  show();
}
