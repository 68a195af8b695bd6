/*
 * Drives buttons, progress bars and sliders with simulated pointer input and checks their state,
 * reported events and drawn bounds. Each test puts a component on the emptied stage, sends `input`
 * calls in stage pixels and reads the result right after them. Only the tests of the press effect
 * let time pass, because that effect is animated. Coordinates therefore depend on the sizes and
 * positions in the component data of each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { input, runFor, stage, Tween } from '#engine';
import { Button } from './Button.ts';
import type { ClassOf, Component } from './Component.ts';
import { createOnStage, urlOf } from './fixture.ts';
import type { ComponentData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Slider } from './Slider.ts';

// The stage is shared, and the controls of all tests lie at the same corner. One left from an
// earlier test could take the pointer input meant for the next.
beforeEach(() => {
  stage.disposeChildren();
});

/** Creates a control of 100 × 100 px at the top left corner of the stage. */
function createControl<T extends Component>(type: ClassOf<T>, data: Partial<ComponentData>): T {
  const control = createOnStage({ control: data });
  // Narrows the result to `T` for the caller. The class follows from `kind` in the data, so a
  // `kind` that doesn't fit `type` fails here instead of in a later expectation.
  if (!(control instanceof type)) throw new Error(`the control is no ${type.name}`);
  return control;
}

function click(x: number, y: number): void {
  input.down(0, x, y);
  input.up(0, x, y);
}

test('a check button has already changed when its click handler runs', () => {
  const button = createControl(Button, { kind: 'button', button: { mode: 'check' } });
  const statesAtClick: boolean[] = [];
  button.onClick = () => statesAtClick.push(button.selected);

  click(50, 50);
  click(50, 50);

  expect(statesAtClick).toEqual([true, false]);
});

/** Creates a window with pages and a row of radio buttons, each of which selects the page with its name. */
function createWindowWithTabs(...pages: readonly string[]): Component {
  // The tabs stand 100 px apart, so the second one covers x from 100 to 200 and a click at 150
  // hits it.
  const tabs = pages.map((name, i) => {
    const selectsPage = ['tabs', name] as const;
    return { part: 'component', item: urlOf('tab'), name, x: 100 * i, selectsPage } as const;
  });
  return createOnStage({
    window: { width: 100 * pages.length, controllers: [{ name: 'tabs', pages }], parts: tabs },
    tab: { kind: 'button', button: { mode: 'radio' } },
  });
}

test('a radio button and the page that it selects stay in sync', () => {
  const window = createWindowWithTabs('buy', 'sell');
  const tabs = window.controllerAt(0);
  const selectedButtons = () =>
    window
      .childrenOf(Button)
      .filter(({ selected }) => selected)
      .map(({ name }) => name);
  // Nothing was clicked yet: linking the buttons to the pages is enough to select the one whose
  // page is open.
  expect(selectedButtons()).toEqual(['buy']);

  click(150, 50);
  expect(tabs.selectedPage).toBe('sell');
  expect(selectedButtons()).toEqual(['sell']);

  // Checks the other direction: code changes the page, and the buttons follow.
  tabs.selectedPage = 'buy';
  expect(selectedButtons()).toEqual(['buy']);
});

test('a button with `followsParent` shows the page with the same name as the page of its parent', () => {
  const card = createOnStage({
    card: {
      controllers: [{ name: 'purse', pages: ['short', 'enough'] }],
      parts: [{ part: 'component', item: urlOf('buy'), followsParent: ['purse'] }],
    },
    // The order of the pages doesn't matter.
    buy: { kind: 'button', controllers: [{ name: 'purse', pages: ['enough', 'short'] }] },
  });
  const purseOfCard = card.controllerAt(0);
  const purseOfButton = card.childAt(0, Button).controllerAt(0);
  // The page is taken over while the card is built, before any change. The button lists its pages
  // in reverse order, so a match by index would give "enough" here.
  expect(purseOfButton.selectedPage).toBe('short');

  purseOfCard.selectedPage = 'enough';
  expect(purseOfButton.selectedPage).toBe('enough');
});

test('a button shows the page "down" until the finger is released or leaves it', () => {
  const button = createControl(Button, {
    kind: 'button',
    button: { mode: 'check' },
    controllers: [{ name: 'button', pages: ['up', 'down', 'selected'] }],
  });
  const shownPages: string[] = [];
  button.controllerAt(0).onChange(null, ({ selectedPage }) => shownPages.push(selectedPage));
  // The release happens outside the button, so it doesn't count as a click and leaves the
  // selection as it was.
  const pressAndLeave = () => {
    input.down(0, 50, 50);
    input.move(0, 500, 50);
    input.up(0, 500, 50);
  };

  pressAndLeave();
  // `splice(0)` returns the recorded pages and empties the array, so the next expectation sees
  // only what happens after this one.
  expect(shownPages.splice(0)).toEqual(['down', 'up']);

  click(50, 50);
  // The release brings back "up" before the click selects the button, hence three pages instead of
  // two.
  expect(shownPages.splice(0), 'when a click selects the button').toEqual(['down', 'up', 'selected']);

  pressAndLeave();
  // Leaving a selected button returns it to "selected", not to "up".
  expect(shownPages, 'while the button is selected').toEqual(['down', 'selected']);
});

test('a disabled button ignores clicks', () => {
  const button = createControl(Button, { kind: 'button' });
  let clickCount = 0;
  button.onClick = () => clickCount++;
  button.enabled = false;

  click(50, 50);

  expect(clickCount).toBe(0);
});

test('a progress bar keeps values outside its range, but never draws them wider than the bar', () => {
  const bar = createControl(ProgressBar, {
    kind: 'progress',
    titleFormat: 'both',
    parts: [
      { part: 'shape', shape: 'rect', name: 'bar', width: 100, height: 10 },
      { part: 'text', name: 'title' },
    ],
  });
  // Differs from the width of 100 px, so a mix-up of values and pixels would show: 50.5 of 200
  // fills 25.25 px.
  bar.max = 200;

  const results = [-5, 50.5, 900].map((value) => {
    bar.value = value;
    return { value: bar.value, drawnWidth: bar.children[0]!.width, text: bar.text };
  });

  // The text is rounded and doesn't go below 0, but it may exceed the maximum, unlike the drawn
  // width.
  expect(results).toEqual([
    { value: -5, drawnWidth: 0, text: '0/200' },
    { value: 50.5, drawnWidth: 50.5 / 2, text: '51/200' },
    { value: 900, drawnWidth: 100, text: '900/200' },
  ]);
});

test('a slider reports whole numbers when it is dragged, but nothing when code sets its value', () => {
  const slider = createControl(Slider, {
    kind: 'slider',
    parts: [{ part: 'shape', shape: 'rect', name: 'bar', width: 100, height: 10 }],
  });
  // With 10 values on 100 px, a value changes only about every 10 px.
  slider.max = 10;
  const reportedValues: number[] = [];
  slider.listen('change', null, (value: number) => reportedValues.push(value));

  slider.value = 3;
  expect(reportedValues).toEqual([]);

  input.down(1, 52, 5);
  // Positions 52 and 53 give 5.2 and 5.3, which both round to 5, so this move reports nothing. The
  // next one lies far beyond the track and is limited to 10.
  input.move(1, 53, 5);
  input.move(1, 300, 5);
  input.up(1, 300, 5);
  expect(reportedValues).toEqual([5, 10]);
  expect(slider.value).toBe(10);
});

test('a slider follows the mouse only while it is pressed', () => {
  const slider = createControl(Slider, {
    kind: 'slider',
    parts: [
      { part: 'shape', shape: 'rect', name: 'bar', x: 10, width: 80, height: 10 },
      { part: 'shape', shape: 'rect', name: 'grip', width: 20, height: 20 },
    ],
  });
  const grip = slider.children[1]!;
  // The track starts at x = 10, so its middle is at 50. Measured from the edge of the slider
  // instead, the share would be 50 / 80 and the value wrong.
  const xAtHalf = 10 + 80 / 2;
  const xAtThreeQuarters = 10 + (80 * 3) / 4;

  input.move(0, xAtHalf, 5);
  expect(slider.value, 'before the press').toBe(0);

  input.down(0, xAtHalf, 5);
  expect(slider.value).toBe(50);
  // `x` is the left edge of the grip, so half its width leads to its centre: 40 + 20 / 2 = 50.
  expect(grip.x + grip.width / 2).toBe(xAtHalf);

  input.move(0, xAtThreeQuarters, 5);
  expect(slider.value).toBe(75);

  input.up(0, xAtThreeQuarters, 5);
  // The pointer is back over the middle, but a move without a pressed pointer must not set the
  // value to 50 again.
  input.move(0, xAtHalf, 5);
  expect(slider.value, 'after the release').toBe(75);
});

/** Width and height of a pressed button, as a share of its size. */
const PRESSED_SCALE = 0.94;
/** Longer than a button needs to shrink or to grow back. */
const PRESS_EFFECT_MS = 200;

test('a pressed button shrinks around its centre, but can still be clicked at its edge', () => {
  const button = createControl(Button, { kind: 'button', width: 100, height: 100 });
  let clickCount = 0;
  button.onClick = () => clickCount++;

  // The pressed button covers only 3 to 97 px, so this point ends up outside the drawn area. The
  // release at the same point must still count as a click.
  input.down(0, 1, 1);
  runFor(PRESS_EFFECT_MS);
  const pressedBounds = button.boundsInParent();
  expect(pressedBounds.width).toBeCloseTo(100 * PRESSED_SCALE);
  expect(pressedBounds.x).toBeCloseTo((100 - 100 * PRESSED_SCALE) / 2);

  input.up(0, 1, 1);
  expect(clickCount).toBe(1);
});

test('a pressed button works as usual while other code changes its scale', () => {
  const button = createControl(Button, { kind: 'button', width: 100, height: 100 });
  let clickCount = 0;
  button.onClick = () => clickCount++;
  button.scale.set(0.5);

  input.down(0, 1, 1);
  // Ends before the press effect has had its full time, so both are finished when the bounds are
  // read. The expected 94 px show that the press effect applies on top of the scale set by the
  // tween, rather than one overwriting the other.
  Tween.to(button, { scaleX: 1, scaleY: 1 }, PRESS_EFFECT_MS / 2);
  runFor(PRESS_EFFECT_MS);
  const pressedBounds = button.boundsInParent();
  expect(pressedBounds.width).toBeCloseTo(100 * PRESSED_SCALE);
  expect(pressedBounds.x).toBeCloseTo((100 - 100 * PRESSED_SCALE) / 2);

  input.up(0, 1, 1);
  expect(clickCount).toBe(1);
  runFor(PRESS_EFFECT_MS);
  // After the release, the button has exactly the size and place that the tween gave it, with
  // nothing left of the press effect.
  expect(button.boundsInParent()).toMatchObject({ x: 0, y: 0, width: 100, height: 100 });
});
