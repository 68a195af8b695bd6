import type { ALPHA_MODES, ImageResource, TextureSource } from 'pixi.js';
import { ImageSource } from 'pixi.js';

/**
 * Creates a texture source for a decoded picture. The picture is set afterwards, because a texture source never
 * releases its constructor options.
 */
export function createPictureSource(image: ImageResource, alphaMode: ALPHA_MODES): TextureSource {
  const source = new ImageSource({ alphaMode });
  source.resource = image;
  source.update();
  return source;
}
