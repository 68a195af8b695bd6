import type { Screen } from '#engine';
import { stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { screenSize } from '#platform/screenSize';
import { uiSettings } from '#toolkit';

/** Between the platform's menu and what stands beside it, in units of the stage. */
const MENU_MARGIN = 12;

/**
 * Mini-game platforms lay a menu of their own over the right upper corner of the device. On an upright one, where the
 * stage is turned, that is its left end: the stage begins below. On others many games have their pause there, which
 * moves aside.
 */
export function leaveRoomForMenu(screen: Screen): void {
  const { menuArea: menu } = PlatMgr;
  const { width, height } = screenSize();
  // Some runtimes know no place at all.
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
