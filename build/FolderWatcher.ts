import type { FSWatcher } from 'node:fs';
import { readdirSync, watch } from 'node:fs';
import path from 'node:path';

/** Waits until an editor has finished saving, because it may write a file in several steps. */
const REPORT_DELAY_MS = 30;

/** Errors when a folder disappears while it is opened. The second one occurs on Windows. */
const DELETED_FOLDER_CODES: readonly unknown[] = ['ENOENT', 'EPERM'];

/**
 * Reports changes in a folder and its subfolders. Each subfolder has its own watcher: the recursive watcher of Node loses
 * folders that are deleted and restored quickly, for example when you change branches.
 */
export class FolderWatcher {
  private watchers: FSWatcher[] = [];
  private reportTimer: NodeJS.Timeout | undefined;

  /** Files that change together cause a single call of `onChange`, with the path of the last one. */
  constructor(
    private readonly folder: string,
    private readonly onChange: (file: string) => void,
    private readonly isIgnored: (file: string) => boolean = () => false,
  ) {
    this.watchFolder(folder);
  }

  close(): void {
    clearTimeout(this.reportTimer);
    for (const watcher of this.watchers) watcher.close();
    this.watchers = [];
  }

  private watchFolder(folder: string): void {
    try {
      const watcher = watch(folder, (_, name) => this.reportChangeSoon(path.join(folder, name ?? '')));
      this.watchers.push(watcher);
      // On Windows, deleting a watched folder is an error.
      watcher.on('error', () => this.reportChangeSoon(folder));
      for (const entry of readdirSync(folder, { withFileTypes: true }))
        if (entry.isDirectory()) this.watchFolder(path.join(folder, entry.name));
    } catch (error) {
      // If a folder has just been deleted and is restored later, the watcher of its parent notices that.
      if (!isDeletedFolderError(error)) throw error;
    }
  }

  private reportChangeSoon(file: string): void {
    if (this.isIgnored(file)) return;
    clearTimeout(this.reportTimer);
    this.reportTimer = setTimeout(() => this.reportChange(file), REPORT_DELAY_MS);
  }

  private reportChange(file: string): void {
    // The change may have added folders, or replaced them by others with the same name.
    this.close();
    this.watchFolder(this.folder);
    this.onChange(file);
  }
}

const isDeletedFolderError = (error: unknown) =>
  error instanceof Error && 'code' in error && DELETED_FOLDER_CODES.includes(error.code);
