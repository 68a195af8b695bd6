/*
 * Opens a popup that offers one of three rewards and credits it through the callback of its video
 * button. `offerVideoReward` passes the kind, the role and an optional ore as the window's open
 * data. `onShow` uses the kind as a page number and fills in the amounts, and `giveReward` later
 * reads the same data to change `role.own`. Both use the same constants, so the amount shown for a
 * kind is the amount given.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HJMW_VIDEO_COIN, HJMW_VIDEO_DIAMOND, HJMW_VIDEO_ORE } from '../constants.ts';
import type { Role } from '../Role.ts';
import { showItem } from '../showItem.ts';
import { VideoWnd as VideoView } from '../ui/GameHjmWorld.gen.ts';

/** The values are pages of the window. */
export enum VideoReward {
  Coins = 0,
  Diamonds = 1,
  Ore = 2,
}

interface VideoData {
  readonly type: VideoReward;
  readonly role: Role;
  /** The ore that the player gets, if this is the reward. */
  readonly ore?: HjmWorldTool;
}

/** Offers the player a reward for watching a video. */
export function offerVideoReward(type: VideoReward, role: Role, ore?: HjmWorldTool): void {
  WindowMgr.Instance.openWindow(VideoWnd, { type, role, ore });
}

export class VideoWnd extends PopUp<VideoView, VideoData> {
  constructor() {
    super(VideoView, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_videoBtn, () => this.giveReward());
  }

  protected override onShow(): void {
    super.onShow();
    // Closing on a revive doesn't run `giveReward`, so nothing is credited then.
    EventBus.On(EventNames.MVC_Hjmw_REVIVE, this, this.close);
    const { type, ore = null } = this.uiOpenData!;
    const { m_c1: rewardPage, m_coinTF, m_ore } = this.view;
    rewardPage.selectedIndex = type;
    m_coinTF.text = `${type === VideoReward.Coins ? HJMW_VIDEO_COIN : HJMW_VIDEO_DIAMOND}`;
    showItem(m_ore, ore, `${HJMW_VIDEO_ORE}`);
  }

  private giveReward(): void {
    const { type, role, ore } = this.uiOpenData!;
    const { own } = role;
    switch (type) {
      case VideoReward.Coins:
        own.coins += HJMW_VIDEO_COIN;
        Tips.showTips(`恭喜获得${HJMW_VIDEO_COIN}金币`);
        break;
      case VideoReward.Diamonds:
        own.diamonds += HJMW_VIDEO_DIAMOND;
        Tips.showTips(`恭喜获得${HJMW_VIDEO_DIAMOND}钻石`);
        break;
      case VideoReward.Ore:
        // An ore offer opened without an ore adds nothing and sends no event, but the window is
        // still dismissed below.
        if (!ore) break;
        own.addToBag(ore.ID, HJMW_VIDEO_ORE);
        // Sent after the bag has changed, so listeners that look into it see the new ore.
        role.send(EventNames.MVC_Hjmw_VIDEO_ORE_SUCCESS);
        Tips.showTips(`恭喜获得${HJMW_VIDEO_ORE}个${ore.Name}!`);
    }
    this.dismiss();
  }
}
