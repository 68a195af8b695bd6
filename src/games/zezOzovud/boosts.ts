import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { Countdown } from '#shell/controls/Countdown';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { HUD } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudVideoBoostWindow } from './ZezOzovudVideoBoostWindow.ts';

/** The boosts in the order of `GodVideoTimes`, which has the remaining seconds of each. */
const BOOST_NAMES = ['attack', 'income'] as const;

/** Returns twice the amount while the boost is active, otherwise the amount itself. */
export function withBoost(boost: (typeof BOOST_NAMES)[number], amount: number): number {
  const remainingSeconds = GameData.inst.GodVideoTimes[BOOST_NAMES.indexOf(boost)] ?? 0;
  return remainingSeconds > 0 ? amount * 2 : amount;
}

/** Sets up the boost buttons with their countdowns. Boosts end when the player leaves the game. */
export function setUpBoostButtons(ui: HUD): void {
  // The countdowns change these numbers, and `withBoost` reads them.
  const remainingSeconds: [attack: number, income: number] = [0, 0];
  GameData.inst.GodVideoTimes = remainingSeconds;
  const countdowns = [ui.m_videoAtkBtn, ui.m_videoGetBtn].map((button, type) => {
    button.onClick = () => WindowMgr.Instance.openWindow(ZezOzovudVideoBoostWindow, { type });
    const options = { controller: button.m_running, staysVisibleAtZero: true };
    return button.addScript(new Countdown(remainingSeconds, type, options));
  });
  const onVideoWatched = (type: number, minutes: number) => countdowns[type]?.add(minutes * 60);
  EventBus.On(EventNames.MVC_Video_Reward, ui, onVideoWatched);
}
