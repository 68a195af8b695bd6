import type { PointData } from 'pixi.js';
import type { Screen } from '#engine';
import { stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import type { MenuButtonArea } from '#platform/runtime/MiniGameRuntime';
import { screenSize } from '#platform/screenSize';
import { uiSettings } from '#toolkit';

/** Distance between the platform's menu and the buttons next to it, in units of the stage. */
const MENU_MARGIN = 12;

/**
 * Mini-game platforms show their own menu in the upper right corner of the device. On upright devices, the stage begins
 * below the menu. On other devices, buttons in that corner of the stage move out of the way.
 */
export function leaveRoomForMenu(screen: Screen): void {
  const { menuButtonArea: menu } = PlatMgr;
  if (!menu) return;
  const { width, height } = screenSize();
  // The menu is always on the right, but some runtimes wrongly report a position on the left.
  const isInLeftHalf = menu.left < width / 2;
  if (isInLeftHalf) return;
  const isUpright = width < height;
  if (isUpright) screen.setTopInset(menu.bottom);
  else reserveCorner(menu);
}

/** Keeps the buttons in the upper right corner of the stage away from the menu. */
function reserveCorner(menu: MenuButtonArea): void {
  const lowerLeft = toStage({ x: menu.left, y: menu.bottom });
  const width = stage.width - lowerLeft.x + MENU_MARGIN;
  const height = lowerLeft.y;
  // On very wide or high screens, the menu may be outside of the stage.
  uiSettings.menuCornerSize = { width: Math.max(0, width), height: Math.max(0, height) };
}

/** Converts a position on the screen from pixels to units of the stage, which is centred on the screen. */
function toStage({ x, y }: PointData): PointData {
  const { width, height } = screenSize();
  const unitsPerPixel = Math.max(stage.width / width, stage.height / height);
  return {
    x: stage.width / 2 + (x - width / 2) * unitsPerPixel,
    y: stage.height / 2 + (y - height / 2) * unitsPerPixel,
  };
}
