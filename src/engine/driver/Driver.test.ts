import { afterEach, beforeEach, expect, test } from 'vitest';
import { DisplayObject, Driver, gameClock, stage, wallClock } from '#engine';

const { random } = Math;
let driver: Driver;

beforeEach(() => {
  driver = new Driver();
});
afterEach(() => {
  Math.random = random;
  stage.disposeChildren();
});

function addObject(
  name: string,
  area: readonly [x: number, y: number, size: number],
  parent: DisplayObject = stage,
) {
  const object = new DisplayObject();
  const [x, y, size] = area;
  object.name = name;
  object.touchableEverywhere = true;
  object.setSize(size, size);
  return parent.addChild(object.moveTo(x, y));
}

test('find() returns the object on a path and whether it can be pressed', () => {
  const view = addObject('view', [100, 100, 500]);
  const hidden = addObject('panel', [0, 0, 100], view);
  addObject('buyBtn', [0, 0, 10], hidden);
  hidden.visible = false;
  const panel = addObject('panel', [200, 0, 100], view);
  panel.scale.set(2);
  addObject('buyBtn', [10, 20, 30], addObject('row', [0, 0, 100], panel));
  driver.connect({ windows: () => [{ name: 'ShopWnd', view }] });

  const expected = { x: 320, y: 140, width: 60, height: 60, text: '', touchable: true };
  for (const path of ['ShopWnd/panel/row/buyBtn', 'ShopWnd/buyBtn', 'ShopWnd/m_panel/m_buyBtn']) {
    expect(driver.find(path)).toEqual(expected);
  }
  expect([driver.find('ShopWnd/sellBtn'), driver.find('OtherWnd/buyBtn')]).toEqual([null, null]);

  const cover = addObject('cover', [0, 0, 700]);
  expect(driver.find('ShopWnd/buyBtn')?.touchable).toBe(false);
  cover.touchable = false;
  expect(driver.find('ShopWnd/buyBtn')?.touchable).toBe(true);
  cover.blocksTouches = true;
  expect(driver.find('ShopWnd/buyBtn')?.touchable).toBe(false);
});

test('explainUnpressable() names the parts that are visible instead of an unknown one', () => {
  const view = addObject('view', [0, 0, 500]);
  const row = addObject('row', [0, 0, 100], view);
  addObject('buyBtn', [0, 0, 50], row);
  addObject('closeBtn', [200, 0, 50], view);
  addObject('sellBtn', [300, 0, 50], view).visible = false;
  driver.connect({ windows: () => [{ name: 'ShopWnd', view }] });

  expect(driver.explainUnpressable('ShopWnd/sellBtn')).toContain('ShopWnd shows: row, closeBtn, buyBtn');
  expect(driver.explainUnpressable('BagWnd/sellBtn')).toContain('Open windows: ShopWnd');
});

test('press() only works when nothing covers the button', () => {
  let clicks = 0;
  addObject('buyBtn', [100, 100, 50]).onClick = () => clicks++;
  const cover = addObject('cover', [0, 0, 700]);
  expect([driver.press('buyBtn'), clicks]).toEqual([false, 0]);
  cover.dispose();
  expect([driver.press('buyBtn'), clicks]).toEqual([true, 1]);
});

test('advance() moves the game clock and the time of day forward, even in steps of 10 ms', () => {
  const start = wallClock.now();
  const before = gameClock.now;
  for (let i = 0; i < 100; i++) driver.advance(10);
  driver.advance(3_600_000 - 1000);
  expect(gameClock.now - before).toBeCloseTo(3_600_000, 0);
  expect(wallClock.now() - start).toBeGreaterThanOrEqual(3_600_000 - 20);
});

test('the same seed gives the same random numbers', () => {
  const randomNumbers = () => {
    driver.seed(7);
    return Array.from({ length: 5 }, () => Math.floor(Math.random() * 1000));
  };
  expect(randomNumbers()).toEqual(randomNumbers());
  expect(new Set(randomNumbers()).size).toBeGreaterThan(1);
});

test('stats() counts objects, listeners and timers', () => {
  const before = driver.stats();
  const object = addObject('object', [0, 0, 10]);
  object.listen('click', null, () => {});
  gameClock.loop(100, object, () => {});
  const { objects, listeners, timers } = driver.stats();
  expect([objects - before.objects, listeners - before.listeners, timers - before.timers]).toEqual([1, 1, 1]);
});
