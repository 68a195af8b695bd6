import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import type { BoundClass } from '#toolkit';

/** Lets an object show a value, now and whenever the event tells of a change, for as long as it lives. */
export function showValue(object: DisplayObject, event: string, getValue: () => number | string): void {
  const updateText = () => {
    object.text = String(getValue());
  };
  EventBus.On(event, object, updateText);
  updateText();
}

/**
 * A package's label that follows a value wherever it is shown. A tap may lead to more of it.
 *
 *     const PearlLabel = valueLabel(CoinLabel, EventNames.MVC_PEARLS_CHANGE, () => GameData.inst.pearls);
 *
 * The game's launch operation names it among its `customClasses`.
 */
export function valueLabel(
  label: BoundClass,
  event: string,
  getValue: () => number | string,
  onTap: (() => void) | null = null,
): BoundClass {
  return class extends label {
    protected override onConstruct(): void {
      super.onConstruct();
      showValue(this, event, getValue);
      this.onClick = onTap;
    }
  };
}
