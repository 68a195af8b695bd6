import type { TextureSource } from 'pixi.js';
import type { FileCallback, FileSource } from './FileSource.ts';
import { newPicture } from './newPicture.ts';

/** A request that has got no more bytes for so many seconds has failed. */
const IDLE_TIMEOUT_SECONDS = 15;

/** Files beside the page. */
export class PageFiles implements FileSource {
  bytes(path: string, callback: FileCallback<Uint8Array>): void {
    passResult(
      fetchFile(path).then(async (file) => new Uint8Array(await file.arrayBuffer())),
      callback,
    );
  }

  picture(path: string, callback: FileCallback<TextureSource>): void {
    passResult(fetchFile(path).then(decode), callback);
  }

  font(family: string, path: string, callback: FileCallback<string>): void {
    passResult(addFont(family, path), callback);
  }
}

function passResult<Content>(result: Promise<Content>, callback: FileCallback<Content>): void {
  result.then(
    (content) => callback(content),
    (reason: unknown) => callback(null, reason),
  );
}

async function fetchFile(path: string): Promise<Blob> {
  const request = new AbortController();
  // Told off second by second: a page that sleeps meanwhile gets no bytes, and when it wakes only one tick is due.
  let secondsLeft = IDLE_TIMEOUT_SECONDS;
  const timer = setInterval(() => {
    if (--secondsLeft === 0) request.abort(new Error('no more bytes come'));
  }, 1000);
  try {
    const response = await fetch(path, { signal: request.signal });
    if (!response.ok) throw new Error(`status ${response.status}`);
    const reader = response.body?.getReader();
    // Not every runtime that looks like a page hands out its bytes as they come.
    if (!reader) return await response.blob();
    const chunks: BlobPart[] = [];
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      chunks.push(chunk.value);
      secondsLeft = IDLE_TIMEOUT_SECONDS;
    }
    return new Blob(chunks);
  } finally {
    clearInterval(timer);
  }
}

/** Off the main thread. Alpha goes into the colours before anything is scaled, so no dark rims appear. */
async function decode(file: Blob): Promise<TextureSource> {
  const picture = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
  return newPicture(picture, 'premultiplied-alpha');
}

async function addFont(family: string, path: string): Promise<string> {
  document.fonts.add(await new FontFace(family, `url("${path}")`).load());
  return family;
}
