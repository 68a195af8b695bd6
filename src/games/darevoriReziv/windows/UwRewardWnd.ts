/*
 * Plays the win sound and lists the stacks passed in by the opener, one slot per stack, then
 * centres them. It only displays the stacks and doesn't add them to the bag. Closing sends the
 * same event as leaving a level from the pause window.
 */
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Stack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { goodsPictureUrl } from '../goods.ts';
import { LevelRewardWnd, RewardSlot } from '../ui/GameDarevoriReziv.gen.ts';

/** Shows the rewards of a boss, which the player has already received. */
export class UwRewardWnd extends PopUp<LevelRewardWnd, readonly Stack[]> {
  constructor() {
    super(LevelRewardWnd, { pausesGame: 'atOnce', nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn, () => this.dismiss(EventNames.MVC_UIWORD_PAUSE_BACK));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DarevoriReziv/win');
    const rewards = this.uiOpenData ?? [];
    const { m_list } = this.view;
    m_list.setRenderer(RewardSlot, (row, index) => {
      const reward = rewards[index];
      if (!reward) return;
      row.icon = goodsPictureUrl(reward.id);
      row.text = `${reward.num}`;
    });
    // The count has to be set before centring, which measures the last row.
    m_list.count = rewards.length;
    this.centerRewards();
  }

  private centerRewards(): void {
    const { m_list } = this.view;
    const lastRow = m_list.rows.at(-1);
    // In a list 500 wide, a last row at x 200 with width 100 leaves 200 free, so the list moves
    // right by 100. An empty list stays in place.
    if (lastRow) m_list.x += (m_list.width - lastRow.x - lastRow.width) / 2;
  }

  /** Shows a picture of the level. */
  showLevelPicture(id: number): void {
    this.view.m_gate.m_level.selectedPage = `${id}`;
  }
}
