import fs from 'node:fs';
import path from 'node:path';
import { unzipSync } from 'fflate';
import type { DownloadProgress, FileRuntime, FileStats, RuntimeFiles } from '../runtime/FileRuntime.ts';
import type { RequestCallbacks } from '../runtime/MiniGameRuntime.ts';

const { networkTimeout } = JSON.parse(fs.readFileSync('src/start/game.json', 'utf8'));

/** Answers at once, as the operation went. */
function answer<Reply>({ success, fail }: RequestCallbacks<Reply>, run: () => Reply): void {
  let reply: Reply;
  try {
    reply = run();
  } catch (error) {
    fail?.(error);
    return;
  }
  success?.(reply);
}

const exact = (data: Uint8Array): ArrayBuffer => new Uint8Array(data).buffer;

/** A runtime's files in a folder of the disk, and a content server for its downloads. */
export class FakeFiles implements FileRuntime {
  readonly env;
  /** What the content server has, by address. */
  readonly server = new Map<string, Uint8Array>();
  readonly downloads: string[] = [];
  canUnzip = true;
  /** What a download takes. */
  downloadMs = 0;

  constructor(folder: string) {
    this.env = { USER_DATA_PATH: folder };
  }

  downloadFile(request: Parameters<NonNullable<FileRuntime['downloadFile']>>[0]) {
    const { url, timeout = networkTimeout.downloadFile, success, fail } = request;
    const content = this.server.get(url);
    const tempFilePath = path.join(this.env.USER_DATA_PATH, `temp${this.downloads.push(url)}`);
    if (content) fs.writeFileSync(tempFilePath, content);
    let report: (report: DownloadProgress) => void = () => {};
    queueMicrotask(() => {
      for (const progress of [0, 50, 100]) report({ progress });
      if (this.downloadMs > timeout) fail?.('timeout');
      else success?.({ statusCode: content ? 200 : 404, tempFilePath });
    });
    return {
      onProgressUpdate: (listener: typeof report) => {
        report = listener;
      },
    };
  }

  getFileSystemManager(): RuntimeFiles {
    const read = (file: string): string => fs.readFileSync(file, 'utf8');
    const write = (file: string, data: string | ArrayBuffer): void =>
      fs.writeFileSync(file, typeof data === 'string' ? data : new Uint8Array(data));
    const stat = (file: string): FileStats => fs.statSync(file);
    return {
      access: (request) => answer(request, () => fs.accessSync(request.path)),
      accessSync: (file) => fs.accessSync(file),
      getFileInfo: (request) => answer(request, () => ({ size: stat(request.filePath).size })),
      stat: (request) => answer(request, () => ({ stats: stat(request.path) })),
      statSync: stat,
      readFile: (request) =>
        answer(request, () => {
          const { encoding, filePath } = request;
          return { data: encoding ? read(filePath) : exact(fs.readFileSync(filePath)) };
        }),
      readFileSync: read,
      writeFile: (request) => answer(request, () => write(request.filePath, request.data)),
      writeFileSync: write,
      saveFile: (request) =>
        answer(request, () => {
          fs.renameSync(request.tempFilePath, request.filePath);
          return { savedFilePath: request.filePath };
        }),
      saveFileSync: (temp, file) => fs.renameSync(temp, file),
      removeSavedFile: (request) => answer(request, () => fs.unlinkSync(request.filePath)),
      unlink: (request) => answer(request, () => fs.unlinkSync(request.filePath)),
      unlinkSync: (file) => fs.unlinkSync(file),
      // As strict as the weakest runtime: a folder needs the one above it.
      mkdir: (request) => answer(request, () => fs.mkdirSync(request.dirPath)),
      mkdirSync: (folder) => void fs.mkdirSync(folder),
      rmdir: (request) => answer(request, () => fs.rmSync(request.dirPath, { recursive: true })),
      rmdirSync: (folder) => fs.rmdirSync(folder),
      readdir: (request) => answer(request, () => ({ files: fs.readdirSync(request.dirPath) })),
      readdirSync: (folder) => fs.readdirSync(folder),
      unzip: this.canUnzip ? (request) => answer(request, () => unzip(request)) : undefined,
    };
  }
}

/** Follows every name in the archive, wherever it leads. */
function unzip({ zipFilePath, targetPath }: { zipFilePath: string; targetPath: string }): void {
  for (const [name, content] of Object.entries(unzipSync(fs.readFileSync(zipFilePath)))) {
    const file = path.join(targetPath, name);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    if (!name.endsWith('/')) fs.writeFileSync(file, content);
  }
}
