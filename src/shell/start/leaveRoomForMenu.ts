import type { Screen } from '#engine';
import { stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { screenSize } from '#platform/screenSize';
import { uiSettings } from '#toolkit';

/** Distance between the platform's menu and the buttons next to it, in units of the stage. */
const MENU_MARGIN = 12;

/**
 * Mini-game platforms show their own menu in the upper right corner of the device. On upright devices, the stage begins
 * below the menu. On other devices, buttons in that corner of the stage move out of the way.
 */
export function leaveRoomForMenu(screen: Screen): void {
  const { menuArea: menu } = PlatMgr;
  const { width, height } = screenSize();
  // Some runtimes don't know where their menu is.
  if (!menu || menu.left < width / 2) return;
  const isUpright = width < height;
  if (isUpright) {
    screen.setTopInset(menu.bottom);
    return;
  }
  // The menu's lower left corner in units of the stage, which is centred on the screen.
  const unitsPerPixel = Math.max(stage.width / width, stage.height / height);
  const menuX = stage.width / 2 + (menu.left - width / 2) * unitsPerPixel;
  const menuY = stage.height / 2 + (menu.bottom - height / 2) * unitsPerPixel;
  uiSettings.coveredCorner = {
    width: Math.max(0, stage.width - menuX + MENU_MARGIN),
    height: Math.max(0, menuY),
  };
}
