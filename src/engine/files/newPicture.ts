import type { ALPHA_MODES, ImageResource, TextureSource } from 'pixi.js';
import { ImageSource } from 'pixi.js';

/** A decoded picture for the renderer, given afterwards: a source keeps for ever what it was made with. */
export function newPicture(image: ImageResource, alphaMode: ALPHA_MODES): TextureSource {
  const source = new ImageSource({ alphaMode });
  source.resource = image;
  source.update();
  return source;
}
