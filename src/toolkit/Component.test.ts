import { expect, test } from 'vitest';
import { Component } from './Component.ts';
import { show, urlOf } from './fixture.ts';
import { Group } from './Group.ts';
import { UiPackage } from './UiPackage.ts';

test('the class registered for a component serves it everywhere, children first', () => {
  const built: string[] = [];
  class Inner extends Component {
    protected override onConstruct(): void {
      built.push('inner');
    }
  }
  class Outer extends Component {
    m_inner!: Inner;
    protected override onConstruct(): void {
      this.m_inner = this.childAt(1, Inner);
      built.push('outer');
    }
  }
  UiPackage.register(urlOf('inner'), Component);
  UiPackage.register(urlOf('inner'), Inner);
  UiPackage.register(urlOf('outer'), Outer);
  const made = show({
    outer: {
      parts: [
        { part: 'shape', shape: 'rect' },
        { part: 'component', item: urlOf('inner'), name: 'inner' },
      ],
    },
    inner: {},
  });
  expect(made).toBeInstanceOf(Outer);
  expect(built).toEqual(['inner', 'outer']);
  expect(made.getChild('inner')).toBe(made.children[1]);
  expect(() => made.childAt(0, Inner)).toThrow('child 0 of outer is Shape, not Inner');
  expect(UiPackage.createObject('Test', 'nothing')).toBeNull();
  expect(UiPackage.createFromUrl('ui://otherpkgx')).toBeNull();
});

test('parts follow the size of their parent at once', () => {
  const window = show({
    window: {
      parts: [
        {
          part: 'shape',
          shape: 'rect',
          name: 'paper',
          width: 100,
          height: 100,
          hold: ['stretch', 'stretch'],
        },
        { part: 'shape', shape: 'rect', name: 'close', x: 90, width: 10, height: 10, hold: ['end', 'start'] },
        {
          part: 'shape',
          shape: 'rect',
          name: 'title',
          x: 40,
          width: 20,
          height: 10,
          hold: ['middle', 'start'],
        },
      ],
    },
  });
  window.setSize(300, 200);
  const places = window.children.map(({ x, y, width, height }) => [x, y, width, height]);
  expect(places).toEqual([
    [0, 0, 300, 200],
    [290, 0, 10, 10],
    [140, 0, 20, 10],
  ]);
});

test('pages change looks, hide beside the own flag, and remember what code changed on them', () => {
  const sign = show({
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
  const changes: number[] = [];
  state.onChange(null, (_: unknown, before: number) => changes.push(before));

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
  expect(changes).toEqual([0, 1, 0, 2, 0]);
});

test('a group moves and hides its parts, also by its own pages', () => {
  const panel = show({
    panel: {
      controllers: [{ name: 'tip', pages: ['off', 'on'] }],
      parts: [
        { part: 'shape', shape: 'rect', x: 10, y: 10, group: 'tips' },
        { part: 'group', name: 'tips', x: 5, y: 5, pages: { tip: { off: { visible: false } } } },
      ],
    },
  });
  const [member, group] = [panel.children[0]!, panel.childAt(1, Group)];
  expect(member.renderable).toBe(false);
  panel.controllerAt(0).selectedIndex = 1;
  expect(member.renderable).toBe(true);
  group.x += 7;
  group.visible = false;
  expect([member.x, member.y, member.renderable]).toEqual([17, 10, false]);
});
