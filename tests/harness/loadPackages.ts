import { vi } from 'vitest';
import { input, runFor, stage } from '#engine';
import type { PackageSource } from '#kit';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { VideoGate } from '#platform/VideoGate';
import { UiPackageLoader } from '#shell/UiPackageLoader';
import { WindowMgr } from '#shell/window/WindowMgr';
import { uiRoot } from '#toolkit';
import { loadTables } from '../../src/table/loadTables.ts';
import type { ServedContent } from './servePackages.ts';
import { NOT_SERVED, servePackages } from './servePackages.ts';

const { error } = console;

loadTables();

/**
 * Loads packages without opening a window, for tests that put components on the stage themselves. `lazyContent` is loaded
 * only when the game asks for it.
 */
export function loadPackages(
  packages: readonly PackageSource[],
  lazyContent: readonly ServedContent[] = [],
): void {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockImplementation(
    (...values) => values.includes(NOT_SERVED) || error(...values),
  );
  input.releaseAll();
  VideoGate.unblockGame();
  stage.addChild(uiRoot);
  startOnPlatform();
  WindowMgr.Instance.clearAll();
  servePackages(...packages, ...lazyContent);
  for (const { folder, name } of packages) UiPackageLoader.Instance.Load(`${folder}/${name}`);
  runFor(50);
}
