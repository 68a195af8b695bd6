import { expect, test } from 'vitest';
import { input, runFor, runStep, stage } from '#engine';
import { Button } from './Button.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { List } from './List.ts';
import type { ListPart } from './PackageData.ts';

function createList(options: Partial<ListPart> = {}): List {
  stage.disposeChildren();
  const part: ListPart = {
    part: 'list',
    item: urlOf('row'),
    layout: 'column',
    width: 100,
    height: 100,
    ...options,
  };
  const window = createOnStage({
    window: { parts: [part] },
    row: {
      kind: 'button',
      button: { mode: 'radio' },
      width: 100,
      height: 40,
      parts: [{ part: 'text', name: 'title' }],
    },
  });
  return window.childAt(0, List);
}

test('setting `count` renders every row and replaces the click handlers of reused rows', () => {
  const list = createList();
  const clicks: string[] = [];
  let prefix = 'a';
  list.setRenderer(Button, (row, i) => {
    const text = `${prefix}${i}`;
    row.text = text;
    row.onClick = () => clicks.push(text);
  });
  list.count = 3;
  prefix = 'b';
  list.count = 3;
  expect(list.rows.map((row) => row.text)).toEqual(['b0', 'b1', 'b2']);
  list.count = 1;
  list.count = 2;
  input.down(1, 50, 60);
  input.up(1, 50, 60);
  expect(clicks).toEqual(['b1']);
});

test('onClickRow receives the clicked row and its index, but is not called when code selects a row', () => {
  const list = createList();
  const clicked: number[] = [];
  list.onClickRow = (row, index) => clicked.push(index, row === list.rowAt(index) ? 1 : 0);
  list.count = 2;
  list.selectedIndex = 0;
  expect(list.rows.map((row) => row instanceof Button && row.selected)).toEqual([true, false]);
  input.down(1, 50, 60);
  input.up(1, 50, 60);
  expect([clicked, list.selectedIndex]).toEqual([[1, 1], 1]);
});

test('rows of different sizes are placed one after another', () => {
  const list = createList({ gap: 10, select: 'none' });
  list.setRenderer(Button, (row, i) => {
    row.height = [30, 80, 50][i]!;
    row.selected = i === 1;
  });
  list.count = 3;
  expect(list.rows.map(({ y }) => y)).toEqual([0, 40, 130]);
  expect(list.rows.map((row) => row instanceof Button && row.selected)).toEqual([false, true, false]);
  list.scrollTo(2);
  expect(list.rows[2]!.convertPointTo(list, { x: 0, y: 50 }).y).toBe(100);
});

test('if the renderer fails, the rows so far are placed one after another', () => {
  const list = createList();
  const renderUntilThird = (_row: Button, index: number) => {
    if (index === 2) throw new Error('no such goods');
  };
  list.setRenderer(Button, renderUntilThird);

  expect(() => (list.count = 5)).toThrow('no such goods');

  expect(list.rows.map(({ y }) => y)).toEqual([0, 40, 80]);
});

test('a list with the layout "row" scrolls horizontally', () => {
  const list = createList({ layout: 'row', width: 250 });
  list.count = 4;
  list.scrollTo(3);
  expect(list.rows[3]!.convertPointTo(list, { x: 100, y: 0 })).toMatchObject({ x: 250, y: 0 });
});

test('a list follows only the first finger, and returns after it was dragged beyond its end', () => {
  const list = createList();
  list.count = 10;
  input.down(1, 50, 90);
  input.down(2, 50, 10);
  input.move(1, 50, 80);
  input.move(2, 50, 12);
  const position = () => list.rows[0]!.convertPointTo(list, { x: 0, y: 0 }).y;
  expect(position()).toBe(-10);
  input.move(1, 50, 99);
  input.releaseAll();
  expect(position()).toBeGreaterThan(0);
  runFor(1000);
  expect(position()).toBeCloseTo(0, 0);
});

test.each([1, 2, 3])(
  'a list glides after a swipe, but not if the finger stopped before its release (%i steps per frame)',
  (steps) => {
    const list = createList();
    list.count = 100;
    const position = () => list.rows[0]!.convertPointTo(list, { x: 0, y: 0 }).y;
    const drawFrame = () => {
      for (let i = 0; i < steps; i++) runStep();
    };
    const swipe = (restingFrames: number) => {
      input.down(1, 50, 90);
      for (let y = 90; y >= 30; y -= 5 * steps) {
        input.move(1, 50, y);
        drawFrame();
      }
      for (let i = 0; i < restingFrames; i++) drawFrame();
      const before = position();
      input.releaseAll();
      runFor(2000);
      return before - position();
    };
    expect(swipe(0)).toBeGreaterThan(50);
    expect(swipe(4)).toBe(0);
  },
);

test('a list with snapsToRows always stops at the start of a row', () => {
  const list = createList({ layout: 'row', width: 320, gap: 10, snapsToRows: true });
  list.count = 9;
  const position = () => list.rows[0]!.convertPointTo(list, { x: 0, y: 0 }).x;
  const swipe = (by: number, steps: number) => {
    input.down(1, 200, 20);
    for (let i = 1; i <= steps; i++) {
      input.move(1, 200 + (by * i) / steps, 20);
      runStep();
    }
    input.releaseAll();
    runFor(3000);
    return position();
  };
  expect(swipe(-30, 60)).toBe(0);
  expect(swipe(-80, 60)).toBe(-110);
  expect(swipe(-90, 5) % 110).toBeCloseTo(0);
  expect(position()).toBeLessThan(-220);
  expect(swipe(-190, 5)).toBe(-660);
});

test('a virtual list creates only visible rows, and a drag scrolls it without a click', () => {
  const list = createList();
  const clicked: number[] = [];
  list.virtual = true;
  list.onClickRow = (_, index) => clicked.push(index);
  list.setRenderer(Button, (row, i) => (row.text = `${i}`));
  list.count = 500;
  expect(list.rows.length).toBeLessThan(6);
  input.down(1, 50, 90);
  for (let y = 80; y >= 10; y -= 10) input.move(1, 50, y);
  input.up(1, 50, 10);
  // A quick swipe may consist of a single move.
  input.down(1, 50, 90);
  input.move(1, 50, 50);
  input.up(1, 50, 50);
  runFor(2000);
  expect(clicked).toEqual([]);
  // A tap with a thumb usually moves a little.
  input.down(1, 50, 50);
  input.move(1, 50, 51);
  input.up(1, 50, 51);
  expect(clicked).toHaveLength(1);
  expect(list.rowAt(0)).toBeNull();
  list.scrollTo(499);
  expect(list.rows.at(-1)?.text).toBe('499');
});
