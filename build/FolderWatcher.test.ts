/*
 * Tests that the watcher survives the loss of a folder it watches. A subfolder is deleted and
 * copied back, and a file inside it is saved only after the first report has arrived. A report
 * with that file's path then shows that the restored folder is watched again.
 */
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { FolderWatcher } from './FolderWatcher.ts';

/** Creates a folder for one test. */
function createFolder(): string {
  const folder = mkdtempSync(path.join(tmpdir(), 'watched-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
}

/**
 * All calls are synchronous, so no callback of the watcher can run before the folder is back under
 * its old name.
 */
function deleteAndRestore(folder: string): void {
  const backup = createFolder();
  cpSync(folder, backup, { recursive: true });
  rmSync(folder, { recursive: true });
  cpSync(backup, folder, { recursive: true });
}

test('a folder that was deleted and restored at once is still watched', async () => {
  const sources = createFolder();
  const game = path.join(sources, 'game');
  const shopFile = path.join(game, 'content/shop.ts');
  mkdirSync(path.dirname(shopFile), { recursive: true });
  const onChange = vi.fn();
  const watcher = new FolderWatcher(sources, onChange);
  onTestFinished(() => watcher.close());

  deleteAndRestore(game);
  await vi.waitFor(() => expect(onChange).toHaveBeenCalled());

  // The watcher may need a moment until it notices changes in the restored folder, so the file is saved repeatedly.
  const saving = setInterval(() => writeFileSync(shopFile, ''), 100);
  onTestFinished(() => clearInterval(saving));
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledWith(shopFile));
});
