import type { TextureSource } from 'pixi.js';
import { createPictureSource } from './createPictureSource.ts';
import type { FileCallback, FileSource } from './FileSource.ts';

/** A request fails if it receives no data for this time. */
const NO_DATA_TIMEOUT_SECONDS = 15;

/** Reads files with the browser's `fetch`. */
export class WebFiles implements FileSource {
  private readonly pathsWithoutCache = new Set<string>();

  readBytes(path: string, callback: FileCallback<Uint8Array>): void {
    passResultToCallback(
      this.fetchFile(path).then(async (file) => new Uint8Array(await file.arrayBuffer())),
      callback,
    );
  }

  readPicture(path: string, callback: FileCallback<TextureSource>): void {
    passResultToCallback(this.fetchFile(path).then(decodePicture), callback);
  }

  loadFont(family: string, path: string, callback: FileCallback<string>): void {
    passResultToCallback(addFont(family, path), callback);
  }

  skipCacheOnce(path: string): void {
    this.pathsWithoutCache.add(path);
  }

  private fetchFile(path: string): Promise<Blob> {
    const isCacheSkipped = this.pathsWithoutCache.delete(path);
    return fetchFile(path, isCacheSkipped ? 'reload' : 'default');
  }
}

function passResultToCallback<Content>(result: Promise<Content>, callback: FileCallback<Content>): void {
  result.then(
    (content) => callback(content),
    (reason: unknown) => callback(null, reason),
  );
}

/** Downloads a file. Fails if the connection sends nothing for `NO_DATA_TIMEOUT_SECONDS`. */
async function fetchFile(path: string, cache: RequestCache): Promise<Blob> {
  const request = new AbortController();
  const timeout = new NoDataTimeout(request);
  try {
    const response = await fetch(path, { cache, signal: request.signal });
    if (!response.ok) throw new Error(`status ${response.status}`);
    return await readResponseBody(response, () => timeout.restart());
  } finally {
    timeout.stop();
  }
}

/**
 * Aborts a request that receives no data. Counts seconds instead of comparing times, because a sleeping page can't
 * receive data.
 */
class NoDataTimeout {
  private secondsLeft = NO_DATA_TIMEOUT_SECONDS;
  private readonly timer = setInterval(() => this.countDown(), 1000);

  constructor(private readonly request: AbortController) {}

  restart(): void {
    this.secondsLeft = NO_DATA_TIMEOUT_SECONDS;
  }

  stop(): void {
    clearInterval(this.timer);
  }

  private countDown(): void {
    this.secondsLeft--;
    if (this.secondsLeft === 0)
      this.request.abort(new Error(`no data for ${NO_DATA_TIMEOUT_SECONDS} seconds`));
  }
}

/** Reads the data of a response. Calls `onData` whenever some of it arrives. */
async function readResponseBody(response: Response, onData: () => void): Promise<Blob> {
  const reader = response.body?.getReader();
  // Some runtimes look like a browser but can't stream a response.
  if (!reader) return response.blob();
  const chunks: BlobPart[] = [];
  for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
    chunks.push(chunk.value);
    onData();
  }
  return new Blob(chunks);
}

/** Decodes a picture outside of the main thread. Premultiplied alpha prevents dark edges when the picture is scaled. */
async function decodePicture(file: Blob): Promise<TextureSource> {
  const picture = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
  return createPictureSource(picture, 'premultiplied-alpha');
}

async function addFont(family: string, path: string): Promise<string> {
  document.fonts.add(await new FontFace(family, `url("${path}")`).load());
  return family;
}
