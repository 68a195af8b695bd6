import type { Screen } from '#engine';
import { stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { screenSize } from '#platform/screenSize';
import { uiSettings } from '#toolkit';

/** Distance between the platform's menu and the buttons next to it, in units of the stage. */
const MENU_MARGIN = 12;

/**
 * Mini-game platforms show their own menu in the upper right corner of the device. On upright devices, the stage is
 * rotated and its left end is at the top, so the stage begins below the menu. On other devices, the pause buttons of
 * many games are in that corner and have to move aside.
 */
export function leaveRoomForMenu(screen: Screen): void {
  const { menuArea: menu } = PlatMgr;
  const { width, height } = screenSize();
  // Some runtimes don't know where their menu is.
  if (!menu || menu.left < width / 2) return;
  if (width < height) {
    screen.setTopInset(menu.bottom);
    return;
  }
  const scale = Math.max(stage.width / width, stage.height / height);
  uiSettings.coveredCorner = {
    width: Math.max(0, stage.width / 2 - (menu.left - width / 2) * scale + MENU_MARGIN),
    height: Math.max(0, stage.height / 2 + (menu.bottom - height / 2) * scale),
  };
}
