import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import { loader } from './Loader.ts';

/**
 * Returns the texture source of a loaded sprite sheet, or an empty one if it is not loaded. `resolution` is the number
 * of sheet pixels per design pixel.
 */
export function pictureSource(url: string, resolution: number): TextureSource {
  const source = loader.get<TextureSource>(url);
  if (!source) return Texture.EMPTY.source;
  source.resolution = resolution;
  return source;
}

/**
 * Unloads a sprite sheet that is no longer shown. Its picture is freed explicitly, because the renderer keeps
 * references to what it drew last.
 */
export function releaseSheet(url: string): void {
  const source = loader.get<TextureSource>(url);
  loader.release(url);
  if (!source) return;
  preventUpload(source);
  source.resource?.close?.();
  source.resource = null;
}

/** Makes sure that the renderer doesn't upload a freed picture if it uses the sheet again. */
function preventUpload(source: TextureSource): void {
  // There is no upload method with this name, so the renderer uploads nothing.
  source.uploadMethodId = 'unknown';
}
