import { NativeBridge } from '#platform/NativeBridge';
import { PlatMgr } from '#platform/PlatMgr';
import { WindowMgr } from '../window/WindowMgr.ts';
import { PrivacyWnd } from './PrivacyWnd.ts';

/** Shows the privacy text for reading. Native shells have their own page for it. */
export function showPrivacy(): void {
  if (PlatMgr.isNative) NativeBridge.YSshow();
  else WindowMgr.Instance.openWindow(PrivacyWnd);
}
