/*
 * Reports two independent groups of held controls as events: the arrows send a sailing direction,
 * the third button whether it is held.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { trackHeldButton } from '#shell/controls/trackHeldButton';
import type { GameUI } from '../ui/GameChineseFishing.gen.ts';
import { Sailing } from './Boat.ts';

/** The left thumb sails, the right one holds the line down. */
export function steer({ m_leftBtn, m_rightBtn, m_pgBtn }: GameUI): void {
  const arrows = [
    [m_leftBtn, 'A'],
    [m_rightBtn, 'D'],
  ] as const;
  trackHeldButton(arrows, (held) => {
    // With neither arrow held, the last case gives Stop, so letting go of an arrow ends the
    // sailing.
    const direction = held === m_leftBtn ? Sailing.Left : held ? Sailing.Right : Sailing.Stop;
    EventBus.Send(EventNames.MVC_BTN_MOUSE, [direction]);
  });
  trackHeldButton([[m_pgBtn, 'S']], (held) => EventBus.Send(EventNames.MVC_THROW_ROD, [held !== null]));
}
