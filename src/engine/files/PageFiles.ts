import type { TextureSource } from 'pixi.js';
import type { FileCallback, FileSource } from './FileSource.ts';
import { newPicture } from './newPicture.ts';

/** A request that has got no more bytes for so many seconds has failed. */
const PATIENCE_S = 15;

/** Files beside the page. */
export class PageFiles implements FileSource {
  bytes(path: string, answer: FileCallback<Uint8Array>): void {
    tell(
      fetchWhole(path).then(async (file) => new Uint8Array(await file.arrayBuffer())),
      answer,
    );
  }

  picture(path: string, answer: FileCallback<TextureSource>): void {
    tell(fetchWhole(path).then(decode), answer);
  }

  font(family: string, path: string, answer: FileCallback<string>): void {
    tell(openFont(family, path), answer);
  }
}

function tell<Content>(work: Promise<Content>, answer: FileCallback<Content>): void {
  work.then(
    (content) => answer(content),
    (reason: unknown) => answer(null, reason),
  );
}

async function fetchWhole(path: string): Promise<Blob> {
  const request = new AbortController();
  // Told off second by second: a page that sleeps meanwhile gets no bytes, and when it wakes only one tick is due.
  let patience = PATIENCE_S;
  const watch = setInterval(() => {
    if (--patience === 0) request.abort(new Error('no more bytes come'));
  }, 1000);
  try {
    const response = await fetch(path, { signal: request.signal });
    if (!response.ok) throw new Error(`status ${response.status}`);
    const reader = response.body?.getReader();
    // Not every runtime that looks like a page hands out its bytes as they come.
    if (!reader) return await response.blob();
    const chunks: BlobPart[] = [];
    for (let read = await reader.read(); !read.done; read = await reader.read()) {
      chunks.push(read.value);
      patience = PATIENCE_S;
    }
    return new Blob(chunks);
  } finally {
    clearInterval(watch);
  }
}

/** Off the main thread. Alpha goes into the colours before anything is scaled, so no dark rims appear. */
async function decode(file: Blob): Promise<TextureSource> {
  const picture = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
  return newPicture(picture, 'premultiplied-alpha');
}

async function openFont(family: string, path: string): Promise<string> {
  document.fonts.add(await new FontFace(family, `url("${path}")`).load());
  return family;
}
