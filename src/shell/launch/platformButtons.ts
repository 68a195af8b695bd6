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
export function setUpPlatformButtons(buttons: PlatformButtons): void {
  const { m_ysBtn: privacyButton, m_tableBtn: shortcutButton, m_moreBtn: gameCentreButton } = buttons;
  privacyButton.visible = !isRunningOn(PlatformType.VivoRpk);
  privacyButton.onClick = showPrivacy;
  shortcutButton.visible = isRunningOn(PlatformType.OppoRpk, PlatformType.VivoRpk);
  shortcutButton.onClick = () => PlatMgr.installShortcut();
  gameCentreButton.visible = isRunningOn(PlatformType.OppoApk);
  gameCentreButton.onClick = () => NativeBridge.jumpgamecenter();
}

/**
 * Sets up the button that clears all data. It is visible only on Huawei platforms. `done` is called when the data have
 * been cleared.
 */
export function setUpClearDataButton(button: DisplayObject, owner: object, done?: () => void): void {
  button.visible = isRunningOn(PlatformType.HwApk, PlatformType.HwRpk);
  button.onClick = () => askToClearAll(owner, done);
}
