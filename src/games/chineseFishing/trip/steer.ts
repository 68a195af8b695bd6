import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { holdOneOf } from '#shell/controls/holdOneOf';
import { showKey } from '#shell/controls/keyCaps';
import type { GameUI } from '../ui/GameChineseFishing.gen.ts';
import { Sailing } from './BoatRodScript.ts';

/** The left thumb sails, the right one holds the line down. Where there is a mouse, the keys stand on the buttons. */
export function steer({ m_leftBtn, m_rightBtn, m_pgBtn }: GameUI): void {
  holdOneOf([m_leftBtn, m_rightBtn], (held) => {
    const direction = held === m_leftBtn ? Sailing.Left : held ? Sailing.Right : Sailing.Stop;
    EventBus.Send(EventNames.MVC_BTN_MOUSE, [direction]);
  });
  holdOneOf([m_pgBtn], (held) => EventBus.Send(EventNames.MVC_THROW_ROD, [held !== null]));
  showKey(m_leftBtn, 'A');
  showKey(m_rightBtn, 'D');
  showKey(m_pgBtn, 'S');
}
