/*
 * Tests the driver on real display objects. Each test gets a new driver, but the stage, the clocks
 * and Math.random are shared, so the hook after each test empties the stage and puts Math.random
 * back, while tests of clocks and counts compare with values read beforehand. Windows are plain
 * pairs of name and view passed to `connect()`. No screen is set, so page pixels are stage units.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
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

/**
 * Adds a square that takes presses on its whole area. Later children of a parent lie above earlier
 * ones, so the order of calls decides what covers a button.
 */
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

// The paths name each level, skip `panel` and `row`, or use the `m_` prefix, which the search also
// accepts for objects named without it.
test.each(['ShopWnd/panel/row/buyBtn', 'ShopWnd/buyBtn', 'ShopWnd/m_panel/m_buyBtn'])(
  'find() returns the visible object on the path %s, with its area on the stage',
  (path) => {
    const view = addObject('view', [100, 100, 500]);
    // Comes before the visible panel, so a search that ignored visibility would return its button,
    // 10 units wide at (100, 100).
    const hiddenPanel = addObject('panel', [0, 0, 100], view);
    addObject('buyBtn', [0, 0, 10], hiddenPanel);
    hiddenPanel.visible = false;

    const panel = addObject('panel', [200, 0, 100], view);
    panel.scale.set(2);
    addObject('buyBtn', [10, 20, 30], addObject('row', [0, 0, 100], panel));
    driver.connect({ windows: () => [{ name: 'ShopWnd', view }] });

    // The panel's scale applies to its contents, not to its own position: x is 320, y is 140 and
    // the size is 60.
    expect(driver.find(path)).toEqual({
      x: 100 + 200 + 2 * 10,
      y: 100 + 2 * 20,
      width: 2 * 30,
      height: 2 * 30,
      text: '',
      canBePressed: true,
      canBePressedSoon: true,
    });
  },
);

test('find() returns null for unknown objects and windows', () => {
  const view = addObject('view', [0, 0, 500]);
  addObject('buyBtn', [0, 0, 50], view);
  driver.connect({ windows: () => [{ name: 'ShopWnd', view }] });

  expect(driver.find('ShopWnd/sellBtn')).toBeNull();
  expect(driver.find('OtherWnd/buyBtn')).toBeNull();
});

test.each([
  { cover: 'a touchable object', properties: {}, canBePressed: false },
  { cover: 'an untouchable object', properties: { touchable: false }, canBePressed: true },
  {
    cover: 'an untouchable object that blocks touches',
    properties: { touchable: false, blocksTouches: true },
    canBePressed: false,
  },
])('find() reports `touchable: $canBePressed` for a button behind $cover', ({ properties, canBePressed }) => {
  addObject('buyBtn', [0, 0, 50]);
  const cover = addObject('cover', [0, 0, 700]);
  Object.assign(cover, properties);

  const button = driver.find('buyBtn');

  expect(button?.canBePressed).toBe(canBePressed);
});

test('explainUnpressable() lists the visible parts of a window, or the open windows if it is closed', () => {
  const view = addObject('view', [0, 0, 500]);
  const row = addObject('row', [0, 0, 100], view);
  addObject('buyBtn', [0, 0, 50], row);
  addObject('closeBtn', [200, 0, 50], view);
  addObject('sellBtn', [300, 0, 50], view).visible = false;
  driver.connect({ windows: () => [{ name: 'ShopWnd', view }] });

  // Names come level by level: `row` and `closeBtn` are children of the view, `buyBtn` is one
  // level deeper. The hidden `sellBtn` is left out.
  expect(driver.explainUnpressable('ShopWnd/sellBtn')).toContain('ShopWnd shows: row, closeBtn, buyBtn');
  expect(driver.explainUnpressable('BagWnd/sellBtn')).toContain('Open windows: ShopWnd');
});

test('press() only works when nothing covers the button', () => {
  const onClick = vi.fn();
  addObject('buyBtn', [100, 100, 50]).onClick = onClick;
  const cover = addObject('cover', [0, 0, 700]);

  expect(driver.press('buyBtn')).toBe(false);
  expect(onClick).not.toHaveBeenCalled();

  cover.dispose();
  expect(driver.press('buyBtn')).toBe(true);
  expect(onClick).toHaveBeenCalledOnce();
});

test('advance() moves the game clock and the time of day forward, even in steps of 10 ms', () => {
  const hourMs = 3_600_000;
  const timeOfDayBefore = wallClock.now();
  const gameTimeBefore = gameClock.now;

  // The driver carries the difference from whole steps over to the next call, or the rounding of
  // 100 short calls could add up. The total is 1000 + 3,599,000 = 3,600,000 ms.
  for (let i = 0; i < 100; i++) driver.advance(10);
  driver.advance(hourMs - 1000);

  expect(gameClock.now - gameTimeBefore).toBeCloseTo(hourMs, 0);
  expect(wallClock.now() - timeOfDayBefore).toBeGreaterThanOrEqual(hourMs - 20);
});

test('the same seed gives the same random numbers', () => {
  const randomNumbers = () => {
    driver.seed(7);
    return Array.from({ length: 5 }, () => Math.floor(Math.random() * 1000));
  };

  const numbers = randomNumbers();

  expect(randomNumbers()).toEqual(numbers);
  // A generator stuck on one number would pass the check above.
  const differentNumbers = new Set(numbers);
  expect(differentNumbers.size).toBeGreaterThan(1);
});

test('stats() counts objects, listeners and timers', () => {
  const before = driver.stats();

  const object = addObject('object', [0, 0, 10]);
  object.listen('click', null, () => {});
  gameClock.loop(100, object, () => {});

  expect(driver.stats()).toMatchObject({
    objectCount: before.objectCount + 1,
    listenerCount: before.listenerCount + 1,
    timerCount: before.timerCount + 1,
  });
});
