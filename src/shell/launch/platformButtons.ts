import type { DisplayObject } from '#engine';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { showPrivacy } from '../start/showPrivacy.ts';
import { askToClearAll } from '../window/ClearAllWnd.ts';

interface PlatformButtons {
  /** The privacy text. */
  readonly m_ysBtn: DisplayObject;
  /** A shortcut on the desktop. */
  readonly m_tableBtn: DisplayObject;
  /** The platform's own game centre. */
  readonly m_moreBtn: DisplayObject;
}

const isRunningOn = (...platforms: readonly PlatformType[]) => platforms.includes(PlatMgr.PLATFORM);

/** The buttons that the launcher and the homes of games have only on some platforms. */
export function setUpPlatformButtons({ m_ysBtn, m_tableBtn, m_moreBtn }: PlatformButtons): void {
  m_ysBtn.visible = !isRunningOn(PlatformType.VivoRpk);
  m_ysBtn.onClick = showPrivacy;
  m_tableBtn.visible = isRunningOn(PlatformType.OppoRpk, PlatformType.VivoRpk);
  m_tableBtn.onClick = () => PlatMgr.installShortcut();
  m_moreBtn.visible = isRunningOn(PlatformType.OppoApk);
  m_moreBtn.onClick = () => NativeBridge.jumpgamecenter();
}

/** The button that clears all data is for Huawei only. `done` runs when the player has agreed. */
export function setUpClearDataButton(button: DisplayObject, owner: object, done?: () => void): void {
  button.visible = isRunningOn(PlatformType.HwApk, PlatformType.HwRpk);
  button.onClick = () => askToClearAll(owner, done);
}
