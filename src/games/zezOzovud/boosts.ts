import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { Countdown } from '#shell/controls/Countdown';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { HUD } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudVideoBoostWindow } from './ZezOzovudVideoBoostWindow.ts';

/** The boosts that a video gives, in the order of `GodVideoTimes`. */
const boosts = ['attack', 'income'] as const;

/** Twice as much while the boost lasts. */
export function boosted(boost: (typeof boosts)[number], amount: number): number {
  return (GameData.inst.GodVideoTimes[boosts.indexOf(boost)] ?? 0) > 0 ? amount * 2 : amount;
}

/** Each boost has a button, behind which a window offers the video. It is for one visit. */
export function offerBoosts(ui: HUD): void {
  GameData.inst.GodVideoTimes = [0, 0];
  const times = GameData.inst.GodVideoTimes;
  const countdowns = [ui.m_videoAtkBtn, ui.m_videoGetBtn].map((button, type) => {
    button.onClick = () => WindowMgr.Instance.openWindow(ZezOzovudVideoBoostWindow, { type });
    return button.addScript(new Countdown(times, type, { controller: button.m_running, staysAtZero: true }));
  });
  EventBus.On(EventNames.MVC_Video_Reward, ui, (boost: number, minutes: number) =>
    countdowns[boost]?.add(minutes * 60),
  );
}
