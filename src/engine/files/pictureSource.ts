import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import { loader } from './Loader.ts';

/** A loaded sheet for the renderer, with its pixels for each design pixel; an empty one if it is not there. */
export function pictureSource(url: string, resolution: number): TextureSource {
  const source = loader.get<TextureSource>(url);
  if (!source) return Texture.EMPTY.source;
  source.resolution = resolution;
  return source;
}

/** Forgets a sheet that nobody shows any more, and empties it: the renderer holds on to what it drew last. */
export function releaseSheet(url: string): void {
  const source = loader.get<TextureSource>(url);
  loader.release(url);
  if (!source) return;
  source.uploadMethodId = 'unknown';
  source.resource?.close?.();
  source.resource = null;
}
