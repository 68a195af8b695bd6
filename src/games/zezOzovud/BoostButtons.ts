/*
 * Keeps two boost timers, in seconds, in GameData and shows them on their buttons. Index 0 belongs
 * to m_videoAtkBtn and index 1 to m_videoGetBtn, and the same index is the type given to the video
 * window. Rewards add time, and a loop takes it away.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { HUD } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudVideoBoostWindow } from './ZezOzovudVideoBoostWindow.ts';

/** Behind each of them a video doubles something. They count down how long it still does. */
export class BoostButtons extends Script<HUD> {
  /** A boost is for one visit. */
  override awake(): void {
    GameData.inst.GodVideoTimes = [0, 0];
    for (const [type, button] of this.buttons.entries())
      button.onClick = () => WindowMgr.Instance.openWindow(ZezOzovudVideoBoostWindow, { type });
    EventBus.On(EventNames.MVC_Video_Reward, this, this.onVideoReward);
    gameClock.loop(1000, this, this.countDown);
    // Draws the zero timers at once instead of after the first second.
    this.countDown();
  }

  private onVideoReward(boost: 0 | 1, minutes: number): void {
    // Adds to the time left: with 30 seconds remaining, 2 more minutes give 150.
    GameData.inst.GodVideoTimes[boost] += minutes * 60;
  }

  private countDown(): void {
    const times = GameData.inst.GodVideoTimes;
    for (const boost of [0, 1] as const) {
      // Stops at zero, so a timer never becomes negative. The step from 1 to 0 also switches the
      // button's running state off below.
      if (times[boost] > 0) times[boost]--;
      const button = this.buttons[boost];
      button.text = Utils.formatTime(times[boost]);
      button.m_running.selectedIndex = times[boost] > 0 ? 1 : 0;
    }
  }

  private get buttons() {
    const { m_videoAtkBtn, m_videoGetBtn } = this.owner;
    return [m_videoAtkBtn, m_videoGetBtn] as const;
  }
}
