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

/** Adds a game with two windows. */
function addGame(name: string) {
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

const outer = addGame('Outer');
const inner = addGame('Inner');
const loadedGames = () => ['Outer', 'Inner'].filter((name) => UiPackage.get(name));

function launchAndWait(name: string): void {
  launch(name);
  runFor(500);
}

beforeEach(() => {
  stage.addChild(uiRoot);
  loadPackages([home, loading], [outer.source, inner.source]);
  HomeUiBinder.bindAll();
});

test("a game's package is released after its last window has closed", () => {
  launchAndWait('Outer');
  const first = windows.getOpenWindow(outer.First)!;
  first.close();
  // For a moment, no window of the game is open.
  gameClock.once(500, stage, () => windows.openWindow(outer.Second));
  runFor(5000);
  expect(loadedGames()).toEqual(['Outer']);

  // A game that was started from another one is released alone.
  launchAndWait('Inner');
  windows.getOpenWindow(inner.First)?.close();
  runFor(2000);
  expect([loadedGames(), first.disposed]).toEqual([['Outer'], false]);

  windows.getOpenWindow(outer.Second)?.close();
  runFor(2000);
  expect([loadedGames(), first.disposed, loader.get('subpack2/fgui/Outer.json')]).toEqual([[], true, null]);
  launchAndWait('Outer');
  expect(windows.getOpenWindow(outer.First)).not.toBe(first);
});

test('nothing is released while another game is loading', () => {
  launchAndWait('Outer');
  const { bytes, picture } = loader.source;
  let finishLoading = () => {};
  loader.source = {
    bytes: (path, answer) => {
      finishLoading = () => bytes(path, answer);
    },
    picture,
  };
  windows.getOpenWindow(outer.First)?.close();
  launch('Inner');
  runFor(3000);
  expect(loadedGames()).toEqual(['Outer']);
  finishLoading();
  runFor(3000);
  expect([loadedGames(), windows.stack.map((window) => window.constructor)]).toEqual([
    ['Inner'],
    [inner.First],
  ]);
});
