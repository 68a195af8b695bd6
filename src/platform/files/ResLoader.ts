import { loader } from '#engine';
import type { DownloadProgress } from '../runtime/FileRuntime.ts';
import type { FileSys } from './FileSys.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { isSafeFilePath } from './isSafeFilePath.ts';
import { unpackArchive } from './unpackArchive.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

/** Called once, with the path of the local file, or null if the file can't be loaded. */
type OnFileAvailable = (path: string | null) => void;
type OnProgress = (report: DownloadProgress) => void;

/** Downloads single files from the content server and stores them on the device under the same path. */
export class ResLoader {
  static readonly Inst = new ResLoader();

  /** Returns where a file can be read offline: in the package or among the stored files. */
  isResInLocal(path: string): string | null {
    const files = FileSysMgr.getInstance();
    return [path, storagePathOf(path)].find((localPath) => files?.AccessSync(localPath)) ?? null;
  }

  /** Returns the local paths of the files that can be read offline. */
  resInLocalUrls(paths: readonly string[]): string[] {
    return paths.map((path) => this.isResInLocal(path)).filter((localPath) => localPath !== null);
  }

  /** Returns the path under which the engine has loaded a file. */
  loadedUrl(path: string): string | null {
    return [path, storagePathOf(path)].find((loadedPath) => loader.get(loadedPath) !== null) ?? null;
  }

  /** Makes a file available offline: downloads it, unless it is already on the device. */
  loadLocal(path: string, done: OnFileAvailable, onProgress?: OnProgress): void {
    this.downloadIfMissing(path, done, onProgress);
  }

  /** Deletes the stored file and downloads it again. */
  loadUpList(path: string, done: OnFileAvailable): void {
    const files = FileSysMgr.getInstance();
    if (files && isSafeFilePath(path)) files.RemoveFile(storagePathOf(path), () => this.download(path, done));
    else done(null);
  }

  /** Downloads a file if necessary. Also loads it into the engine if `loadsIntoEngine` is set. */
  sgLoad(path: string, loadsIntoEngine: boolean, done: OnFileAvailable): void {
    const loadedPath = this.loadedUrl(path);
    if (loadedPath) done(loadedPath);
    else if (loadsIntoEngine) this.downloadIfMissing(path, (localPath) => loadIntoEngine(localPath, done));
    else this.downloadIfMissing(path, done);
  }

  /** Same as `sgLoad` for several files. Continues after errors; `done` gets true if all files are available. */
  loadList(
    paths: readonly string[],
    loadsIntoEngine: boolean,
    done: (ok: boolean) => void,
    onProgress?: (progress: number) => void,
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

  /** Downloads an archive and unpacks it into the folder of stored files. */
  loadResFolder(path: string, done: (ok: boolean) => void, onProgress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeFilePath(path)) {
      done(false);
      return;
    }
    files.DownloadFile(
      downloadUrlOf(path),
      (zipPath) => {
        if (zipPath) unpackArchive(files, zipPath, files.GetUserData(), done);
        else done(false);
      },
      onProgress,
    );
  }

  private downloadIfMissing(path: string, done: OnFileAvailable, onProgress?: OnProgress): void {
    const localPath = this.isResInLocal(path);
    if (localPath) done(localPath);
    else this.download(path, done, onProgress);
  }

  /** Downloads a file and stores it. */
  private download(path: string, done: OnFileAvailable, onProgress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeFilePath(path)) {
      done(null);
      return;
    }
    const targetPath = storagePathOf(path);
    files.MkDirSync(parentFolderOf(targetPath));
    files.DownloadFile(
      downloadUrlOf(path),
      (tempPath) => {
        if (tempPath) storeFile(files, tempPath, targetPath, done);
        else done(null);
      },
      onProgress,
    );
  }
}

/** Moves a downloaded file to its final path. */
function storeFile(files: FileSys, tempPath: string, targetPath: string, done: OnFileAvailable): void {
  files.SaveFile(tempPath, targetPath, (isStored, _result) => done(isStored ? targetPath : null));
}

function parentFolderOf(path: string): string {
  return path.slice(0, path.lastIndexOf('/'));
}

/** Loads a file, unless its download has failed. */
function loadIntoEngine(localPath: string | null, done: OnFileAvailable): void {
  if (localPath === null) {
    done(null);
    return;
  }
  loader.load([{ url: localPath, type: 'bytes' }], {
    done: (failedUrls) => done(failedUrls.length > 0 ? null : localPath),
  });
}

function storagePathOf(path: string): string {
  return `${FileSysMgr.getInstance()?.GetUserData() ?? ''}${path}`;
}

function downloadUrlOf(path: string): string {
  return `${ZipPackLoader.BATH_PATH}/${path}`;
}
