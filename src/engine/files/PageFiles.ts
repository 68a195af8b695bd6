import type { TextureSource } from 'pixi.js';
import { ImageSource } from 'pixi.js';
import type { Answer, FileSource } from './FileSource.ts';

/** Files beside the page. */
export class PageFiles implements FileSource {
  bytes(path: string, answer: Answer<Uint8Array>): void {
    ask(path, async (response) => new Uint8Array(await response.arrayBuffer()), answer);
  }

  picture(path: string, answer: Answer<TextureSource>): void {
    ask(path, decode, answer);
  }

  font(family: string, path: string, answer: Answer<string>): void {
    openFont(family, path).then(
      () => answer(family),
      (reason: unknown) => answer(null, reason),
    );
  }
}

/** Off the main thread. Alpha goes into the colours before anything is scaled, so no dark rims appear. */
async function decode(response: Response): Promise<TextureSource> {
  const resource = await createImageBitmap(await response.blob(), { premultiplyAlpha: 'premultiply' });
  return new ImageSource({ resource, alphaMode: 'premultiplied-alpha' });
}

async function openFont(family: string, path: string): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${path}")`).load());
}

function ask<Content>(
  path: string,
  read: (response: Response) => Promise<Content>,
  answer: Answer<Content>,
): void {
  fetch(path)
    .then((response) => {
      if (!response.ok) throw new Error(`status ${response.status}`);
      return read(response);
    })
    .then(
      (content) => answer(content),
      (reason: unknown) => answer(null, reason),
    );
}
