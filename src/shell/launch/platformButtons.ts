import type { DisplayObject } from '#engine';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { showPrivacy } from '../start/showPrivacy.ts';
import { askToClearAll } from '../window/ClearAllWnd.ts';

interface PlatformButtons {
  /** Shows the privacy text. */
  readonly m_ysBtn: DisplayObject;
  /** Adds a shortcut to the desktop. */
  readonly m_tableBtn: DisplayObject;
  /** Opens the platform's game centre. */
  readonly m_moreBtn: DisplayObject;
}

const isRunningOn = (...platforms: readonly PlatformType[]) => platforms.includes(PlatMgr.PLATFORM);

/** Sets up the buttons that the launcher and the home screens of games show only on some platforms. */
export function setUpPlatformButtons({ m_ysBtn, m_tableBtn, m_moreBtn }: PlatformButtons): void {
  m_ysBtn.visible = !isRunningOn(PlatformType.VivoRpk);
  m_ysBtn.onClick = showPrivacy;
  m_tableBtn.visible = isRunningOn(PlatformType.OppoRpk, PlatformType.VivoRpk);
  m_tableBtn.onClick = () => PlatMgr.installShortcut();
  m_moreBtn.visible = isRunningOn(PlatformType.OppoApk);
  m_moreBtn.onClick = () => NativeBridge.jumpgamecenter();
}

/**
 * Sets up the button that clears all data. It is visible only on Huawei platforms. `done` is called when the data have
 * been cleared.
 */
export function setUpClearDataButton(button: DisplayObject, owner: object, done?: () => void): void {
  button.visible = isRunningOn(PlatformType.HwApk, PlatformType.HwRpk);
  button.onClick = () => askToClearAll(owner, done);
}
