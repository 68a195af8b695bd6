/*
 * Describes how a mini-game runtime downloads files and works with them on the device, as types
 * only, so nothing here runs. A download passes its `tempFilePath` to `success`, and `saveFile`
 * takes that path together with the `filePath` to keep it under. The asynchronous methods answer
 * through the callbacks in their request, while those ending in `Sync` return directly.
 */
import type { RequestCallbacks } from './MiniGameRuntime.ts';

export interface FileStats {
  readonly size: number;
  isDirectory(): boolean;
}

export interface DownloadProgress {
  /** In percent. */
  readonly progress: number;
}

export interface Download {
  onProgressUpdate(listener: (report: DownloadProgress) => void): void;
  abort?(): void;
}

export interface RuntimeFiles {
  access(request: RequestCallbacks & { path: string }): void;
  /**
   * Returns nothing, so a path that can't be accessed can only show as an exception.
   */
  accessSync(path: string): void;
  getFileInfo(request: RequestCallbacks<{ size?: number }> & { filePath: string }): void;
  stat(request: RequestCallbacks<{ stats?: FileStats }> & { path: string; recursive: boolean }): void;
  statSync(path: string): FileStats;
  /**
   * `readFileBytes` leaves out `encoding` to get an `ArrayBuffer`, and treats a string in `data`
   * as no bytes.
   */
  readFile(
    request: RequestCallbacks<{ data: string | ArrayBuffer }> & { filePath: string; encoding?: string },
  ): void;
  readFileSync(path: string, encoding: string): string;
  writeFile(
    request: RequestCallbacks & { filePath: string; data: string | ArrayBuffer; encoding: string },
  ): void;
  writeFileSync(path: string, data: string | ArrayBuffer, encoding: string): void;
  saveFile(
    request: RequestCallbacks<{ savedFilePath: string }> & { tempFilePath: string; filePath: string },
  ): void;
  saveFileSync(tempPath: string, path: string): void;
  removeSavedFile(request: RequestCallbacks & { filePath: string }): void;
  unlink(request: RequestCallbacks & { filePath: string }): void;
  unlinkSync(path: string): void;
  mkdir(request: RequestCallbacks & { dirPath: string; recursive: boolean }): void;
  mkdirSync(path: string, recursive: boolean): void;
  rmdir(request: RequestCallbacks & { dirPath: string; recursive: boolean }): void;
  rmdirSync(path: string): void;
  readdir(request: RequestCallbacks<{ files: string[] }> & { dirPath: string }): void;
  readdirSync(path: string): string[];
  unzip?(request: RequestCallbacks & { zipFilePath: string; targetPath: string }): void;
}

/**
 * WeChat calls `success` for any HTTP reply, even a 404, so `statusCode` has to be checked before
 * the file is used.
 */
export interface DownloadRequest extends RequestCallbacks<{ statusCode: number; tempFilePath: string }> {
  url: string;
  /** Milliseconds after which the download fails. Older runtimes ignore it and use the limit in `game.json`. */
  timeout?: number;
}

export interface FileRuntime {
  readonly env?: { readonly USER_DATA_PATH: string };
  getFileSystemManager?(): RuntimeFiles | undefined;
  downloadFile?(request: DownloadRequest): Download | undefined;
}
