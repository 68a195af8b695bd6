import { PopUp } from '#shell/window/PopUp';
import type { Gear } from '../gear.ts';
import { levelUpGear, unlockGear } from '../gear.ts';
import { fishPictureUrl, pictureUrl } from '../pictures.ts';
import type { Requirement } from '../requirements.ts';
import { COINS_ID, formatRequirement, parseRequirements } from '../requirements.ts';
import { NeedItem, UnlockWnd } from '../ui/GameRirUzav.gen.ts';

/** What the player gets for the video. The values are the pages of the controller `c1`. */
export enum VideoReward {
  Unlock = 0,
  LevelUp = 1,
}

/** `coin` is the number of coins that the next level would cost. */
type OpenData<New, Owned> =
  | ({ readonly type: VideoReward.Unlock } & New)
  | ({ readonly type: VideoReward.LevelUp; readonly coin: number } & Owned);

/** This window opens if the player can't pay for a rod, a skill or an upgrade. They can watch a video instead. */
export abstract class VideoUnlock<New, Owned> extends PopUp<UnlockWnd, OpenData<New, Owned>> {
  /** The price that the video replaces. */
  private m_unlockFish: readonly Requirement[] = [];

  constructor() {
    super(UnlockWnd);
  }

  protected abstract gearOf(openData: New | Owned): Gear;

  protected override onConstruct(): void {
    const { m_closeBtn, m_unlockBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_unlockBtn, () => this.unlockOrLevelUp());
    m_list.setRenderer(NeedItem, (item, index) => {
      const requirement = this.m_unlockFish[index]!;
      item.text = formatRequirement(requirement);
      item.icon = requirement.id === COINS_ID ? pictureUrl('coin') : fishPictureUrl(requirement.id);
    });
  }

  /** Lists the price that the video replaces: coins for the next level, or what unlocking costs. */
  protected override onShow(): void {
    super.onShow();
    const data = this.uiOpenData;
    if (!data) return;
    this.view.m_c1.selectedIndex = data.type;
    this.m_unlockFish =
      data.type === VideoReward.LevelUp
        ? [{ id: COINS_ID, amount: data.coin }]
        : parseRequirements(this.gearOf(data).unlockPrice);
    this.view.m_list.count = this.m_unlockFish.length;
  }

  private unlockOrLevelUp(): void {
    const data = this.uiOpenData;
    if (!data) return;
    const gear = this.gearOf(data);
    if (data.type === VideoReward.LevelUp) levelUpGear(gear);
    else unlockGear(gear);
    this.close();
  }
}
