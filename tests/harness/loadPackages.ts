import { vi } from 'vitest';
import { input, runFor, stage } from '#engine';
import type { PackageSource } from '#kit';
import { startOn } from '#platform/fakes/startOn';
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
 * Loads packages where no window is open, for tests that put their components on the stage themselves. The
 * others and the figures come when they are wanted.
 */
export function loadPackages(
  packages: readonly PackageSource[],
  others: readonly ServedContent[] = [],
): void {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockImplementation((...said) => said.includes(NOT_SERVED) || error(...said));
  input.releaseAll();
  VideoGate.unblockGame();
  stage.addChild(uiRoot);
  startOn();
  WindowMgr.Instance.clearAll();
  servePackages(...packages, ...others);
  for (const { folder, name } of packages) UiPackageLoader.Instance.Load(`${folder}/${name}`);
  runFor(50);
}
