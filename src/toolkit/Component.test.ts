import { expect, test } from 'vitest';
import type { Rectangle } from '#engine';
import { runFor } from '#engine';
import { Component } from './Component.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { Group } from './Group.ts';
import { findItem } from './LoadedPackage.ts';
import { uiSettings } from './settings.ts';
import { UiPackage } from './UiPackage.ts';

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

test('packages that share an id keep their own parts and classes', () => {
  const id = 'sharedid';
  const innerUrl = `ui://${id}inner0`;
  const addPackage = (name: string, width: number) => {
    const inner = {
      type: 'component',
      kind: 'component',
      name: 'inner',
      width,
      height: 10,
      parts: [],
    } as const;
    const outer = { ...inner, name: 'outer', parts: [{ part: 'component', item: innerUrl }] } as const;
    const items = { outer0: outer, inner0: inner };
    UiPackage.add(`test/${name}`, { id, name, sheets: [], resolution: 1, items });
  };
  class NarrowInner extends Component {}
  class WideInner extends Component {}
  addPackage('Narrow', 10);
  addPackage('Wide', 500);
  UiPackage.bind('Narrow', innerUrl, NarrowInner);
  UiPackage.bind('Wide', innerUrl, WideInner);

  const inners = ['Narrow', 'Wide', 'Narrow'].map((packageName) => {
    UiPackage.bindAll(packageName);
    return UiPackage.createObject(packageName, 'outer')?.children[0];
  });
  expect(inners.map((inner) => ({ type: inner?.constructor, width: inner?.width }))).toEqual([
    { type: NarrowInner, width: 10 },
    { type: WideInner, width: 500 },
    { type: NarrowInner, width: 10 },
  ]);

  UiPackage.remove('Narrow');
  expect(findItem(innerUrl)?.loadedPackage.name).toBe('Wide');
  UiPackage.remove('Wide');
});

test('pinned parts follow immediately when their parent is resized', () => {
  const part = { part: 'shape', shape: 'rect', height: 10 } as const;
  const window = createOnStage({
    window: {
      width: 100,
      height: 100,
      parts: [
        { ...part, name: 'paper', width: 100, height: 100, pin: ['stretch', 'stretch'] },
        { ...part, name: 'close', x: 90, width: 10, pin: ['end', 'start'] },
        { ...part, name: 'title', x: 40, width: 20, pin: ['middle', 'start'] },
      ],
    },
  });

  window.setSize(300, 200);

  expect(boxesOf(window)).toEqual({
    paper: { x: 0, y: 0, width: 300, height: 200 },
    close: { x: 300 - 10, y: 0, width: 10, height: 10 },
    title: { x: (300 - 20) / 2, y: 0, width: 20, height: 10 },
  });
});

test('parts pinned to the top right corner of a screen move out of the way of the platform menu', () => {
  const part = { part: 'shape', shape: 'rect', x: 1200, width: 60, height: 60 } as const;
  const parts = [
    { ...part, name: 'besideMenu', pin: ['end', 'start'] },
    { ...part, name: 'belowMenu', y: 90, pin: ['end', 'start'] },
    { ...part, name: 'sidebar', height: 720, pin: ['end', 'stretch'] },
    { ...part, name: 'unpinned' },
  ] as const;
  const menu = { width: 200, height: 80 };
  uiSettings.coveredCorner = menu;
  const screen = createOnStage({ window: { width: 1280, height: 720, parts } });
  const smallWindow = createOnStage({ window: { width: 1270, height: 720, parts } });
  uiSettings.coveredCorner = { width: 0, height: 0 };

  const addedWidth = 320;
  screen.setSize(1280 + addedWidth, 720);

  expect(boxesOf(screen)).toMatchObject({
    besideMenu: { x: 1200 + addedWidth - menu.width, y: 0, height: 60 },
    belowMenu: { x: 1200 + addedWidth, y: 90, height: 60 },
    sidebar: { x: 1200 + addedWidth, y: menu.height, height: 720 - menu.height },
    unpinned: { x: 1200, y: 0, height: 60 },
  });
  expect(boxesOf(smallWindow)).toMatchObject({ besideMenu: { x: 1200, y: 0, height: 60 } });
});

test('centred parts and the members of a group can be pinned', () => {
  const part = { part: 'shape', shape: 'rect', width: 10, height: 10 } as const;
  const window = createOnStage({
    window: {
      width: 100,
      parts: [
        { ...part, x: 50, width: 100, anchor: [0.5, 0.5], pin: ['stretch', 'start'] },
        { ...part, x: 80, group: 'corner' },
        { part: 'group', name: 'corner', pin: ['end', 'start'] },
      ],
    },
  });
  const [floor, member] = window.children;

  window.setSize(300, 100);

  expect(floor!.boundsInParent()).toMatchObject({ x: 0, width: 300 });
  expect(member!.x).toBe(80 + 200);
});

test('after a resize, pages and transitions move a pinned part from its new position', () => {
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
          pin: ['end', 'start'],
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
      controllers: [{ name: 'state', pages: ['new', 'sold', 'gone'] }],
      parts: [
        {
          part: 'text',
          name: 'price',
          text: '100',
          alpha: 1,
          pages: { state: { sold: { text: 'sold', alpha: 0.5 }, gone: { visible: false } } },
        },
      ],
    },
  });
  return { price: sign.children[0]!, state: sign.controllerAt(0) };
}

test('a page changes a part, and the next page restores what code has set', () => {
  const { price, state } = createPriceSign();
  price.text = '200';

  state.selectedPage = 'sold';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: 'sold', alpha: 0.5 });

  state.selectedPage = 'new';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: '200', alpha: 1 });
});

test('a page hides a part without changing its `visible`', () => {
  const { price, state } = createPriceSign();
  const visibility = () => ({ visible: price.visible, isDrawn: price.renderable });

  price.visible = false;
  state.selectedPage = 'gone';
  state.selectedPage = 'new';
  expect(visibility()).toEqual({ visible: false, isDrawn: true });

  state.selectedPage = 'gone';
  price.visible = true;
  expect(visibility()).toEqual({ visible: true, isDrawn: false });
});

test('a controller reports its previous page, but only when the page changes', () => {
  const { state } = createPriceSign();
  const previousPages: number[] = [];
  state.onChange(null, (_, previousIndex) => previousPages.push(previousIndex));

  state.selectedPage = 'sold';
  state.selectedPage = 'unknown';
  state.selectedIndex = 1;
  state.selectedIndex = 0;

  expect(previousPages).toEqual([0, 1]);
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

test('the children of a crowd are added after the other parts', () => {
  const fish = createOnStage({
    fish: {
      parts: [{ part: 'shape', shape: 'rect' }],
      crowd: {
        item: urlOf('scale'),
        scale: 0.5,
        tints: [0xff0000, 0x00ff00],
        // Each child has a position and the index of its tint.
        places: [...[10, 20, 1], ...[30, 20, 0]],
      },
    },
    scale: {},
  });

  const [, ...scales] = fish.children;
  expect(scales.map(({ x, y, scaleX, tint }) => ({ x, y, scaleX, tint }))).toEqual([
    { x: 10, y: 20, scaleX: 0.5, tint: 0x00ff00 },
    { x: 30, y: 20, scaleX: 0.5, tint: 0xff0000 },
  ]);
});
