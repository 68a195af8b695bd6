import { beforeEach, expect, test } from 'vitest';
import { input, runFor, stage, Tween } from '#engine';
import { Button } from './Button.ts';
import { show, urlOf } from './fixture.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Slider } from './Slider.ts';

beforeEach(() => {
  stage.disposeChildren();
});

function click(x: number, y: number): void {
  input.down(0, x, y);
  input.up(0, x, y);
}

test('a check button has its new state when the click handler runs', () => {
  const button = show({ check: { kind: 'button', button: { mode: 'check' } } });
  const states: unknown[] = [];
  button.onClick = () => states.push(button instanceof Button && button.selected);
  click(50, 50);
  click(50, 50);
  expect(states).toEqual([true, false]);
});

test('radio buttons and the page of their parent follow each other', () => {
  const tab = (name: string, x: number) =>
    ({ part: 'component', item: urlOf('tab'), name, x, selectsPage: ['tabs', name] }) as const;
  const tabs = show({
    window: {
      width: 200,
      controllers: [{ name: 'tabs', pages: ['buy', 'sell'] }],
      parts: [tab('buy', 0), tab('sell', 100)],
    },
    tab: { kind: 'button', button: { mode: 'radio' } },
  });
  const on = () => tabs.children.map((button) => button instanceof Button && button.selected);
  expect(on()).toEqual([true, false]);
  click(150, 50);
  expect([tabs.controllerAt(0).selectedPage, on()]).toEqual(['sell', [false, true]]);
  tabs.controllerAt(0).selectedIndex = 0;
  expect(on()).toEqual([true, false]);
});

test('a button that follows its card shows from the start whether that can be paid', () => {
  const controllers = [{ name: 'purse', pages: ['short', 'enough'] }];
  const card = show({
    card: { controllers, parts: [{ part: 'component', item: urlOf('buy'), followsParent: ['purse'] }] },
    buy: { kind: 'button', controllers: [{ name: 'purse', pages: ['enough', 'short'] }] },
  });
  const [button] = card.childrenOf(Button);
  const page = () => button?.controllerAt(0).selectedPage;
  expect(page()).toBe('short');
  card.controllerAt(0).selectedPage = 'enough';
  expect(page()).toBe('enough');
});

test('a button shows one page for its state, and is up again when the finger leaves it', () => {
  const button = show({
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
  // Down, up again before the click turns it on; then down and left.
  expect(pages).toEqual(['down', 'up', 'selected', 'down', 'selected']);
});

test('a disabled button hears nothing', () => {
  const button = show({ plain: { kind: 'button' } });
  let clicks = 0;
  button.onClick = () => clicks++;
  if (button instanceof Button) button.enabled = false;
  click(50, 50);
  expect(clicks).toBe(0);
});

test('a bar keeps any number and shows it within its width', () => {
  const bar = show({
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

test('a slider steps in whole numbers and tells drags only', () => {
  const slider = show({
    slider: {
      kind: 'slider',
      parts: [{ part: 'shape', shape: 'rect', name: 'bar', width: 100, height: 10 }],
    },
  });
  if (!(slider instanceof Slider)) throw new Error('no slider');
  slider.max = 10;
  const told: number[] = [];
  slider.listen('change', null, (value: number) => told.push(value));
  slider.value = 3;
  input.down(1, 52, 5);
  input.move(1, 53, 5);
  input.move(1, 300, 5);
  input.up(1, 300, 5);
  expect([told, slider.value]).toEqual([[5, 10], 10]);
});

test('a slider follows a mouse that holds it, not one that passes over it; the grip stands on the value', () => {
  const slider = show({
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

test('a button gives under the finger, however it is scaled, and is clicked at its very edge too', () => {
  const button = show({ plain: { kind: 'button' } });
  let clicks = 0;
  button.onClick = () => clicks++;
  button.scale.set(0.5);
  input.down(0, 1, 1);
  // It is still growing while it is pressed.
  Tween.to(button, { scaleX: 1, scaleY: 1 }, 100);
  runFor(200);
  expect(button.boundsInParent().width).toBeCloseTo(94);
  expect(button.boundsInParent().x).toBeCloseTo(3);
  input.up(0, 1, 1);
  runFor(200);
  expect(clicks).toBe(1);
  expect(button.boundsInParent()).toMatchObject({ x: 0, y: 0, width: 100, height: 100 });
});
