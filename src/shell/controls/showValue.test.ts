/*
 * Takes a label class from `valueLabel` through its whole life: registered for a one-label
 * package, created from it, updated through the event bus and disposed. The class has to be
 * registered before the object is created, because its `onConstruct` adds the listener.
 */
import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { PackageData } from '#toolkit';
import { Label, UiPackage } from '#toolkit';
import { valueLabel } from './showValue.ts';

const data: PackageData = {
  id: 'purse000',
  name: 'Purse',
  sheets: [],
  resolution: 1,
  items: {
    a: {
      type: 'component',
      kind: 'label',
      name: 'coins',
      width: 90,
      height: 30,
      parts: [{ part: 'text', name: 'title' }],
    },
  },
};

class CoinLabel extends Label {
  /**
   * The package id `purse000` followed by the item key `a`. `CashLabel` inherits this URL, so it
   * is registered for the same item.
   */
  static readonly URL = 'ui://purse000a';
}

const CashLabel = valueLabel(CoinLabel, EventNames.MVC_CASH_CHANGE, () => GameData.inst.cardCoin);

test('a value label shows the current value until it is disposed', () => {
  UiPackage.add('test/Purse', data);
  UiPackage.register(CashLabel.URL, CashLabel);
  GameData.inst.init();

  const label = UiPackage.createObject('Purse', 'coins')!;
  expect(label.text).toBe('0');

  GameData.inst.cardCoin += 1200;
  expect(label.text).toBe('1200');

  label.dispose();
  expect(EventBus.HasListener(EventNames.MVC_CASH_CHANGE)).toBe(false);
});
