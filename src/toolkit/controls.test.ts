import { beforeEach, expect, test } from 'vitest';
import { input, runFor, stage, Tween } from '#engine';
import { Button } from './Button.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Slider } from './Slider.ts';

beforeEach(() => {
  stage.disposeChildren();
});

function click(x: number, y: number): void {
  input.down(0, x, y);
  input.up(0, x, y);
}

test('a check button has already changed when its click handler runs', () => {
  const button = createOnStage({ check: { kind: 'button', button: { mode: 'check' } } });
  const states: unknown[] = [];
  button.onClick = () => states.push(button instanceof Button && button.selected);
  click(50, 50);
  click(50, 50);
  expect(states).toEqual([true, false]);
});

test('a radio button and the page that it selects stay in sync', () => {
  const tab = (name: string, x: number) =>
    ({ part: 'component', item: urlOf('tab'), name, x, selectsPage: ['tabs', name] }) as const;
  const tabs = createOnStage({
    window: {
      width: 200,
      controllers: [{ name: 'tabs', pages: ['buy', 'sell'] }],
      parts: [tab('buy', 0), tab('sell', 100)],
    },
    tab: { kind: 'button', button: { mode: 'radio' } },
  });
  const selectedStates = () => tabs.children.map((button) => button instanceof Button && button.selected);
  expect(selectedStates()).toEqual([true, false]);
  click(150, 50);
  expect([tabs.controllerAt(0).selectedPage, selectedStates()]).toEqual(['sell', [false, true]]);
  tabs.controllerAt(0).selectedIndex = 0;
  expect(selectedStates()).toEqual([true, false]);
});

test('a child with followsParent has the page of its parent from the start', () => {
  const controllers = [{ name: 'purse', pages: ['short', 'enough'] }];
  const card = createOnStage({
    card: { controllers, parts: [{ part: 'component', item: urlOf('buy'), followsParent: ['purse'] }] },
    buy: { kind: 'button', controllers: [{ name: 'purse', pages: ['enough', 'short'] }] },
  });
  const [button] = card.childrenOf(Button);
  const page = () => button?.controllerAt(0).selectedPage;
  expect(page()).toBe('short');
  card.controllerAt(0).selectedPage = 'enough';
  expect(page()).toBe('enough');
});

test('a button shows the page "down" until the finger is released or leaves it', () => {
  const button = createOnStage({
    tab: {
      kind: 'button',
      button: { mode: 'check' },
      controllers: [{ name: 'button', pages: ['up', 'down', 'selected'] }],
    },
  });
  const pages: string[] = [];
  button.controllerAt(0).onChange(null, ({ selectedPage }) => pages.push(selectedPage));
  click(50, 50);
  input.down(0, 50, 50);
  input.move(0, 500, 50);
  input.up(0, 500, 50);
  // First a click, which selects the button after its release. Then a press that leaves the button.
  expect(pages).toEqual(['down', 'up', 'selected', 'down', 'selected']);
});

test('a disabled button ignores clicks', () => {
  const button = createOnStage({ plain: { kind: 'button' } });
  let clicks = 0;
  button.onClick = () => clicks++;
  if (button instanceof Button) button.enabled = false;
  click(50, 50);
  expect(clicks).toBe(0);
});

test('a progress bar keeps values outside its range, but never draws them wider than the bar', () => {
  const bar = createOnStage({
    bar: {
      kind: 'progress',
      titleFormat: 'both',
      parts: [
        { part: 'shape', shape: 'rect', name: 'bar', width: 100, height: 10 },
        { part: 'text', name: 'title' },
      ],
    },
  });
  if (!(bar instanceof ProgressBar)) throw new Error('no bar');
  bar.max = 200;
  const shown = [-5, 50.5, 900].map((value) => {
    bar.value = value;
    return [bar.value, bar.children[0]!.width, bar.text];
  });
  expect(shown).toEqual([
    [-5, 0, '0/200'],
    [50.5, 25.25, '51/200'],
    [900, 100, '900/200'],
  ]);
});

test('a slider sends whole numbers when it is dragged, but nothing when code sets its value', () => {
  const slider = createOnStage({
    slider: {
      kind: 'slider',
      parts: [{ part: 'shape', shape: 'rect', name: 'bar', width: 100, height: 10 }],
    },
  });
  if (!(slider instanceof Slider)) throw new Error('no slider');
  slider.max = 10;
  const sentValues: number[] = [];
  slider.listen('change', null, (value: number) => sentValues.push(value));
  slider.value = 3;
  input.down(1, 52, 5);
  input.move(1, 53, 5);
  input.move(1, 300, 5);
  input.up(1, 300, 5);
  expect([sentValues, slider.value]).toEqual([[5, 10], 10]);
});

test('a slider follows the mouse only while it is pressed', () => {
  const slider = createOnStage({
    slider: {
      kind: 'slider',
      parts: [
        { part: 'shape', shape: 'rect', name: 'bar', x: 10, width: 80, height: 10 },
        { part: 'shape', shape: 'rect', name: 'grip', width: 20, height: 20 },
      ],
    },
  });
  if (!(slider instanceof Slider)) throw new Error('no slider');
  input.move(0, 50, 5);
  expect(slider.value).toBe(0);
  input.down(0, 50, 5);
  expect([slider.value, slider.children[1]!.x]).toEqual([50, 40]);
});

test('a pressed button shrinks around its centre, but can still be clicked at its edge', () => {
  const button = createOnStage({ plain: { kind: 'button' } });
  let clicks = 0;
  button.onClick = () => clicks++;
  button.scale.set(0.5);
  input.down(0, 1, 1);
  // The button's own scale changes while it is pressed.
  Tween.to(button, { scaleX: 1, scaleY: 1 }, 100);
  runFor(200);
  expect(button.boundsInParent().width).toBeCloseTo(94);
  expect(button.boundsInParent().x).toBeCloseTo(3);
  input.up(0, 1, 1);
  runFor(200);
  expect(clicks).toBe(1);
  expect(button.boundsInParent()).toMatchObject({ x: 0, y: 0, width: 100, height: 100 });
});
