import fs from 'node:fs';
import path from 'node:path';
import { unzipSync } from 'fflate';
import { interfaceClock } from '#engine';
import type {
  Download,
  DownloadProgress,
  DownloadRequest,
  FileRuntime,
  FileStats,
  RuntimeFiles,
} from '../runtime/FileRuntime.ts';
import type { RequestCallbacks } from '../runtime/MiniGameRuntime.ts';

const { networkTimeout } = JSON.parse(fs.readFileSync('src/start/game.json', 'utf8'));

/** Runs an operation and calls back at once with its result or error. */
function answerRequest<Reply>({ success, fail }: RequestCallbacks<Reply>, run: () => Reply): void {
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

type ProgressListener = (report: DownloadProgress) => void;

class FakeDownload implements Download {
  private readonly listeners: ProgressListener[] = [];
  isAborted = false;

  onProgressUpdate(listener: ProgressListener): void {
    this.listeners.push(listener);
  }

  abort(): void {
    this.isAborted = true;
  }

  reportProgress(progress: number): void {
    for (const listener of this.listeners) listener({ progress });
  }
}

/** Simulates the file system of a runtime in a local folder, and a content server for downloads. */
export class FakeFiles implements FileRuntime {
  readonly env;
  /** Files on the content server, by URL. */
  readonly serverFiles = new Map<string, Uint8Array>();
  readonly downloadedUrls: string[] = [];
  latestDownload: FakeDownload | null = null;
  canUnzip = true;
  /** Duration of a download on the interface clock. An endless download makes no progress. */
  downloadMs = 0;
  /** Whether a download can have its own time limit, instead of the one in `game.json`. */
  knowsTimeout = true;

  constructor(folder: string) {
    this.env = { USER_DATA_PATH: folder };
  }

  downloadFile(request: DownloadRequest): Download {
    this.downloadedUrls.push(request.url);
    const download = new FakeDownload();
    this.latestDownload = download;
    const isEndless = this.downloadMs === Number.POSITIVE_INFINITY;
    for (let percent = 0; percent <= 100 && !isEndless; percent++) {
      interfaceClock.once(this.downloadMs * (percent / 100), {}, () => {
        download.reportProgress(percent);
        if (percent === 100) this.finishDownload(request);
      });
    }
    return download;
  }

  private finishDownload({ url, timeout, success, fail }: DownloadRequest): void {
    const timeoutMs = (this.knowsTimeout && timeout) || networkTimeout.downloadFile;
    if (this.downloadMs > timeoutMs) fail?.('timeout');
    else success?.(this.fetchFromServer(url));
  }

  /** Copies a file from the server to a temporary file. */
  private fetchFromServer(url: string): { statusCode: number; tempFilePath: string } {
    const tempFilePath = path.join(this.env.USER_DATA_PATH, encodeURIComponent(url));
    const content = this.serverFiles.get(url);
    if (!content) return { statusCode: 404, tempFilePath };
    fs.writeFileSync(tempFilePath, content);
    return { statusCode: 200, tempFilePath };
  }

  getFileSystemManager(): RuntimeFiles {
    return {
      ...synchronousMethods,
      ...asynchronousMethods,
      unzip: this.canUnzip ? (request) => answerRequest(request, () => unzip(request)) : undefined,
    };
  }
}

type SynchronousMethod = Extract<keyof RuntimeFiles, `${string}Sync`>;

/** Each throws an error if it fails. */
const synchronousMethods: Pick<RuntimeFiles, SynchronousMethod> = {
  accessSync: (file) => fs.accessSync(file),
  statSync: (file): FileStats => fs.statSync(file),
  readFileSync: (file) => fs.readFileSync(file, 'utf8'),
  writeFileSync: (file, data) =>
    fs.writeFileSync(file, typeof data === 'string' ? data : new Uint8Array(data)),
  saveFileSync: (tempFile, file) => fs.renameSync(tempFile, file),
  unlinkSync: (file) => fs.unlinkSync(file),
  // Fails if the parent folder is missing, like the strictest runtime.
  mkdirSync: (folder) => void fs.mkdirSync(folder),
  readdirSync: (folder) => fs.readdirSync(folder),
  rmdirSync: (folder) => fs.rmdirSync(folder),
};

/** Each does the same as its synchronous counterpart, and passes the result or the error to its request. */
const asynchronousMethods: Omit<RuntimeFiles, SynchronousMethod | 'unzip'> = {
  access: (request) => answerRequest(request, () => synchronousMethods.accessSync(request.path)),
  stat: (request) => answerRequest(request, () => ({ stats: synchronousMethods.statSync(request.path) })),
  getFileInfo: (request) => answerRequest(request, () => ({ size: fs.statSync(request.filePath).size })),
  readFile: (request) =>
    answerRequest(request, () => {
      const { encoding, filePath } = request;
      const data = fs.readFileSync(filePath);
      return { data: encoding ? data.toString('utf8') : toArrayBuffer(data) };
    }),
  writeFile: (request) =>
    answerRequest(request, () =>
      synchronousMethods.writeFileSync(request.filePath, request.data, request.encoding),
    ),
  saveFile: (request) =>
    answerRequest(request, () => {
      fs.renameSync(request.tempFilePath, request.filePath);
      return { savedFilePath: request.filePath };
    }),
  removeSavedFile: (request) => answerRequest(request, () => fs.unlinkSync(request.filePath)),
  unlink: (request) => answerRequest(request, () => fs.unlinkSync(request.filePath)),
  mkdir: (request) => answerRequest(request, () => synchronousMethods.mkdirSync(request.dirPath, false)),
  readdir: (request) => answerRequest(request, () => ({ files: fs.readdirSync(request.dirPath) })),
  rmdir: ({ dirPath, recursive, ...callbacks }) =>
    answerRequest(callbacks, () =>
      recursive ? fs.rmSync(dirPath, { recursive }) : synchronousMethods.rmdirSync(dirPath),
    ),
};

/** Unpacks all files without checking where their names lead. */
function unzip({ zipFilePath, targetPath }: { zipFilePath: string; targetPath: string }): void {
  for (const [name, content] of Object.entries(unzipSync(fs.readFileSync(zipFilePath)))) {
    const file = path.join(targetPath, name);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    if (!name.endsWith('/')) fs.writeFileSync(file, content);
  }
}
