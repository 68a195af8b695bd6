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
  const sprintButton = m_btnGun;
  m_pauseBtn.onClick = () => WindowMgr.Instance.openWindow(HjmwPauseWindow);
  m_bagBtn.onClick = () => WindowMgr.Instance.openWindow(HjmwBagWindow);
  m_ctrl.addScript(new TouchJoystick());
  // Holding the button only repeats attacks. Placing a block takes a new press.
  attackWhileHeld(m_btnAttack, 'J', (isPress) => {
    const isAutomatic = !isPress;
    EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, [isAutomatic]);
  });
  sprintButton.addScript(new ButtonKey('K'));
  sprintButton.onClick = () => sprint(sprintButton);
}

type SprintButton = GameUI['m_btnGun'];

/** The button shows the remaining seconds until the next sprint, or nothing if the player can sprint. */
function sprint(button: SprintButton): void {
  const isCoolingDown = button.text !== '';
  if (isCoolingDown) return;
  button.text = `${HJMW_SPRINT_COOLDOWN_S}`;
  gameClock.loop(1000, button, countDownCooldown, [button]);
  EventBus.Send(EventNames.MVC_Hjmw_SPRINT);
}

function countDownCooldown(button: SprintButton): void {
  const remainingSeconds = Number(button.text) - 1;
  const isReady = remainingSeconds <= 0;
  button.text = isReady ? '' : `${remainingSeconds}`;
  if (isReady) gameClock.clear(button, countDownCooldown);
}
