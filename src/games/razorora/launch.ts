import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { AnnoyingRoleSelectWnd } from './AnnoyingRoleSelectWnd.ts';
import { AnnoyingUiBinder, CoinLabel } from './ui/GameAnnoying.gen.ts';
import { AnnoyingCoinRewardWnd } from './windows/AnnoyingCoinRewardWnd.ts';

/** The coin display. A tap opens the window that gives coins for a video. */
const AnnoyingCoinBtn = valueLabel(
  CoinLabel,
  EventNames.MVC_CASHCM_CHANGE,
  () => GameData.inst.cmCoin,
  () => WindowMgr.Instance.openWindow(AnnoyingCoinRewardWnd),
);

// The classes of this game begin with "Annoying", which is its name in launch events and in the package.
addLaunch('launchAnnoying', {
  path: 'subpack2/fgui/GameAnnoying',
  bindAll: AnnoyingUiBinder.bindAll,
  customClasses: [AnnoyingCoinBtn],
  figures: ['Razorora/boxer'],
  open: () => WindowMgr.Instance.openWindow(AnnoyingRoleSelectWnd),
});
