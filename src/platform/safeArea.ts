import type { Box } from '#engine';
import { environment } from './environment.ts';
import { rulesOf } from './platformRules.ts';

/** Returns the part of a page that the stage and banners may use. Some platforms want the area under a notch to be empty. */
export function safeArea(page: Box): Box {
  if (!rulesOf(environment.platform).keepsNotchAreaFree) return page;
  const reported = environment.runtime?.getSystemInfoSync?.()?.safeArea ?? {};
  const { left: x = 0, top: y = 0, width = page.width, height = page.height } = reported;
  // Phones may report the area for portrait mode, although the game is in landscape mode.
  const isForThisOrientation = width > height === page.width > page.height;
  return isForThisOrientation ? { x, y, width, height } : page;
}
