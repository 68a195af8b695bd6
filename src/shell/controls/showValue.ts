import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import type { ComponentClassWithUrl } from '#toolkit';

/** Shows a value as the text of an object, and updates it at every `event` until the object is disposed. */
export function showValue(object: DisplayObject, event: string, getValue: () => number | string): void {
  const updateText = () => {
    object.text = String(getValue());
  };
  EventBus.On(event, object, updateText);
  updateText();
}

/**
 * Returns a label class that always shows the current value. Tapping the label calls `onTap`.
 *
 *     const PearlLabel = valueLabel(CoinLabel, EventNames.MVC_PEARLS_CHANGE, () => GameData.inst.pearls);
 *
 * Add the class to the `customClasses` in the game's call of `addLaunch`.
 */
export function valueLabel(
  label: ComponentClassWithUrl,
  event: string,
  getValue: () => number | string,
  onTap: (() => void) | null = null,
): ComponentClassWithUrl {
  return class extends label {
    protected override onConstruct(): void {
      super.onConstruct();
      showValue(this, event, getValue);
      this.onClick = onTap;
    }
  };
}
