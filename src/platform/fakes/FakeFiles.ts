import fs from 'node:fs';
import path from 'node:path';
import { unzipSync } from 'fflate';
import type { DownloadProgress, FileRuntime, FileStats, RuntimeFiles } from '../runtime/FileRuntime.ts';
import type { RequestCallbacks } from '../runtime/MiniGameRuntime.ts';

const { networkTimeout } = JSON.parse(fs.readFileSync('src/start/game.json', 'utf8'));

/** Runs an operation and calls back at once with its result or error. */
function respond<Reply>({ success, fail }: RequestCallbacks<Reply>, run: () => Reply): void {
  let reply: Reply;
  try {
    reply = run();
  } catch (error) {
    fail?.(error);
    return;
  }
  success?.(reply);
}

const toArrayBuffer = (data: Uint8Array): ArrayBuffer => new Uint8Array(data).buffer;

/** Simulates the file system of a runtime in a local folder, and a content server for downloads. */
export class FakeFiles implements FileRuntime {
  readonly env;
  /** Files on the content server, by URL. */
  readonly serverFiles = new Map<string, Uint8Array>();
  readonly downloads: string[] = [];
  canUnzip = true;
  /** Duration of a download. */
  downloadMs = 0;

  constructor(folder: string) {
    this.env = { USER_DATA_PATH: folder };
  }

  downloadFile(request: Parameters<NonNullable<FileRuntime['downloadFile']>>[0]) {
    const { url, timeout = networkTimeout.downloadFile, success, fail } = request;
    const content = this.serverFiles.get(url);
    this.downloads.push(url);
    const tempFilePath = path.join(this.env.USER_DATA_PATH, `temp${this.downloads.length}`);
    if (content) fs.writeFileSync(tempFilePath, content);
    let onProgress: (report: DownloadProgress) => void = () => {};
    // The caller adds its progress listener after this method has returned.
    queueMicrotask(() => {
      for (const progress of [0, 50, 100]) onProgress({ progress });
      if (this.downloadMs > timeout) fail?.('timeout');
      else success?.({ statusCode: content ? 200 : 404, tempFilePath });
    });
    return {
      onProgressUpdate: (listener: typeof onProgress) => {
        onProgress = listener;
      },
    };
  }

  getFileSystemManager(): RuntimeFiles {
    const readText = (file: string): string => fs.readFileSync(file, 'utf8');
    const write = (file: string, data: string | ArrayBuffer): void =>
      fs.writeFileSync(file, typeof data === 'string' ? data : new Uint8Array(data));
    const stat = (file: string): FileStats => fs.statSync(file);
    return {
      access: (request) => respond(request, () => fs.accessSync(request.path)),
      accessSync: (file) => fs.accessSync(file),
      getFileInfo: (request) => respond(request, () => ({ size: stat(request.filePath).size })),
      stat: (request) => respond(request, () => ({ stats: stat(request.path) })),
      statSync: stat,
      readFile: (request) =>
        respond(request, () => {
          const { encoding, filePath } = request;
          return { data: encoding ? readText(filePath) : toArrayBuffer(fs.readFileSync(filePath)) };
        }),
      readFileSync: readText,
      writeFile: (request) => respond(request, () => write(request.filePath, request.data)),
      writeFileSync: write,
      saveFile: (request) =>
        respond(request, () => {
          fs.renameSync(request.tempFilePath, request.filePath);
          return { savedFilePath: request.filePath };
        }),
      saveFileSync: (temp, file) => fs.renameSync(temp, file),
      removeSavedFile: (request) => respond(request, () => fs.unlinkSync(request.filePath)),
      unlink: (request) => respond(request, () => fs.unlinkSync(request.filePath)),
      unlinkSync: (file) => fs.unlinkSync(file),
      // Fails if the parent folder is missing, like the strictest runtime.
      mkdir: (request) => respond(request, () => fs.mkdirSync(request.dirPath)),
      mkdirSync: (folder) => void fs.mkdirSync(folder),
      rmdir: (request) => respond(request, () => fs.rmSync(request.dirPath, { recursive: true })),
      rmdirSync: (folder) => fs.rmdirSync(folder),
      readdir: (request) => respond(request, () => ({ files: fs.readdirSync(request.dirPath) })),
      readdirSync: (folder) => fs.readdirSync(folder),
      unzip: this.canUnzip ? (request) => respond(request, () => unzip(request)) : undefined,
    };
  }
}

/** Unpacks all files without checking where their names lead. */
function unzip({ zipFilePath, targetPath }: { zipFilePath: string; targetPath: string }): void {
  for (const [name, content] of Object.entries(unzipSync(fs.readFileSync(zipFilePath)))) {
    const file = path.join(targetPath, name);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    if (!name.endsWith('/')) fs.writeFileSync(file, content);
  }
}
