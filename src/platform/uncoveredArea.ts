import type { Box } from '#engine';
import { DESIGN_HEIGHT, DESIGN_WIDTH } from '#engine';
import { bannerSpace } from './bannerSpace.ts';
import { guarded } from './guarded.ts';
import { findRuntimeObject } from './runtime/findRuntimeObject.ts';
import type { MenuButtonArea } from './runtime/MiniGameRuntime.ts';
import { safeArea } from './safeArea.ts';

/** The menu of most platforms, if its position is not reported. In screen pixels. */
const USUAL_MENU = { width: 90, height: 32, distanceToEdges: 10 };

/** Returns the part of a page where no banner, no menu of the platform and no notch covers the stage. */
export function uncoveredArea(page: Box): Box {
  const area = safeArea(page);
  const aboveBanner = { ...area, height: area.height - bannerSpace.height };
  const menu = platformMenu(page);
  return menu ? outsideMenu(aboveBanner, menu) : aboveBanner;
}

/** Returns the area of the menu in the upper right corner. Browsers and app shells have none. */
function platformMenu(page: Box): MenuButtonArea | null {
  const runtimeObject = findRuntimeObject();
  if (!runtimeObject) return null;
  const runtime = guarded(runtimeObject);
  const reported = runtime.getMenuButtonBoundingClientRect?.() ?? runtime.getMenuButtonLayout?.();
  // Some runtimes wrongly report a position on the left.
  if (reported && reported.left > page.width / 2) return reported;
  const { width, height, distanceToEdges } = USUAL_MENU;
  return { left: page.width - distanceToEdges - width, bottom: distanceToEdges + height };
}

/** Returns the part of an area below or beside the menu, whichever has room for a larger stage. */
function outsideMenu(area: Box, menu: MenuButtonArea): Box {
  const top = Math.max(area.y, menu.bottom);
  const belowMenu = { ...area, y: top, height: area.y + area.height - top };
  const besideMenu = { ...area, width: Math.min(area.width, menu.left - area.x) };
  return stageScaleIn(besideMenu) > stageScaleIn(belowMenu) ? besideMenu : belowMenu;
}

/** Returns the scale at which the stage fits into an area. In an upright area, the stage is rotated. */
function stageScaleIn({ width, height }: Box): number {
  const [longSide, shortSide] = [Math.max(width, height), Math.min(width, height)];
  return Math.min(longSide / DESIGN_WIDTH, shortSide / DESIGN_HEIGHT);
}
