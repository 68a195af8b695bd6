import { guarded } from '../guarded.ts';
import type { DownloadProgress, FileStats, RuntimeFiles } from '../runtime/FileRuntime.ts';
import type { MiniGameRuntime, RequestCallbacks } from '../runtime/MiniGameRuntime.ts';

export interface FileFailure {
  readonly url: string;
  readonly errMsg: unknown;
}

/** Told once: what came, or why nothing did. */
export type FileDone<Value = true> = (
  ...result: [ok: true, value: Value] | [ok: false, failure: FileFailure]
) => void;

const UTF8 = 'utf8';
/** A pack of resources takes its time on slow lines; `game.json` would end it after ten seconds. */
const LONGEST_DOWNLOAD_MS = 10 * 60_000;

/**
 * The files of a Douyin or WeChat runtime. What takes its time answers through a callback; what ends at once
 * returns its result, and none of it throws.
 */
export class FileSys {
  /** For what answers later. What ends at once tells by throwing that something is not there. */
  private readonly later: RuntimeFiles;

  constructor(
    private readonly sdk: MiniGameRuntime,
    readonly fs: RuntimeFiles,
  ) {
    this.later = guarded(fs);
  }

  /** The folder that the package may write to, with a slash at the end. */
  GetUserData(): string {
    return `${this.sdk.env?.USER_DATA_PATH ?? ''}/`;
  }

  // ---- What is there

  Access(path: string, done?: FileDone): void {
    this.later.access({ path, ...answers(path, done, bare) });
  }

  AccessSync(path: string): boolean {
    return succeeds(() => this.fs.accessSync(path));
  }

  IsExistsSync(path: string): boolean {
    return this.AccessSync(path) || succeeds(() => this.fs.statSync(path));
  }

  Stat(path: string, done: FileDone<FileStats>): void {
    this.later.stat({ path, recursive: false, ...answers(path, done, ({ stats }) => stats) });
  }

  IsDirectory(path: string, done: FileDone<boolean>): void {
    this.Stat(path, (ok, stats) => (ok ? done(true, stats.isDirectory()) : done(false, stats)));
  }

  IsDirectorySync(path: string): boolean {
    return valueOr(() => this.fs.statSync(path).isDirectory(), false);
  }

  GetFileSize(filePath: string, done: FileDone<number>): void {
    this.later.getFileInfo({ filePath, ...answers(filePath, done, ({ size }) => size) });
  }

  GetFileSizeSync(path: string): number {
    return valueOr(() => this.fs.statSync(path).size, 0);
  }

  GetDirSize(path: string, done: FileDone<number>): void {
    this.Stat(path, (ok, stats) => (ok ? done(true, stats.size) : done(false, stats)));
  }

  /** Of a file or a folder. */
  GetSize(path: string, done: FileDone<number>): void {
    this.IsDirectory(path, (ok, isDirectory) => {
      if (!ok) done(false, isDirectory);
      else if (isDirectory) this.GetDirSize(path, done);
      else this.GetFileSize(path, done);
    });
  }

  CheckFileSize(path: string, expected: number, done: FileDone<number>): void {
    this.GetFileSize(path, (ok, size) => {
      if (!ok) done(false, size);
      else if (size === expected) done(true, size);
      else done(false, { url: path, errMsg: `wrong file size: ${expected} ${size}` });
    });
  }

  // ---- Reading and writing

  ReadFile(filePath: string, encoding: string | null, done: FileDone<string | ArrayBuffer>): void {
    const how = encoding?.trim() ? { encoding } : {};
    this.later.readFile({ filePath, ...how, ...answers(filePath, done, ({ data }) => data) });
  }

  /** The empty text when it cannot be read. */
  ReadfileSync(path: string, encoding = UTF8): string {
    return path ? valueOr(() => this.fs.readFileSync(path, encoding), '') : '';
  }

  WriteFile(filePath: string, data: string | ArrayBuffer, encoding: string, done?: FileDone): void {
    this.later.writeFile({ filePath, data, encoding, ...answers(filePath, done, bare) });
  }

  WriteFileSync(path: string, data: string | ArrayBuffer, encoding = UTF8): boolean {
    return succeeds(() => this.fs.writeFileSync(path, data, encoding));
  }

  /** Moves a downloaded file to its place and tells where that is. */
  SaveFile(tempFilePath: string, filePath: string, done?: FileDone<string>): void {
    const result = answers(filePath, done, ({ savedFilePath }: { savedFilePath: string }) => savedFilePath);
    this.later.saveFile({ tempFilePath, filePath, ...result });
  }

  SaveFileSync(tempPath: string, path: string): boolean {
    return succeeds(() => this.fs.saveFileSync(tempPath, path));
  }

  RemoveSavedFile(filePath: string, done?: FileDone): void {
    this.later.removeSavedFile({ filePath, ...answers(filePath, done, bare) });
  }

  RemoveFile(filePath: string, done?: FileDone): void {
    this.later.unlink({ filePath, ...answers(filePath, done, bare) });
  }

  UnlinkSync(path: string): boolean {
    return succeeds(() => this.fs.unlinkSync(path));
  }

  // ---- Folders

  /** With the folders above it. */
  MkDir(dirPath: string, done?: FileDone): void {
    const make = (): void => this.later.mkdir({ dirPath, recursive: true, ...answers(dirPath, done, bare) });
    const parent = parentOf(dirPath);
    if (!parent) make();
    else
      this.Access(parent, (...[isThere]) => {
        if (isThere) make();
        else
          this.MkDir(parent, (...[made, failure]) => {
            if (made) make();
            else done?.(false, { url: dirPath, errMsg: failure });
          });
      });
  }

  /** With the folders above it. Whether the folder is there now. */
  MkDirSync(path: string): boolean {
    if (!path) return false;
    if (this.IsExistsSync(path)) return true;
    const parent = parentOf(path);
    if (parent) this.MkDirSync(parent);
    return succeeds(() => this.fs.mkdirSync(path, true));
  }

  Readdir(dirPath: string, done: FileDone<string[]>): void {
    this.later.readdir({ dirPath, ...answers(dirPath, done, ({ files }) => files) });
  }

  ReaddirSync(path: string): string[] {
    return valueOr(() => this.fs.readdirSync(path), []);
  }

  RmDir(dirPath: string, recursive: boolean, done?: FileDone): void {
    this.later.rmdir({ dirPath, recursive, ...answers(dirPath, done, bare) });
  }

  /** With everything in it. */
  RemoveDirSync(path: string): boolean {
    if (!this.IsExistsSync(path)) return false;
    const emptied = this.ReaddirSync(path).every((name) => {
      const child = `${path}/${name}`;
      return this.IsDirectorySync(child) ? this.RemoveDirSync(child) : this.UnlinkSync(child);
    });
    return emptied && succeeds(() => this.fs.rmdirSync(path));
  }

  // ---- From elsewhere

  Unzip(zipFilePath: string, targetPath: string, done: FileDone): void {
    const result = answers(zipFilePath, done, bare);
    if (this.later.unzip) this.later.unzip({ zipFilePath, targetPath, ...result });
    else result.fail('no unzip');
  }

  /** Gives the temporary file, or null. */
  DownloadFile(
    url: string,
    done: (tempPath: string | null) => void,
    progress?: (report: DownloadProgress) => void,
  ): void {
    console.log('download', url);
    const task = this.sdk.downloadFile?.({
      url,
      timeout: LONGEST_DOWNLOAD_MS,
      success: ({ statusCode, tempFilePath }) => {
        if (statusCode !== 200) console.log('download failed', `${statusCode} +++ ${url}`);
        done(statusCode === 200 ? tempFilePath : null);
      },
      fail: (error) => {
        console.log('download failed', error, url);
        done(null);
      },
    });
    if (!this.sdk.downloadFile) done(null);
    if (task && progress) guarded(task).onProgressUpdate(progress);
  }
}

/** Both ends of a request. A reply that lacks what was asked for is a failure too. */
function answers<Reply, Value>(
  url: string,
  done: FileDone<Value> | undefined,
  read: (reply: Reply) => Value | undefined,
): Required<Pick<RequestCallbacks<Reply>, 'success' | 'fail'>> {
  const fail = (errMsg: unknown): void => done?.(false, { url, errMsg });
  return {
    fail,
    success: (reply) => {
      const value = read(reply);
      if (value === undefined) fail('empty reply');
      else done?.(true, value);
    },
  };
}

/** For a reply that says nothing but that it was done. */
function bare(): true {
  return true;
}

/** What a call returns, or something else where it throws. */
function valueOr<Value>(run: () => Value, otherwise: Value): Value {
  try {
    return run();
  } catch {
    return otherwise;
  }
}

function succeeds(run: () => unknown): boolean {
  return valueOr(() => {
    run();
    return true;
  }, false);
}

/** Nothing above the root of a path or the scheme of an address. */
function parentOf(path: string): string | null {
  const slash = path.lastIndexOf('/');
  return slash > 0 && path[slash - 1] !== '/' ? path.slice(0, slash) : null;
}
