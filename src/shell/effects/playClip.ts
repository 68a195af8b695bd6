import type { DisplayObject } from '#engine';
import { Picture } from '#toolkit';
import { UIHelper } from '../UIHelper.ts';

/** Plays a clip of a package once, centred on a position in `view`: a splash, a puff, an explosion. */
export function playClip(
  view: DisplayObject,
  packageName: string,
  clip: string,
  x: number,
  y: number,
): Picture {
  const picture = new Picture();
  picture.icon = UIHelper.getItemURL(packageName, clip);
  picture.setAnchor(0.5, 0.5);
  picture.playClip({ times: 1, done: () => picture.dispose() });
  return view.addChild(picture.moveTo(x, y));
}
