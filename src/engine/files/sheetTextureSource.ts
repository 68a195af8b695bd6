import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import { loader } from './Loader.ts';

/**
 * Returns the texture source of a loaded sprite sheet, or an empty one if it is not loaded. `resolution` is the number
 * of sheet pixels per design pixel.
 */
export function sheetTextureSource(url: string, resolution: number): TextureSource {
  const source = loader.get<TextureSource>(url);
  if (!source) return Texture.EMPTY.source;
  source.resolution = resolution;
  return source;
}

/** Unloads a sprite sheet that is no longer shown. */
export function releaseSheet(url: string): void {
  const source = loader.get<TextureSource>(url);
  loader.release(url);
  if (source) freePictureMemory(source);
}

/** Frees the memory of a picture, even if the renderer still refers to it. */
function freePictureMemory(source: TextureSource): void {
  // No upload method has this name, so the renderer never looks for the freed picture.
  source.uploadMethodId = 'unknown';
  source.resource?.close?.();
  source.resource = null;
}
