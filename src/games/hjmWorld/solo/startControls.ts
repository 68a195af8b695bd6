import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HJMW_SPRINT_COOLDOWN_S } from '../constants.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import { HjmwBagWindow } from '../windows/HjmwBagWindow.ts';
import { HjmwPauseWindow } from '../windows/HjmwPauseWindow.ts';

/** Connects the controls of a single player: joystick, attack, sprint, bag and pause. */
export function startControls({ m_ctrl, m_btnAttack, m_btnGun, m_bagBtn, m_pauseBtn }: GameUI): void {
  m_pauseBtn.onClick = () => WindowMgr.Instance.openWindow(HjmwPauseWindow);
  m_bagBtn.onClick = () => WindowMgr.Instance.openWindow(HjmwBagWindow);
  m_ctrl.addScript(new TouchJoystick());
  // Holding the button only repeats attacks. Placing a block takes a new press.
  attackWhileHeld(m_btnAttack, 'J', (isPress) =>
    EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, [!isPress]),
  );
  m_btnGun.addScript(new ButtonKey('K'));
  m_btnGun.onClick = () => {
    if (m_btnGun.text) return;
    m_btnGun.text = `${HJMW_SPRINT_COOLDOWN_S}`;
    gameClock.loop(1000, m_btnGun, countDownCooldown, [m_btnGun]);
    EventBus.Send(EventNames.MVC_Hjmw_SPRINT);
  };
}

/** The button shows the remaining seconds until the next sprint. */
function countDownCooldown(button: GameUI['m_btnGun']): void {
  const remainingSeconds = Number(button.text) - 1;
  button.text = remainingSeconds > 0 ? `${remainingSeconds}` : '';
  if (remainingSeconds <= 0) gameClock.clear(button, countDownCooldown);
}
