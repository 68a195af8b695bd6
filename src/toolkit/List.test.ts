/*
 * Checks how lists render, place, select, scroll and snap their rows by driving a real list on the
 * stage. Each test builds a new list from a small package description, sets a renderer or options
 * where needed, and then sets `count`, which creates the rows at once. Touches go in through the
 * shared `input`, and `runStep` or `runFor` lets the list move on between them. Because stage and
 * input are shared, the helpers empty the stage first and the tests lift the fingers they put
 * down. Scrolling is read from the position of a row in the view.
 */
import { expect, test, vi } from 'vitest';
import type { Point } from '#engine';
import { input, runFor, runStep, stage } from '#engine';
import { Button } from './Button.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { List } from './List.ts';
import type { ListPart } from './PackageData.ts';

const ROW_WIDTH = 100;
/**
 * The view is 100 high, so it shows two and a half rows without a gap.
 */
const ROW_HEIGHT = 40;

/** Creates a list at the top left corner of the stage. Its height is 100. */
function createList(options: Partial<ListPart> = {}): List {
  // Removes the list of the previous test, which would otherwise stay on the stage at the same
  // place.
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
      width: ROW_WIDTH,
      height: ROW_HEIGHT,
      parts: [{ part: 'text', name: 'title' }],
    },
  });
  return window.childAt(0, List);
}

/** Creates a list with more rows than it can show. */
function createVirtualList(rowCount: number): List {
  const list = createList();
  // Must come before `count`, which renders immediately: a list that is not virtual yet would
  // create all its rows.
  list.virtual = true;
  list.setRenderer(Button, (row, i) => (row.text = `${i}`));
  list.count = rowCount;
  return list;
}

function tapSecondRow(): void {
  // The middle of the second row, 60, as that row spans 40 to 80. This holds while the list is
  // unscrolled and its first row has the standard height.
  const y = 1.5 * ROW_HEIGHT;
  input.down(1, 50, y);
  input.up(1, 50, y);
}

const selectedStates = (list: List) => list.rows.map((row) => row instanceof Button && row.selected);

/** Returns the position of the first row in the view of the list. It is negative after scrolling. */
const firstRowPosition = (list: List): Point => list.rows[0]!.convertPointTo(list, { x: 0, y: 0 });

test('setting `count` renders every row again, even if the number of rows stays the same', () => {
  const list = createList();
  let goods = 'apple';
  list.setRenderer(Button, (row, i) => (row.text = `${goods} ${i}`));
  list.count = 3;

  // The renderer reads this variable when it runs, so the new value shows up only if existing rows
  // are rendered again.
  goods = 'pear';
  list.count = 3;

  expect(list.rows.map((row) => row.text)).toEqual(['pear 0', 'pear 1', 'pear 2']);
});

test('a row that was removed and is used again has only its latest click handler', () => {
  const list = createList();
  const clickedGoods: string[] = [];
  const renderRowsAs = (goods: string) =>
    list.setRenderer(Button, (row) => {
      row.onClick = () => clickedGoods.push(goods);
    });

  renderRowsAs('apple');
  list.count = 2;
  // Moves the second row, with its "apple" handler, to the unused rows. The next increase takes
  // the same row out again and renders it as new.
  list.count = 1;
  renderRowsAs('pear');
  list.count = 2;
  tapSecondRow();

  expect(clickedGoods).toEqual(['pear']);
});

test('onClickRow is called when the player taps a row, but not when code selects one', () => {
  const list = createList();
  const onClickRow = vi.fn();
  list.onClickRow = onClickRow;
  list.count = 2;

  list.selectedIndex = 0;
  expect(selectedStates(list)).toEqual([true, false]);
  expect(onClickRow).not.toHaveBeenCalled();

  tapSecondRow();
  expect(selectedStates(list)).toEqual([false, true]);
  expect(list.selectedIndex).toBe(1);
  const [clickedRow, index] = onClickRow.mock.lastCall!;
  expect(clickedRow).toBe(list.rows[1]);
  expect(index).toBe(1);
  expect(onClickRow).toHaveBeenCalledOnce();
});

test('a list without selection keeps the selected states that its renderer sets', () => {
  // With selection, the list would overwrite the states after rendering: its own set of selected
  // rows is empty, so all would become false.
  const list = createList({ select: 'none' });
  list.setRenderer(Button, (row, i) => (row.selected = i === 1));

  list.count = 3;

  expect(selectedStates(list)).toEqual([false, true, false]);
});

test('rows of different sizes are placed one after another', () => {
  const gap = 10;
  const rowHeights = [30, 80, 50] as const;
  const list = createList({ gap });
  list.setRenderer(Button, (row, i) => (row.height = rowHeights[i]!));

  list.count = 3;
  // The starts are 0, 40 and 130, from the heights that the renderer set and not from the height
  // measured before it ran.
  expect(list.rows.map(({ y }) => y)).toEqual([0, 30 + gap, 30 + gap + 80 + gap]);

  list.scrollTo(2);
  // The content ends at 130 + 50 = 180, so the list has to scroll by 80 to bring this end to the
  // lower edge at 100.
  const endOfLastRow = list.rows[2]!.convertPointTo(list, { x: 0, y: rowHeights[2] });
  expect(endOfLastRow.y).toBe(list.height);
});

test("if a list's renderer fails, the rows created so far are still placed one after another", () => {
  const list = createList();
  const renderUntilThird = (_row: Button, index: number) => {
    if (index === 2) throw new Error('no such goods');
  };
  list.setRenderer(Button, renderUntilThird);

  expect(() => (list.count = 5)).toThrow('no such goods');

  // The third row counts too, because a row is added before its renderer runs. It has its place at
  // 80 although rendering it failed.
  expect(list.rows.map(({ y }) => y)).toEqual([0, ROW_HEIGHT, 2 * ROW_HEIGHT]);
});

test('a list with the layout "row" scrolls horizontally', () => {
  const list = createList({ layout: 'row', width: 250 });
  list.count = 4;

  list.scrollTo(3);

  // Four rows are 400 wide and the view 250, so the list has to scroll by 150.
  const endOfLastRow = list.rows[3]!.convertPointTo(list, { x: ROW_WIDTH, y: 0 });
  expect(endOfLastRow).toMatchObject({ x: list.width, y: 0 });
});

test('a list follows only the first finger', () => {
  const list = createList();
  list.count = 10;
  const [firstFinger, secondFinger] = [1, 2];
  const distance = 10;

  input.down(firstFinger, 50, 90);
  input.down(secondFinger, 50, 10);
  input.move(firstFinger, 50, 90 - distance);
  input.move(secondFinger, 50, 12);

  // The second finger has moved by 2 in the other direction, which would change this position if
  // it counted.
  expect(firstRowPosition(list).y).toBe(-distance);
  input.releaseAll();
});

test('a list that is dragged beyond its first row returns after the release', () => {
  const list = createList();
  list.count = 10;

  input.down(1, 50, 50);
  input.move(1, 50, 99);
  input.releaseAll();
  expect(firstRowPosition(list).y).toBeGreaterThan(0);

  runFor(1000);
  expect(firstRowPosition(list).y).toBeCloseTo(0, 0);
});

/**
 * Swipes up, holds the finger still, and returns how far the list moves after the release. Slow screens run several steps
 * per frame, but report only one move of the finger.
 */
function glideAfterSwipe(list: List, stepsPerFrame: number, restingFrames = 0): number {
  const runFrames = (count: number) => {
    for (let i = 0; i < count * stepsPerFrame; i++) runStep();
  };
  input.down(1, 50, 90);
  // The finger covers 5 pixels per step at any frame rate: 13 moves with one step per frame, 5
  // moves with three.
  for (let y = 90; y >= 30; y -= 5 * stepsPerFrame) {
    input.move(1, 50, y);
    runFrames(1);
  }
  runFrames(restingFrames);
  // Read before the release, so that the result contains the glide without the drag itself.
  const positionAtRelease = firstRowPosition(list).y;
  input.releaseAll();
  runFor(2000);
  return positionAtRelease - firstRowPosition(list).y;
}

test.each([1, 2, 3])(
  'a list glides after a swipe, but not if the finger stopped before its release (%i steps per frame)',
  (stepsPerFrame) => {
    const list = createList();
    // Enough rows that neither swipe reaches the end of the list, which would cut the glide short.
    list.count = 100;
    const restingFrames = 4;

    expect(glideAfterSwipe(list, stepsPerFrame)).toBeGreaterThan(50);
    expect(glideAfterSwipe(list, stepsPerFrame, restingFrames)).toBe(0);
  },
);

/** Drags a list to the left, releases it and waits until it stops. */
function dragLeft(distance: number, { steps }: { steps: number }): void {
  input.down(1, 200, 20);
  for (let i = 1; i <= steps; i++) {
    // More steps for the same distance make a slower finger. For 88 pixels, 5 steps mean 17.6
    // pixels per step.
    input.move(1, 200 - (distance * i) / steps, 20);
    runStep();
  }
  input.releaseAll();
  runFor(3000);
}

test('a list with snapsToRows always stops at the start of a row', () => {
  const [rowCount, visibleRowCount] = [9, 3];
  const gap = 10;
  const rowDistance = ROW_WIDTH + gap;
  // Three rows and the two gaps between them: 3 * 110 - 10 = 320. The view then ends exactly at
  // the end of a row.
  const width = visibleRowCount * rowDistance - gap;
  const list = createList({ layout: 'row', width, gap, snapsToRows: true });
  list.count = rowCount;
  const dragSlowly = (rows: number) => dragLeft(rows * rowDistance, { steps: 60 });
  const swipe = (rows: number) => dragLeft(rows * rowDistance, { steps: 5 });
  /** The number of rows that have left the view. It has a fraction if the list stops within a row. */
  const scrolledRows = () => -firstRowPosition(list).x / rowDistance;

  // Less than half a row, so the list goes back to where it started; 0.7 of a row takes it on to
  // the next one.
  dragSlowly(0.3);
  expect(scrolledRows()).toBeCloseTo(0, 4);

  dragSlowly(0.7);
  expect(scrolledRows()).toBeCloseTo(1, 4);

  // After a swipe, the list glides on.
  swipe(0.8);
  // The list starts at 1 and the finger takes it to 1.8, so snapping alone would end at 2. More
  // than 2 shows that it glided.
  expect(scrolledRows()).toBeGreaterThan(2);
  expect(scrolledRows()).toBeCloseTo(Math.round(scrolledRows()), 4);

  swipe(1.7);
  expect(scrolledRows(), 'at the end of the list').toBeCloseTo(rowCount - visibleRowCount, 4);
});

test('a virtual list creates only visible rows', () => {
  const list = createVirtualList(500);
  // Rows 0 to 3 exist: the view reaches into the third line, and one extra line is prepared after
  // it.
  expect(list.rows.length).toBeLessThan(6);

  // The last row doesn't exist yet, so its position is calculated from its index and the size of a
  // cell.
  list.scrollTo(499);
  expect(list.rowAt(0)).toBeNull();
  expect(list.rows.at(-1)?.text).toBe('499');
});

test('a drag scrolls a list without a click, but a tap may move a little', () => {
  const list = createVirtualList(500);
  const onClickRow = vi.fn();
  list.onClickRow = onClickRow;
  // Works as a sign of scrolling because a virtual list gives up its first row once the view
  // starts at 80 or more.
  const isFirstRowVisible = () => list.rowAt(0) !== null;
  /** Presses the first of these positions, moves through the others and releases the finger at the last one. */
  const touch = (...positions: readonly number[]) => {
    const [start, ...moves] = positions;
    input.down(1, 50, start!);
    for (const y of moves) input.move(1, 50, y);
    input.up(1, 50, positions.at(-1)!);
  };

  // Moves 10 pixels at a time. The click is cancelled once the whole distance exceeds 10, not when
  // a single move does.
  touch(90, 80, 70, 60, 50, 40, 30, 20, 10);
  // A quick swipe may consist of a single move.
  touch(90, 50);
  runFor(2000);
  expect(isFirstRowVisible()).toBe(false);
  expect(onClickRow).not.toHaveBeenCalled();

  // One pixel is below the drag threshold, so this still clicks. The single call also confirms
  // that neither drag has clicked.
  touch(50, 51);
  expect(onClickRow).toHaveBeenCalledOnce();
});
