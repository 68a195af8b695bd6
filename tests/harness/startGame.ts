import { readFileSync } from 'node:fs';
import { runInThisContext } from 'node:vm';
import { vi } from 'vitest';
import { input, MemoryStorage, runFor, stage, useStorage } from '#engine';
import type { PackageSource } from '#kit';
import { startOn } from '#platform/fakes/startOn';
import { connectDriver } from '#shell/connectDriver';
import { launch } from '#shell/launch/launch';
import { UiPackageLoader } from '#shell/UiPackageLoader';
import { HomeUiBinder } from '#shell/ui/Home.gen';
import { LoadingUiBinder } from '#shell/ui/Loading.gen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { uiRoot } from '#toolkit';
import home from '../../src/shell/content/Home.ts';
import loading from '../../src/shell/content/Loading.ts';
import { tableFiles } from '../../src/table/order.ts';
import { NOT_SERVED, servePackages } from './servePackages.ts';

/** The loading window fills its bar first. */
const LOADING_MS = 3000;

const { error } = console;

for (const table of tableFiles) runInThisContext(readFileSync(`src/table/${table}.js`, 'utf8'));

/**
 * Starts a game as the launcher does, for a new player, straight from its sources: nothing has to be built. The
 * test imports the game's `launch.ts`, and plays by `runFor`, by the game's events, by keys and by `fingers.ts`.
 *
 *     beforeEach(() => startGame('ZuriDevo', content));
 *     test('…', () => {
 *       const { view } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!;
 */
export function startGame(name: string, content: PackageSource): void {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockImplementation((...said) => said.includes(NOT_SERVED) || error(...said));
  input.releaseAll();
  stage.addChild(uiRoot);
  useStorage(new MemoryStorage());
  startOn();
  connectDriver();
  WindowMgr.Instance.clearAll();
  servePackages(home, loading, content);
  for (const { folder, name } of [home, loading]) UiPackageLoader.Instance.Load(`${folder}/${name}`);
  runFor(50);
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
  launch(name);
  runFor(LOADING_MS);
  const isOpen = WindowMgr.Instance.stack.some(({ packageName }) => packageName === content.name);
  if (!isOpen) throw new Error(`${name} does not open. Does the test import its launch.ts?`);
}
