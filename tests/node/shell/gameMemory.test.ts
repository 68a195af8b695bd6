import { beforeEach, expect, test } from 'vitest';
import { gameClock, loader, runFor, stage } from '#engine';
import { component, pack } from '#kit';
import { addLaunch, launch } from '#shell/launch/launch';
import { HomeUiBinder } from '#shell/ui/Home.gen';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { loadPackages } from '#tests/harness/loadPackages';
import { Component, UiPackage, uiRoot } from '#toolkit';
import home from '../../../src/shell/content/Home.ts';
import loading from '../../../src/shell/content/Loading.ts';

const windows = WindowMgr.Instance;

/** A game of two windows. */
function makeGame(name: string) {
  const id = name.toLowerCase().padEnd(8, '0');
  const view = component('view', 10, 10, { id: 'view0', parts: [] });
  const createInstance = () => UiPackage.create(name, 'view', Component);
  class First extends BaseWindow {
    constructor() {
      super({ URL: `ui://${id}view0`, createInstance });
      this.isFullWindow = true;
    }
  }
  class Second extends First {}
  const open = () => windows.openWindow(First);
  addLaunch(name, { path: `subpack2/fgui/${name}`, bindAll() {}, open });
  return { source: pack({ name, id, folder: 'subpack2/fgui', components: [view] }), First, Second };
}

const outer = makeGame('Outer');
const inner = makeGame('Inner');
const kept = () => ['Outer', 'Inner'].filter((name) => UiPackage.get(name));

function enter(name: string): void {
  launch(name);
  runFor(500);
}

beforeEach(() => {
  stage.addChild(uiRoot);
  loadPackages([home, loading], [outer.source, inner.source]);
  HomeUiBinder.bindAll();
});

test('a game keeps its package from its first to its last window, and opens anew afterwards', () => {
  enter('Outer');
  const first = windows.getOpenWindow(outer.First)!;
  first.close();
  // Between two windows there may be a moment without any.
  gameClock.once(500, stage, () => windows.openWindow(outer.Second));
  runFor(5000);
  expect(kept()).toEqual(['Outer']);

  // A game within the game goes alone.
  enter('Inner');
  windows.getOpenWindow(inner.First)?.close();
  runFor(2000);
  expect([kept(), first.disposed]).toEqual([['Outer'], false]);

  windows.getOpenWindow(outer.Second)?.close();
  runFor(2000);
  expect([kept(), first.disposed, loader.get('subpack2/fgui/Outer.json')]).toEqual([[], true, null]);
  enter('Outer');
  expect(windows.getOpenWindow(outer.First)).not.toBe(first);
});

test('a game that is still on its way loses nothing when another one has gone', () => {
  enter('Outer');
  const { bytes, picture } = loader.source;
  let arrive = () => {};
  loader.source = {
    bytes: (path, answer) => {
      arrive = () => bytes(path, answer);
    },
    picture,
  };
  windows.getOpenWindow(outer.First)?.close();
  launch('Inner');
  runFor(3000);
  expect(kept()).toEqual(['Outer']);
  arrive();
  runFor(3000);
  expect([kept(), windows.stack.map((window) => window.constructor)]).toEqual([['Inner'], [inner.First]]);
});
