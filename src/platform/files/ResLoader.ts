import { loader } from '#engine';
import type { DownloadProgress } from '../runtime/FileRuntime.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { isSafeName } from './isSafeName.ts';
import { unpack } from './unpack.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

/** Told once: where the file lies now, or null when it could not be had. */
type OnStored = (path: string | null) => void;
type OnProgress = (report: DownloadProgress) => void;

/** Single files of the content server, kept in the player's storage under the path that they have there. */
export class ResLoader {
  static readonly Inst = new ResLoader();

  /** Where a file can be read without the net: at its own path or in the player's storage. */
  isResInLocal(path: string): string | null {
    const files = FileSysMgr.getInstance();
    return [path, storagePathOf(path)].find((localPath) => files?.AccessSync(localPath)) ?? null;
  }

  resInLocalUrls(paths: readonly string[]): string[] {
    return paths.map((path) => this.isResInLocal(path)).filter((localPath) => localPath !== null);
  }

  /** Where the engine has loaded a file from. */
  loadedUrl(path: string): string | null {
    return [path, storagePathOf(path)].find((loadedPath) => loader.get(loadedPath) !== null) ?? null;
  }

  /** Fetches a file unless it is here. */
  loadLocal(path: string, done: OnStored, onProgress?: OnProgress): void {
    const localPath = this.isResInLocal(path);
    if (localPath) done(localPath);
    else this.download(path, done, onProgress);
  }

  /** Fetches a file anew. */
  loadUpList(path: string, done: OnStored): void {
    const files = FileSysMgr.getInstance();
    if (files && isSafeName(path)) files.RemoveFile(storagePathOf(path), () => this.download(path, done));
    else done(null);
  }

  /** Has a file here, and in the engine too if that is wanted. */
  sgLoad(path: string, loadsIntoEngine: boolean, done: OnStored): void {
    const loaded = this.loadedUrl(path);
    if (loaded) {
      done(loaded);
      return;
    }
    this.loadLocal(path, (localPath) => {
      if (!localPath || !loadsIntoEngine) done(localPath);
      else
        loader.load([{ url: localPath, type: 'bytes' }], {
          done: (failed) => done(failed.length > 0 ? null : localPath),
        });
    });
  }

  /** Has all of them here. It ends in any case, and tells whether every file came. */
  loadList(
    paths: readonly string[],
    loadsIntoEngine: boolean,
    done: (ok: boolean) => void,
    onProgress?: (part: number) => void,
  ): void {
    let finishedCount = 0;
    let isComplete = true;
    if (paths.length === 0) done(true);
    for (const path of paths)
      this.sgLoad(path, loadsIntoEngine, (localPath) => {
        finishedCount++;
        isComplete &&= localPath !== null;
        onProgress?.(finishedCount / paths.length);
        if (finishedCount === paths.length) done(isComplete);
      });
  }

  /** Fetches an archive and unpacks it into the player's storage. */
  loadResFolder(path: string, done: (ok: boolean) => void, onProgress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeName(path)) {
      done(false);
      return;
    }
    const unpackArchive = (zipPath: string | null): void => {
      if (zipPath) unpack(files, zipPath, files.GetUserData(), done);
      else done(false);
    };
    files.DownloadFile(downloadUrlOf(path), unpackArchive, onProgress);
  }

  private download(path: string, done: OnStored, onProgress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeName(path)) {
      done(null);
      return;
    }
    const targetPath = storagePathOf(path);
    files.MkDirSync(targetPath.slice(0, targetPath.lastIndexOf('/')));
    const saveFile = (tempPath: string | null): void => {
      if (tempPath) files.SaveFile(tempPath, targetPath, (...[ok]) => done(ok ? targetPath : null));
      else done(null);
    };
    files.DownloadFile(downloadUrlOf(path), saveFile, onProgress);
  }
}

function storagePathOf(path: string): string {
  return `${FileSysMgr.getInstance()?.GetUserData() ?? ''}${path}`;
}

function downloadUrlOf(path: string): string {
  return `${ZipPackLoader.BATH_PATH}/${path}`;
}
