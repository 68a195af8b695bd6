import { afterEach, expect, test } from 'vitest';
import type { Rectangle } from '#engine';
import { runFor } from '#engine';
import { Component } from './Component.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { Group } from './Group.ts';
import { findItem } from './LoadedPackage.ts';
import { uiSettings } from './settings.ts';
import { UiPackage } from './UiPackage.ts';

/** Pins a part to the top right corner of its parent. */
const TOP_RIGHT = ['end', 'start'] as const;

afterEach(() => {
  uiSettings.coveredCorner = { width: 0, height: 0 };
});

/** Returns the positions and sizes of a component's parts by their names. */
function boxesOf(component: Component): Record<string, Pick<Rectangle, 'x' | 'y' | 'width' | 'height'>> {
  const boxes = component.children.map(({ name, x, y, width, height }) => [name, { x, y, width, height }]);
  return Object.fromEntries(boxes);
}

test('children are constructed before their parent, each with its registered class', () => {
  const constructed: string[] = [];
  class Inner extends Component {
    protected override onConstruct(): void {
      constructed.push('inner');
    }
  }
  class Outer extends Component {
    m_inner!: Inner;
    protected override onConstruct(): void {
      this.m_inner = this.childAt(1, Inner);
      constructed.push('outer');
    }
  }
  UiPackage.register(urlOf('inner'), Component);
  // The latest registration of a component counts.
  UiPackage.register(urlOf('inner'), Inner);
  UiPackage.register(urlOf('outer'), Outer);

  const outer = createOnStage({
    outer: {
      parts: [
        { part: 'shape', shape: 'rect' },
        { part: 'component', item: urlOf('inner'), name: 'inner' },
      ],
    },
    inner: {},
  });

  expect(outer).toBeInstanceOf(Outer);
  expect(constructed).toEqual(['inner', 'outer']);
  expect(outer.getChild('inner')).toBe(outer.children[1]);
});

test('childAt throws an error when the child has another class', () => {
  const sign = createOnStage({ sign: { parts: [{ part: 'shape', shape: 'rect' }] } });

  expect(() => sign.childAt(0, Group)).toThrow('child 0 of sign is Shape, not Group');
});

test('creating an unknown component returns null', () => {
  createOnStage({ sign: {} });

  expect(UiPackage.createObject('Test', 'nothing')).toBeNull();
  expect(UiPackage.createFromUrl('ui://otherpkgx')).toBeNull();
});

const SHARED_ID = 'sharedid';
const LID_URL = `ui://${SHARED_ID}lid`;

/** Adds a package whose id other packages have, too. It contains a box with a lid. */
function addPackageWithBox(packageName: string, lidWidth: number): void {
  const component = { type: 'component', kind: 'component', width: lidWidth, height: 10, parts: [] } as const;
  const items = {
    box: { ...component, name: 'box', parts: [{ part: 'component', item: LID_URL }] },
    lid: { ...component, name: 'lid' },
  } as const;
  const data = { id: SHARED_ID, name: packageName, sheets: [], resolution: 1, items };
  UiPackage.add(`test/${packageName}`, data);
}

test('packages that share an id keep their own parts and classes', () => {
  class NarrowLid extends Component {}
  class WideLid extends Component {}
  addPackageWithBox('Narrow', 10);
  addPackageWithBox('Wide', 500);
  UiPackage.bind('Narrow', LID_URL, NarrowLid);
  UiPackage.bind('Wide', LID_URL, WideLid);
  const createLid = (packageName: string) => {
    UiPackage.bindAll(packageName);
    return UiPackage.createObject(packageName, 'box')!.children[0]!;
  };

  const lids = [createLid('Narrow'), createLid('Wide'), createLid('Narrow')];

  expect(lids.map((lid) => ({ type: lid.constructor, width: lid.width }))).toEqual([
    { type: NarrowLid, width: 10 },
    { type: WideLid, width: 500 },
    { type: NarrowLid, width: 10 },
  ]);
});

test('a URL that fits two packages finds the remaining one when the other one is removed', () => {
  addPackageWithBox('Narrow', 10);
  addPackageWithBox('Wide', 500);
  UiPackage.createObject('Narrow', 'box');
  expect(findItem(LID_URL)?.loadedPackage.name).toBe('Narrow');

  UiPackage.remove('Narrow');

  expect(findItem(LID_URL)?.loadedPackage.name).toBe('Wide');
});

test('pinned parts follow immediately when their parent is resized', () => {
  const part = { part: 'shape', shape: 'rect', height: 10 } as const;
  const window = createOnStage({
    window: {
      width: 100,
      height: 100,
      parts: [
        { ...part, name: 'paper', width: 100, height: 100, pin: ['stretch', 'stretch'] },
        { ...part, name: 'close', x: 90, width: 10, pin: TOP_RIGHT },
        { ...part, name: 'title', x: 40, width: 20, pin: ['middle', 'start'] },
        { ...part, name: 'centred', x: 50, width: 100, anchor: [0.5, 0], pin: ['stretch', 'start'] },
        { ...part, name: 'member', x: 80, width: 10, group: 'corner' },
        { part: 'group', name: 'corner', pin: TOP_RIGHT },
      ],
    },
  });

  window.setSize(300, 200);

  const addedWidth = 300 - 100;
  expect(boxesOf(window)).toMatchObject({
    paper: { x: 0, y: 0, width: 300, height: 200 },
    close: { x: 90 + addedWidth, y: 0, width: 10, height: 10 },
    title: { x: (300 - 20) / 2, y: 0, width: 20, height: 10 },
    centred: { x: 300 / 2, y: 0, width: 300, height: 10 },
    member: { x: 80 + addedWidth, y: 0, width: 10, height: 10 },
  });
});

const cornerPart = { part: 'shape', shape: 'rect', x: 1200, width: 60, height: 60 } as const;

test('parts pinned to the top right corner of a screen make room for the platform menu', () => {
  const menu = { width: 200, height: 80 };
  const belowMenu = menu.height + 10;
  const parts = [
    { ...cornerPart, name: 'button', pin: TOP_RIGHT },
    { ...cornerPart, name: 'lowerButton', y: belowMenu, pin: TOP_RIGHT },
    { ...cornerPart, name: 'sidebar', height: 720, pin: ['end', 'stretch'] },
    { ...cornerPart, name: 'unpinnedButton' },
  ] as const;

  uiSettings.coveredCorner = menu;
  const screen = createOnStage({ screen: { width: 1280, height: 720, parts } });
  expect(boxesOf(screen)).toMatchObject({
    button: { x: 1200 - menu.width, y: 0, height: 60 },
    lowerButton: { x: 1200, y: belowMenu, height: 60 },
    sidebar: { x: 1200, y: menu.height, height: 720 - menu.height },
    unpinnedButton: { x: 1200, y: 0, height: 60 },
  });

  const addedWidth = 320;
  screen.setSize(1280 + addedWidth, 720);
  expect(boxesOf(screen)).toMatchObject({
    button: { x: 1200 - menu.width + addedWidth },
    lowerButton: { x: 1200 + addedWidth },
    sidebar: { x: 1200 + addedWidth },
    unpinnedButton: { x: 1200 },
  });
});

test('a window that does not fill the screen ignores the platform menu', () => {
  uiSettings.coveredCorner = { width: 200, height: 80 };

  const parts = [{ ...cornerPart, name: 'button', pin: TOP_RIGHT }];
  const window = createOnStage({ window: { width: 1270, height: 720, parts } });

  expect(boxesOf(window)).toMatchObject({ button: { x: 1200, y: 0, height: 60 } });
});

test('a resize also shifts the positions that controller pages and transitions give to a pinned part', () => {
  const window = createOnStage({
    window: {
      width: 100,
      controllers: [{ name: 'state', pages: ['shut', 'open'] }],
      parts: [
        {
          part: 'shape',
          shape: 'rect',
          name: 'drawer',
          x: 90,
          width: 10,
          height: 10,
          pin: TOP_RIGHT,
          pages: { state: { open: { x: 50 } } },
        },
      ],
      transitions: [{ name: 'slide', steps: [{ at: 0, part: 'drawer', to: { x: 70 }, ms: 50 }] }],
    },
  });
  const drawer = window.children[0]!;
  const state = window.controllerAt(0);

  const addedWidth = 200;
  window.setSize(100 + addedWidth, 100);
  expect(drawer.x).toBe(90 + addedWidth);

  state.selectedPage = 'open';
  expect(drawer.x).toBe(50 + addedWidth);

  window.transitionAt(0).play();
  runFor(100);
  expect(drawer.x).toBe(70 + addedWidth);

  state.selectedPage = 'shut';
  expect(drawer.x).toBe(90 + addedWidth);
});

function createPriceSign() {
  const sign = createOnStage({
    sign: {
      controllers: [{ name: 'state', pages: ['new', 'sold', 'hidden'] }],
      parts: [
        {
          part: 'text',
          name: 'price',
          text: '100',
          alpha: 1,
          pages: { state: { sold: { text: 'sold', alpha: 0.5 }, hidden: { visible: false } } },
        },
      ],
    },
  });
  return { price: sign.children[0]!, state: sign.controllerAt(0) };
}

test('when a controller leaves a page that changed a text, the text that code has set returns', () => {
  const { price, state } = createPriceSign();
  price.text = '200';

  state.selectedPage = 'sold';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: 'sold', alpha: 0.5 });

  state.selectedPage = 'new';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: '200', alpha: 1 });
});

test('a controller page can hide a part without changing its `visible`', () => {
  const { price, state } = createPriceSign();
  const visibility = () => ({ visible: price.visible, isDrawn: price.renderable });

  price.visible = false;
  state.selectedPage = 'hidden';
  state.selectedPage = 'new';
  expect(visibility()).toEqual({ visible: false, isDrawn: true });

  state.selectedPage = 'hidden';
  price.visible = true;
  expect(visibility()).toEqual({ visible: true, isDrawn: false });
});

test('a controller reports its previous page, but only when the page changes', () => {
  const { state } = createPriceSign();
  const [newIndex, soldIndex] = [0, 1];
  const previousPages: number[] = [];
  state.onChange(null, (_, previousIndex) => previousPages.push(previousIndex));

  state.selectedPage = 'sold';
  expect(previousPages).toEqual([newIndex]);

  state.selectedPage = 'unknown';
  state.selectedIndex = soldIndex;
  expect(previousPages, 'without a change').toEqual([newIndex]);

  state.selectedIndex = newIndex;
  expect(previousPages).toEqual([newIndex, soldIndex]);
});

test('a group hides, moves and fades its members', () => {
  const panel = createOnStage({
    panel: {
      controllers: [{ name: 'tip', pages: ['off', 'on'] }],
      parts: [
        { part: 'shape', shape: 'rect', x: 10, y: 10, alpha: 0.5, group: 'tips' },
        { part: 'group', name: 'tips', x: 5, y: 5, pages: { tip: { off: { visible: false } } } },
      ],
    },
  });
  const member = panel.children[0]!;
  const group = panel.childAt(1, Group);

  expect(member.renderable).toBe(false);
  panel.controllerAt(0).selectedPage = 'on';
  expect(member.renderable).toBe(true);

  group.position.set(5 + 7, 5);
  expect({ x: member.x, y: member.y }).toEqual({ x: 10 + 7, y: 10 });

  group.alpha = 0;
  expect(member.alpha).toBeCloseTo(0);
  group.alpha = 1;
  expect(member.alpha).toBeCloseTo(0.5);

  group.visible = false;
  expect(member.renderable).toBe(false);
});

test('a `crowd` adds copies of a component in front of the other parts, each with its position and tint', () => {
  const [red, green] = [0xff0000, 0x00ff00];
  const copies = [
    { x: 10, y: 20, tintIndex: 1 },
    { x: 30, y: 20, tintIndex: 0 },
  ];

  const fish = createOnStage({
    fish: {
      parts: [{ part: 'shape', shape: 'rect' }],
      crowd: {
        item: urlOf('scale'),
        scale: 0.5,
        tints: [red, green],
        places: copies.flatMap(({ x, y, tintIndex }) => [x, y, tintIndex]),
      },
    },
    scale: {},
  });

  const [, ...scales] = fish.children;
  expect(scales.map(({ x, y, scaleX, tint }) => ({ x, y, scaleX, tint }))).toEqual([
    { x: 10, y: 20, scaleX: 0.5, tint: green },
    { x: 30, y: 20, scaleX: 0.5, tint: red },
  ]);
});
