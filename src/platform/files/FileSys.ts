import { guarded } from '../guarded.ts';
import type { DownloadProgress, FileStats, RuntimeFiles } from '../runtime/FileRuntime.ts';
import type { MiniGameRuntime, RequestCallbacks } from '../runtime/MiniGameRuntime.ts';
import { watchDownload } from './watchDownload.ts';

export interface FileFailure {
  readonly url: string;
  readonly errMsg: unknown;
}

/** Called once, with the result or the reason for the failure. */
export type FileResultCallback<Value = true> = (
  ...result: [ok: true, value: Value] | [ok: false, failure: FileFailure]
) => void;

const UTF8 = 'utf8';
/** Resource packs take long on slow connections. A download without progress is aborted much earlier. */
const DOWNLOAD_TIMEOUT_MS = 60 * 60_000;

/**
 * The file system of a Douyin or WeChat runtime. Asynchronous methods return their result through a callback, the
 * others directly. None of them throws.
 */
export class FileSys {
  /** For asynchronous calls. Synchronous calls use `fs`, because they throw if a file is missing. */
  private readonly guardedFiles: RuntimeFiles;

  constructor(
    private readonly sdk: MiniGameRuntime,
    readonly fs: RuntimeFiles,
  ) {
    this.guardedFiles = guarded(fs);
  }

  /** Returns the path of the folder in which the package may write, with a slash at the end. */
  GetUserData(): string {
    return `${this.sdk.env?.USER_DATA_PATH ?? ''}/`;
  }

  // ---- Existence, type and size

  Access(path: string, done?: FileResultCallback): void {
    this.guardedFiles.access({ path, ...successAndFailCallbacks(path, done, successAsResult) });
  }

  /** Returns whether the package may read this file. */
  AccessSync(path: string): boolean {
    return succeeds(() => this.fs.accessSync(path));
  }

  /** Returns whether there is a file or folder at this path. */
  IsExistsSync(path: string): boolean {
    return this.AccessSync(path) || succeeds(() => this.fs.statSync(path));
  }

  Stat(path: string, done: FileResultCallback<FileStats>): void {
    this.guardedFiles.stat({
      path,
      recursive: false,
      ...successAndFailCallbacks(path, done, ({ stats }) => stats),
    });
  }

  IsDirectory(path: string, done: FileResultCallback<boolean>): void {
    this.Stat(path, (ok, result) => (ok ? done(true, result.isDirectory()) : done(false, result)));
  }

  IsDirectorySync(path: string): boolean {
    return resultOrDefault(() => this.fs.statSync(path).isDirectory(), false);
  }

  GetFileSize(filePath: string, done: FileResultCallback<number>): void {
    this.guardedFiles.getFileInfo({
      filePath,
      ...successAndFailCallbacks(filePath, done, ({ size }) => size),
    });
  }

  GetFileSizeSync(path: string): number {
    return resultOrDefault(() => this.fs.statSync(path).size, 0);
  }

  /** Calls back with the size that the runtime reports for a folder. */
  GetDirSize(path: string, done: FileResultCallback<number>): void {
    this.Stat(path, (ok, result) => (ok ? done(true, result.size) : done(false, result)));
  }

  /** Size of a file or folder. */
  GetSize(path: string, done: FileResultCallback<number>): void {
    this.IsDirectory(path, (ok, isDirectoryOrFailure) => {
      if (!ok) done(false, isDirectoryOrFailure);
      else if (isDirectoryOrFailure) this.GetDirSize(path, done);
      else this.GetFileSize(path, done);
    });
  }

  /** Fails if the file has another size than expected. */
  CheckFileSize(path: string, expected: number, done: FileResultCallback<number>): void {
    this.GetFileSize(path, (ok, sizeOrFailure) => {
      if (!ok) done(false, sizeOrFailure);
      else if (sizeOrFailure === expected) done(true, expected);
      else done(false, { url: path, errMsg: `wrong file size: ${expected} ${sizeOrFailure}` });
    });
  }

  // ---- Reading and writing

  /** Calls back with a text, or with bytes if the encoding is null or blank. */
  ReadFile(filePath: string, encoding: string | null, done: FileResultCallback<string | ArrayBuffer>): void {
    const callbacks = successAndFailCallbacks(
      filePath,
      done,
      ({ data }: { data: string | ArrayBuffer }) => data,
    );
    if (encoding?.trim()) this.guardedFiles.readFile({ filePath, encoding, ...callbacks });
    else this.guardedFiles.readFile({ filePath, ...callbacks });
  }

  /** Returns an empty string if the file can't be read. */
  ReadfileSync(path: string, encoding = UTF8): string {
    return path ? resultOrDefault(() => this.fs.readFileSync(path, encoding), '') : '';
  }

  WriteFile(filePath: string, data: string | ArrayBuffer, encoding: string, done?: FileResultCallback): void {
    this.guardedFiles.writeFile({
      filePath,
      data,
      encoding,
      ...successAndFailCallbacks(filePath, done, successAsResult),
    });
  }

  WriteFileSync(path: string, data: string | ArrayBuffer, encoding = UTF8): boolean {
    return succeeds(() => this.fs.writeFileSync(path, data, encoding));
  }

  /** Moves a downloaded file to `filePath` and calls back with its final path. */
  SaveFile(tempFilePath: string, filePath: string, done?: FileResultCallback<string>): void {
    this.guardedFiles.saveFile({
      tempFilePath,
      filePath,
      ...successAndFailCallbacks(filePath, done, ({ savedFilePath }) => savedFilePath),
    });
  }

  SaveFileSync(tempPath: string, path: string): boolean {
    return succeeds(() => this.fs.saveFileSync(tempPath, path));
  }

  /** Removes a file that was stored with `SaveFile`. */
  RemoveSavedFile(filePath: string, done?: FileResultCallback): void {
    this.guardedFiles.removeSavedFile({
      filePath,
      ...successAndFailCallbacks(filePath, done, successAsResult),
    });
  }

  RemoveFile(filePath: string, done?: FileResultCallback): void {
    this.guardedFiles.unlink({ filePath, ...successAndFailCallbacks(filePath, done, successAsResult) });
  }

  UnlinkSync(path: string): boolean {
    return succeeds(() => this.fs.unlinkSync(path));
  }

  // ---- Folders

  /** Creates a folder and its parent folders. */
  MkDir(dirPath: string, done?: FileResultCallback): void {
    // The parent folder is created separately, in case a runtime ignores `recursive`.
    this.ensureParentFolder(dirPath, (ok, failure) => {
      if (ok)
        this.guardedFiles.mkdir({
          dirPath,
          recursive: true,
          ...successAndFailCallbacks(dirPath, done, successAsResult),
        });
      else done?.(false, { url: dirPath, errMsg: failure });
    });
  }

  /** Creates the parent folder of a path if it is missing. Does nothing for a path without a parent folder. */
  private ensureParentFolder(path: string, done: FileResultCallback): void {
    const parent = parentFolderOf(path);
    if (!parent) {
      reportSuccess(done);
      return;
    }
    this.Access(parent, (exists, _result) => {
      if (exists) reportSuccess(done);
      else this.MkDir(parent, done);
    });
  }

  /** Creates a folder and its parent folders. Returns whether the folder exists now. */
  MkDirSync(path: string): boolean {
    if (!path) return false;
    if (this.IsExistsSync(path)) return true;
    const parent = parentFolderOf(path);
    if (parent) this.MkDirSync(parent);
    return succeeds(() => this.fs.mkdirSync(path, true));
  }

  Readdir(dirPath: string, done: FileResultCallback<string[]>): void {
    this.guardedFiles.readdir({ dirPath, ...successAndFailCallbacks(dirPath, done, ({ files }) => files) });
  }

  ReaddirSync(path: string): string[] {
    return resultOrDefault(() => this.fs.readdirSync(path), []);
  }

  RmDir(dirPath: string, recursive: boolean, done?: FileResultCallback): void {
    this.guardedFiles.rmdir({
      dirPath,
      recursive,
      ...successAndFailCallbacks(dirPath, done, successAsResult),
    });
  }

  /** Removes a folder and its content. Stops at the first file or folder that can't be removed. */
  RemoveDirSync(path: string): boolean {
    if (!this.IsExistsSync(path)) return false;
    for (const name of this.ReaddirSync(path)) {
      const child = `${path}/${name}`;
      const isRemoved = this.IsDirectorySync(child) ? this.RemoveDirSync(child) : this.UnlinkSync(child);
      if (!isRemoved) return false;
    }
    return succeeds(() => this.fs.rmdirSync(path));
  }

  // ---- Archives and downloads

  Unzip(zipFilePath: string, targetPath: string, done: FileResultCallback): void {
    const callbacks = successAndFailCallbacks(zipFilePath, done, successAsResult);
    if (this.guardedFiles.unzip) this.guardedFiles.unzip({ zipFilePath, targetPath, ...callbacks });
    else callbacks.fail('no unzip');
  }

  /** Calls back with the path of the temporary file, or null if the download fails or makes no progress. */
  DownloadFile(
    url: string,
    done: (tempPath: string | null) => void,
    onProgress?: (report: DownloadProgress) => void,
  ): void {
    console.log('download', url);
    if (!this.sdk.downloadFile) {
      done(null);
      return;
    }
    let hasEnded = false;
    const finish = (tempPath: string | null): void => {
      if (hasEnded) return;
      hasEnded = true;
      done(tempPath);
    };
    const task = this.sdk.downloadFile({
      url,
      timeout: DOWNLOAD_TIMEOUT_MS,
      success: ({ statusCode, tempFilePath }) => {
        const isFound = statusCode === 200;
        if (!isFound) console.log('download failed', `${statusCode} +++ ${url}`);
        finish(isFound ? tempFilePath : null);
      },
      fail: (error) => {
        console.log('download failed', error, url);
        finish(null);
      },
    });
    const abort = (): void => {
      if (hasEnded) return;
      if (task) guarded(task).abort?.();
      // Some runtimes don't report that a download was aborted.
      finish(null);
    };
    watchDownload(task, abort, onProgress);
  }
}

/**
 * Returns the callbacks `success` and `fail` for a request. `resultOf` takes the result from the reply. A reply
 * without a result counts as a failure.
 */
function successAndFailCallbacks<Reply, Value>(
  url: string,
  done: FileResultCallback<Value> | undefined,
  resultOf: (reply: Reply) => Value | undefined,
): Required<Pick<RequestCallbacks<Reply>, 'success' | 'fail'>> {
  const fail = (errMsg: unknown): void => done?.(false, { url, errMsg });
  return {
    fail,
    success: (reply) => {
      const value = resultOf(reply);
      if (value === undefined) fail('empty reply');
      else done?.(true, value);
    },
  };
}

/** Reports the success of a request without a result. */
function reportSuccess(done: FileResultCallback): void {
  done(true, true);
}

/** For requests whose reply contains no value. */
function successAsResult(): true {
  return true;
}

/** Returns the result of `run`, or `otherwise` if it throws. */
function resultOrDefault<Value>(run: () => Value, otherwise: Value): Value {
  try {
    return run();
  } catch {
    return otherwise;
  }
}

function succeeds(run: () => unknown): boolean {
  return resultOrDefault(() => {
    run();
    return true;
  }, false);
}

/** Returns null for the root of a path and for the server of a URL. */
function parentFolderOf(path: string): string | null {
  const slash = path.lastIndexOf('/');
  return slash > 0 && path[slash - 1] !== '/' ? path.slice(0, slash) : null;
}
