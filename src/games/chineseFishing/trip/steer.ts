import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { hasMouse } from '#engine';
import { holdOneOf } from '#shell/controls/holdOneOf';
import { keyCap } from '#shell/controls/keyCaps';
import type { GameUI } from '../ui/GameChineseFishing.gen.ts';
import { Sailing } from './BoatRodScript.ts';

/** The left thumb sails, the right one holds the line down. Where there is a mouse, the keys stand on the buttons. */
export function steer({ m_leftBtn, m_rightBtn, m_pgBtn }: GameUI): void {
  holdOneOf([m_leftBtn, m_rightBtn], (held) => {
    const direction = held === m_leftBtn ? Sailing.Left : held ? Sailing.Right : Sailing.Stop;
    EventBus.Send(EventNames.MVC_BTN_MOUSE, [direction]);
  });
  holdOneOf([m_pgBtn], (held) => EventBus.Send(EventNames.MVC_THROW_ROD, [held !== null]));
  if (!hasMouse()) return;
  for (const [button, letter] of [
    [m_leftBtn, 'A'],
    [m_rightBtn, 'D'],
    [m_pgBtn, 'S'],
  ] as const) {
    button.addChild(keyCap(letter).moveTo(button.width / 2, button.height));
  }
}
