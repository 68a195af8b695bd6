/*
 * Checks when the package and the windows of a game leave memory, using two tiny games that are
 * built alike. Launching a game loads its package and opens its first window. Closing its last
 * window starts a delay, after which package and windows are released, unless the game opens
 * another window or the next game is still loading. Time is simulated by `runFor`. The window
 * manager and the loader are shared by the tests, so each test ends by closing all windows and
 * waiting for the release.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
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
  // Shows the same component of the same package, but windows are looked up by class, so this
  // counts as another window.
  class Second extends First {}
  const open = () => windows.openWindow(First);
  addLaunch(name, { path: `subpack2/fgui/${name}`, bindAll() {}, open });
  return { source: pack({ name, id, folder: 'subpack2/fgui', components: [view] }), First, Second };
}

const outer = addGame('Outer');
const inner = addGame('Inner');
const loadedGames = () => ['Outer', 'Inner'].filter((name) => UiPackage.get(name));

/** Longer than a package stays loaded without a window. */
const RELEASE_MS = 2000;

function launchAndWait(name: string): void {
  launch(name);
  runFor(500);
}

beforeEach(() => {
  stage.addChild(uiRoot);
  loadPackages([home, loading], [outer.source, inner.source]);
  HomeUiBinder.bindAll();
});

afterEach(() => {
  windows.clearAll();
  // Lets the release delay pass, so that no game of one test is still loaded in the next.
  runFor(RELEASE_MS);
});

test('a package stays loaded if the next window of its game opens within a second', () => {
  launchAndWait('Outer');

  windows.getOpenWindow(outer.First)?.close();
  // The gap of 500 ms is shorter than the delay. The long wait afterwards shows that the pending
  // release was dropped, not just postponed.
  gameClock.once(500, stage, () => windows.openWindow(outer.Second));
  runFor(5000);

  expect(loadedGames()).toEqual(['Outer']);
});

test('when an inner game closes, the outer game and its windows stay in memory', () => {
  launchAndWait('Outer');
  const closedOuterWindow = windows.getOpenWindow(outer.First)!;
  closedOuterWindow.close();
  // The outer game stays open in its second window.
  windows.openWindow(outer.Second);
  launchAndWait('Inner');
  expect(loadedGames()).toEqual(['Outer', 'Inner']);

  windows.getOpenWindow(inner.First)?.close();
  runFor(RELEASE_MS);

  expect(loadedGames()).toEqual(['Outer']);
  expect(closedOuterWindow.disposed).toBe(false);
});

test('the package and all windows of a game are released after its last window has closed', () => {
  launchAndWait('Outer');
  const firstWindow = windows.getOpenWindow(outer.First)!;
  firstWindow.close();
  const lastWindow = windows.openWindow(outer.Second);
  runFor(RELEASE_MS);
  expect(firstWindow.disposed, 'while the last window is open').toBe(false);

  lastWindow.close();
  runFor(RELEASE_MS);

  expect(loadedGames()).toEqual([]);
  expect(loader.get('subpack2/fgui/Outer.json')).toBeNull();
  expect([firstWindow, lastWindow].map(({ disposed }) => disposed)).toEqual([true, true]);
  launchAndWait('Outer');
  expect(windows.getOpenWindow(outer.First)).not.toBe(firstWindow);
});

test('a game is released only after the next one has loaded', () => {
  launchAndWait('Outer');
  const finishLoading = delayNextFile();

  windows.getOpenWindow(outer.First)?.close();
  launch('Inner');
  // Longer than the release delay, but the file of the inner game is still held back, so the outer
  // game has to stay.
  runFor(3000);
  expect(loadedGames()).toEqual(['Outer']);

  finishLoading();
  runFor(3000);
  expect(loadedGames()).toEqual(['Inner']);
  expect(windows.stack.map((window) => window.constructor)).toEqual([inner.First]);
});

/** Makes the loader wait for its next file until the returned function is called. */
function delayNextFile(): () => void {
  const { readBytes, readPicture } = loader.source;
  let finishLoading = (): void => {};
  loader.source = {
    readBytes: (path, answer) => {
      // Each request replaces this function, so just the latest one can be finished. Before the
      // first request there is nothing to finish, which is why the returned function looks up the
      // variable when it is called.
      finishLoading = () => readBytes(path, answer);
    },
    readPicture,
  };
  return () => finishLoading();
}
