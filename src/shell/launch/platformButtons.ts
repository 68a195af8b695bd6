import type { DisplayObject } from '#engine';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatMgr } from '#platform/PlatMgr';
import { rulesOf } from '#platform/platformRules';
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

/** Sets up the buttons that the launcher and the home screens of games show only on some platforms. */
export function setUpPlatformButtons(buttons: PlatformButtons): void {
  const { m_ysBtn: privacyButton, m_tableBtn: shortcutButton, m_moreBtn: gameCentreButton } = buttons;
  const rules = rulesOf(PlatMgr.PLATFORM);
  privacyButton.visible = rules.hasPrivacyText;
  privacyButton.onClick = showPrivacy;
  shortcutButton.visible = rules.hasShortcutButton;
  shortcutButton.onClick = () => PlatMgr.installShortcut();
  gameCentreButton.visible = rules.hasGameCentreButton;
  gameCentreButton.onClick = () => NativeBridge.jumpgamecenter();
}

/** Sets up the button that clears all data, on platforms that have it. `done` is called when the data have been cleared. */
export function setUpClearDataButton(button: DisplayObject, owner: object, done?: () => void): void {
  button.visible = rulesOf(PlatMgr.PLATFORM).hasClearDataButton;
  button.onClick = () => askToClearAll(owner, done);
}
