import { expect, test } from 'vitest';
import { runFor } from '#engine';
import { Component } from './Component.ts';
import { createOnStage, urlOf } from './fixture.ts';
import { Group } from './Group.ts';
import { findItem } from './LoadedPackage.ts';
import { uiSettings } from './settings.ts';
import { UiPackage } from './UiPackage.ts';

test('a component is always created with its registered class, and children are constructed before their parents', () => {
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
  expect(() => outer.childAt(0, Inner)).toThrow('child 0 of outer is Shape, not Inner');
  expect(UiPackage.createObject('Test', 'nothing')).toBeNull();
  expect(UiPackage.createFromUrl('ui://otherpkgx')).toBeNull();
});

test('if two packages share an id, createObject uses the parts and classes of the named package', () => {
  const id = 'sharedid';
  const names = ['One', 'Other'] as const;
  for (const [i, name] of names.entries()) {
    const inner = {
      type: 'component',
      kind: 'component',
      name: 'inner',
      width: 10 + i,
      height: 10,
      parts: [],
    } as const;
    const part = { part: 'component', item: `ui://${id}inner0` } as const;
    const items = { outer0: { ...inner, name: 'outer', parts: [part] }, inner0: inner };
    UiPackage.add(`test/${name}`, { id, name, sheets: [], resolution: 1, items });
  }
  class OneInner extends Component {}
  class OtherInner extends Component {}
  UiPackage.bind('One', `ui://${id}inner0`, OneInner);
  UiPackage.bind('Other', `ui://${id}inner0`, OtherInner);
  const innerOf = (name: string) => {
    UiPackage.bindAll(name);
    const inner = UiPackage.createObject(name, 'outer')?.children[0];
    return [inner?.constructor, inner?.width];
  };
  expect([innerOf('One'), innerOf('Other'), innerOf('One')]).toEqual([
    [OneInner, 10],
    [OtherInner, 11],
    [OneInner, 10],
  ]);
  UiPackage.remove('One');
  expect(findItem(`ui://${id}inner0`)?.loadedPackage.name).toBe('Other');
  UiPackage.remove('Other');
});

test('pinned parts follow immediately when their parent is resized', () => {
  const window = createOnStage({
    window: {
      parts: [
        {
          part: 'shape',
          shape: 'rect',
          name: 'paper',
          width: 100,
          height: 100,
          pin: ['stretch', 'stretch'],
        },
        { part: 'shape', shape: 'rect', name: 'close', x: 90, width: 10, height: 10, pin: ['end', 'start'] },
        {
          part: 'shape',
          shape: 'rect',
          name: 'title',
          x: 40,
          width: 20,
          height: 10,
          pin: ['middle', 'start'],
        },
      ],
    },
  });
  window.setSize(300, 200);
  const boxes = window.children.map(({ x, y, width, height }) => [x, y, width, height]);
  expect(boxes).toEqual([
    [0, 0, 300, 200],
    [290, 0, 10, 10],
    [140, 0, 20, 10],
  ]);
});

test('parts pinned to the top right corner of a screen move out of the way of the platform menu', () => {
  const part = { part: 'shape', shape: 'rect', x: 1200, width: 60, height: 60 } as const;
  const parts = [
    { ...part, pin: ['end', 'start'] },
    { ...part, y: 90, pin: ['end', 'start'] },
    { ...part, height: 720, pin: ['end', 'stretch'] },
    part,
  ] as const;
  uiSettings.coveredCorner = { width: 200, height: 80 };
  const screen = createOnStage({ window: { width: 1280, height: 720, parts } });
  const smallWindow = createOnStage({ window: { width: 1270, height: 720, parts } });
  uiSettings.coveredCorner = { width: 0, height: 0 };
  screen.setSize(1600, 720);
  const positions = (window: Component) => window.children.map(({ x, y, height }) => [x, y, height]);
  expect(positions(screen)).toEqual([
    [1320, 0, 60],
    [1520, 90, 60],
    [1520, 80, 640],
    [1200, 0, 60],
  ]);
  expect(positions(smallWindow)[0]).toEqual([1200, 0, 60]);
});

test('after a resize, pages and transitions move pinned parts from their new positions', () => {
  const part = { part: 'shape', shape: 'rect', width: 10, height: 10 } as const;
  const window = createOnStage({
    window: {
      controllers: [{ name: 'state', pages: ['shut', 'open'] }],
      parts: [
        { ...part, name: 'drawer', x: 90, pin: ['end', 'start'], pages: { state: { open: { x: 50 } } } },
        { ...part, name: 'floor', x: 50, width: 100, anchor: [0.5, 0.5], pin: ['stretch', 'start'] },
        { ...part, x: 80, group: 'corner' },
        { part: 'group', name: 'corner', pin: ['end', 'start'] },
      ],
      transitions: [{ name: 'slide', steps: [{ at: 0, part: 'drawer', to: { x: 70 }, ms: 50 }] }],
    },
  });
  window.setSize(300, 100);
  const [drawer, floor, member] = window.children;
  expect([drawer!.x, floor!.boundsInParent().x, floor!.width, member!.x]).toEqual([290, 0, 300, 280]);
  window.controllerAt(0).selectedIndex = 1;
  expect(drawer!.x).toBe(250);
  window.transitionAt(0).play();
  runFor(100);
  expect(drawer!.x).toBe(270);
  window.controllerAt(0).selectedIndex = 0;
  expect(drawer!.x).toBe(290);
});

test('pages change a part, hide it without changing `visible`, and remember changes made by code', () => {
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
  const price = sign.children[0]!;
  const state = sign.controllerAt(0);
  const previousPages: number[] = [];
  state.onChange(null, (_, previousIndex) => previousPages.push(previousIndex));

  price.text = '200';
  state.selectedPage = 'sold';
  expect([price.text, price.alpha]).toEqual(['sold', 0.5]);
  state.selectedPage = 'unknown';
  state.selectedIndex = 1;
  state.selectedIndex = 0;
  expect([price.text, price.alpha]).toEqual(['200', 1]);

  price.visible = false;
  state.selectedPage = 'gone';
  state.selectedPage = 'new';
  expect([price.visible, price.renderable]).toEqual([false, true]);
  state.selectedPage = 'gone';
  price.visible = true;
  expect([price.visible, price.renderable]).toEqual([true, false]);
  expect(previousPages).toEqual([0, 1, 0, 2, 0]);
});

test('a group moves, fades and hides its members', () => {
  const panel = createOnStage({
    panel: {
      controllers: [{ name: 'tip', pages: ['off', 'on'] }],
      parts: [
        { part: 'shape', shape: 'rect', x: 10, y: 10, alpha: 0.5, group: 'tips' },
        { part: 'group', name: 'tips', x: 5, y: 5, pages: { tip: { off: { visible: false } } } },
      ],
    },
  });
  const [member, group] = [panel.children[0]!, panel.childAt(1, Group)];
  expect(member.renderable).toBe(false);
  panel.controllerAt(0).selectedIndex = 1;
  expect(member.renderable).toBe(true);
  group.position.set(12, 5);
  group.alpha = 0;
  expect(member.alpha).toBeCloseTo(0);
  group.alpha = 1;
  expect(member.alpha).toBeCloseTo(0.5);
  group.visible = false;
  expect([member.x, member.y, member.renderable]).toEqual([17, 10, false]);
});

test('the children of a crowd are added after the other parts', () => {
  const fish = createOnStage({
    fish: {
      parts: [{ part: 'shape', shape: 'rect' }],
      crowd: {
        item: urlOf('scale'),
        scale: 0.5,
        tints: [0xff0000, 0x00ff00],
        places: [10, 20, 1, 30, 20, 0],
      },
    },
    scale: {},
  });
  const [, ...scales] = fish.children;
  expect(scales.map(({ x, y, scaleX, tint }) => [x, y, scaleX, tint])).toEqual([
    [10, 20, 0.5, 0x00ff00],
    [30, 20, 0.5, 0xff0000],
  ]);
});
