/*
 * Checks how components are built from package data and how their parts then react to resizing,
 * page changes, transitions and groups. Most tests pass `createOnStage` component descriptions by
 * name and get back the component of the first entry; the others are there to be nested in it. The
 * tests then reach parts, controllers and transitions by index, so the order in the data matters.
 * Tests about clashing URLs add whole packages to `UiPackage` instead, whose packages and class
 * registrations are shared static state. Classes must therefore be registered before the objects
 * are created.
 */
import { expect, test } from 'vitest';
import type { Rectangle } from '#engine';
import { runFor } from '#engine';
import { Component } from './Component.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { Group } from './Group.ts';
import { findItem } from './LoadedPackage.ts';
import { UiPackage } from './UiPackage.ts';

/** Pins a part to the top right corner of its parent. */
const TOP_RIGHT = ['end', 'start'] as const;

/** Returns the positions and sizes of a component's parts by their names. */
function boxesOf(component: Component): Record<string, Pick<Rectangle, 'x' | 'y' | 'width' | 'height'>> {
  // The name becomes the key, so parts with equal names would overwrite each other and only the
  // last would be compared.
  const boxes = component.children.map(({ name, x, y, width, height }) => [name, { x, y, width, height }]);
  return Object.fromEntries(boxes);
}

// `onConstruct` of each class logs its name, and the order of the log is the order of
// construction. `Outer` also fetches its child in `onConstruct`, which works only if that child
// already exists.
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
      // The shape is child 0, so the inner component is child 1. `childAt` throws if that child
      // was not created as an `Inner`.
      this.m_inner = this.childAt(1, Inner);
      constructed.push('outer');
    }
  }
  // If this first registration won, the child would be a plain `Component` and `childAt(1, Inner)`
  // would throw.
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

/**
 * Both packages get this id, so a URL alone cannot tell which of them is meant.
 */
const SHARED_ID = 'sharedid';
const LID_URL = `ui://${SHARED_ID}lid`;

/** Adds a package whose id other packages have, too. It contains a box with a lid. */
function addPackageWithBox(packageName: string, lidWidth: number): void {
  // The box gets the width of the lid, too, but the tests read only that of the lid.
  const component = { type: 'component', kind: 'component', width: lidWidth, height: 10, parts: [] } as const;
  const items = {
    box: { ...component, name: 'box', parts: [{ part: 'component', item: LID_URL }] },
    lid: { ...component, name: 'lid' },
  } as const;
  const data = { id: SHARED_ID, name: packageName, sheets: [], resolution: 1, items };
  UiPackage.add(`test/${packageName}`, data);
}

test('components with the same URL in two packages keep their own sizes and classes', () => {
  class NarrowLid extends Component {}
  class WideLid extends Component {}
  addPackageWithBox('Narrow', 10);
  addPackageWithBox('Wide', 500);
  // Both calls use the same URL, so only the package name keeps the two classes apart.
  UiPackage.bind('Narrow', LID_URL, NarrowLid);
  UiPackage.bind('Wide', LID_URL, WideLid);
  const createLid = (packageName: string) => {
    // Runs before each creation, so that the classes of this package apply even if the other
    // package was used in between.
    UiPackage.bindAll(packageName);
    const box = UiPackage.createObject(packageName, 'box')!;
    return box.children[0]!;
  };

  // Narrow comes a second time to check that using Wide has not replaced its lid for good.
  const lids = [createLid('Narrow'), createLid('Wide'), createLid('Narrow')];

  expect(lids.map((lid) => ({ type: lid.constructor, width: lid.width }))).toEqual([
    { type: NarrowLid, width: 10 },
    { type: WideLid, width: 500 },
    { type: NarrowLid, width: 10 },
  ]);
});

test('a URL that two packages share leads to the package that was used last, as long as it exists', () => {
  addPackageWithBox('Narrow', 10);
  addPackageWithBox('Wide', 500);
  // A function, because the URL must be looked up again after each step. The result is `undefined`
  // if the URL leads nowhere.
  const packageOfLid = () => findItem(LID_URL)?.loadedPackage.name;

  UiPackage.createObject('Wide', 'box');
  expect(packageOfLid()).toBe('Wide');

  // Narrow was added before Wide, so only its use, not the order of adding, can make the URL lead
  // to it.
  UiPackage.createObject('Narrow', 'box');
  expect(packageOfLid()).toBe('Narrow');

  // Removes the package that was used last, so the URL has to fall back to the other one.
  UiPackage.remove('Narrow');
  expect(packageOfLid()).toBe('Wide');
});

test('pinned parts move and stretch when their window gets larger', () => {
  const part = { part: 'shape', shape: 'rect', height: 10 } as const;
  const window = createOnStage({
    window: {
      width: 100,
      height: 100,
      parts: [
        { ...part, name: 'background', width: 100, height: 100, pin: ['stretch', 'stretch'] },
        { ...part, name: 'closeButton', x: 90, width: 10, pin: TOP_RIGHT },
        { ...part, name: 'title', x: 40, width: 20, pin: ['middle', 'start'] },
        // The position of this part is that of its middle.
        { ...part, name: 'line', x: 50, width: 100, anchor: [0.5, 0], pin: ['stretch', 'start'] },
        { ...part, name: 'partOfPinnedGroup', x: 80, width: 10, group: 'corner' },
        { part: 'group', name: 'corner', pin: TOP_RIGHT },
      ],
    },
  });

  // The two amounts differ, so a mix-up of width and height would show.
  const [addedWidth, addedHeight] = [200, 100];
  window.setSize(100 + addedWidth, 100 + addedHeight);

  // The title moves by half of the added width: 40 + 200 / 2 = 140. The line is anchored at its
  // middle, so x becomes 150 at a width of 300 and its left edge stays at 0. The last part has no
  // pin of its own and moves with its group. The group is a child as well, but `toMatchObject`
  // ignores its extra entry.
  expect(boxesOf(window)).toMatchObject({
    background: { x: 0, y: 0, width: 100 + addedWidth, height: 100 + addedHeight },
    closeButton: { x: 90 + addedWidth, y: 0, width: 10, height: 10 },
    title: { x: 40 + addedWidth / 2, y: 0, width: 20, height: 10 },
    line: { x: 50 + addedWidth / 2, y: 0, width: 100 + addedWidth, height: 10 },
    partOfPinnedGroup: { x: 80 + addedWidth, y: 0, width: 10, height: 10 },
  });
});

// The x values of pages and transitions are meant for the original width of 100. After the resize,
// each is shifted by the added 200: 90 becomes 290, 50 becomes 250 and 70 becomes 270.
test('a pinned part keeps its distance from the edge in every state and after a transition', () => {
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
  // Longer than the 50 ms of the step, so the transition has ended before the check.
  runFor(100);
  expect(drawer.x).toBe(70 + addedWidth);

  // The transition left the drawer at 270, and changing the page must still bring it back to 290.
  state.selectedPage = 'shut';
  expect(drawer.x).toBe(90 + addedWidth);
});

/**
 * The page "new" is selected at first and changes nothing, so the part shows its own values there.
 * "sold" replaces the text and alpha, and "hidden" only hides the part.
 */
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

test('a text set by code returns when the component leaves the state that replaced the text', () => {
  const { price, state } = createPriceSign();
  // Set while "new" is selected, so it replaces the part's own text '100'. The alpha is not
  // touched and has to return to 1.
  price.text = '200';

  state.selectedPage = 'sold';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: 'sold', alpha: 0.5 });

  state.selectedPage = 'new';
  expect({ text: price.text, alpha: price.alpha }).toEqual({ text: '200', alpha: 1 });
});

test('the state of a component can hide a part without changing the `visible` property of the part', () => {
  const { price, state } = createPriceSign();
  // `visible` is what code has set, and `renderable` is what the page allows. Neither includes the
  // other: a part with `visible` false can still be renderable.
  const visibility = () => ({ visible: price.visible, isHiddenByPage: !price.renderable });

  // Passing through "hidden" and back must not turn `visible` on again.
  price.visible = false;
  state.selectedPage = 'hidden';
  state.selectedPage = 'new';
  expect(visibility()).toEqual({ visible: false, isHiddenByPage: false });

  // The other way round: setting `visible` while the page hides the part must not reveal it.
  state.selectedPage = 'hidden';
  price.visible = true;
  expect(visibility()).toEqual({ visible: true, isHiddenByPage: true });
});

test('listeners are called only when the state of a component changes, and get its previous state', () => {
  const { state } = createPriceSign();
  // The positions of these pages in the `pages` list of the sign.
  const [indexOfNew, indexOfSold] = [0, 1];
  const previousPages: number[] = [];
  state.onChange(null, (_, previousIndex) => previousPages.push(previousIndex));

  state.selectedPage = 'sold';
  expect(previousPages).toEqual([indexOfNew]);

  // Nothing changes: there is no page called "unknown", and "sold" is already selected.
  state.selectedPage = 'unknown';
  state.selectedIndex = indexOfSold;
  expect(previousPages).toEqual([indexOfNew]);

  state.selectedIndex = indexOfNew;
  expect(previousPages).toEqual([indexOfNew, indexOfSold]);
});

test('a group hides, moves and fades its members', () => {
  // The page "off" comes first and hides the group, so its member starts hidden although it has no
  // page values itself.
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

  // The member moves by the same distance as the group, 7, and its position is not relative to the
  // group: x goes from 10 to 17.
  group.position.set(5 + 7, 5);
  expect({ x: member.x, y: member.y }).toEqual({ x: 10 + 7, y: 10 });

  // The member's own alpha of 0.5 has to survive the group's 0: it shows 0.5 * 0 = 0 and then 0.5
  // * 1 = 0.5 again.
  group.alpha = 0;
  expect(member.alpha).toBeCloseTo(0);
  group.alpha = 1;
  expect(member.alpha).toBeCloseTo(0.5);

  // The page "on" still shows the group, so only `visible` can hide the member here.
  group.visible = false;
  expect(member.renderable).toBe(false);
});

test('a `crowd` adds copies of a component in front of the other parts, each with its position and tint', () => {
  const [red, green] = [0xff0000, 0x00ff00];
  // `places` takes these as a flat list of x, y and tint index: [10, 20, 1, 30, 20, 0]. The tint
  // indexes run against the order of the copies, so using a copy's own index for its tint would
  // fail.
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

  // Skips the shape, which is child 0; the copies follow it in the order of `places`.
  const [, ...scales] = fish.children;
  expect(scales.map(({ x, y, scaleX, tint }) => ({ x, y, scaleX, tint }))).toEqual([
    { x: 10, y: 20, scaleX: 0.5, tint: green },
    { x: 30, y: 20, scaleX: 0.5, tint: red },
  ]);
});
