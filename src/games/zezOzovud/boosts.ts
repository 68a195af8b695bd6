import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { Countdown } from '#shell/controls/Countdown';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { HUD } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudVideoBoostWindow } from './ZezOzovudVideoBoostWindow.ts';

/** The type of each boost. It is also the index of its remaining seconds in `GodVideoTimes`. */
const BOOST_TYPES = { attack: 0, income: 1 } as const;
type BoostType = (typeof BOOST_TYPES)[keyof typeof BOOST_TYPES];

/** Returns twice the amount while the boost is active, otherwise the amount itself. */
export function withBoost(boost: keyof typeof BOOST_TYPES, amount: number): number {
  const remainingSeconds = GameData.inst.GodVideoTimes[BOOST_TYPES[boost]];
  return remainingSeconds > 0 ? amount * 2 : amount;
}

/** Boosts end when the player leaves the game, so none is active at the start. */
export function setUpBoostButtons(ui: HUD): void {
  GameData.inst.GodVideoTimes = [0, 0];
  setUpBoostButton(ui.m_videoAtkBtn, BOOST_TYPES.attack);
  setUpBoostButton(ui.m_videoGetBtn, BOOST_TYPES.income);
}

/** The button offers a video. After the video, it counts down the remaining seconds of the boost. */
function setUpBoostButton(button: HUD['m_videoAtkBtn'], type: BoostType): void {
  button.onClick = () => WindowMgr.Instance.openWindow(ZezOzovudVideoBoostWindow, { type });
  const { GodVideoTimes: secondsByBoost } = GameData.inst;
  const options = { controller: button.m_running, staysVisibleAtZero: true };
  const countdown = button.addScript(new Countdown(secondsByBoost, type, options));
  EventBus.On(EventNames.MVC_Video_Reward, button, (watchedType: number, minutes: number) => {
    if (watchedType === type) countdown.add(minutes * 60);
  });
}
