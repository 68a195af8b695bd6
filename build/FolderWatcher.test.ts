import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test, vi } from 'vitest';
import { FolderWatcher } from './FolderWatcher.ts';

test('a folder that was deleted and restored at once is still watched', async () => {
  const root = mkdtempSync(path.join(tmpdir(), 'watched-'));
  const [game, backup] = [path.join(root, 'src/game'), path.join(root, 'backup')];
  mkdirSync(path.join(game, 'content'), { recursive: true });
  const changedFiles: string[] = [];
  const watcher = new FolderWatcher(path.join(root, 'src'), (file) => changedFiles.push(file));

  cpSync(game, backup, { recursive: true });
  rmSync(game, { recursive: true });
  cpSync(backup, game, { recursive: true });
  await vi.waitFor(() => expect(changedFiles).not.toHaveLength(0));

  const changedFile = path.join(game, 'content/shop.ts');
  const changeFile = () => {
    writeFileSync(changedFile, '');
    expect(changedFiles).toContain(changedFile);
  };
  await vi.waitFor(changeFile, { interval: 100 });
  watcher.close();
  rmSync(root, { recursive: true });
});
