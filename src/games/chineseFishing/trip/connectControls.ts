import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { trackHeldButton } from '#shell/controls/trackHeldButton';
import type { GameUI } from '../ui/GameChineseFishing.gen.ts';
import { SailDirection } from './Boat.ts';

/** Connects buttons and keys: two of them steer the boat, and the third one lowers the line while it is held. */
export function connectControls({ m_leftBtn, m_rightBtn, m_pgBtn }: GameUI): void {
  const steerKeys = [
    [m_leftBtn, 'A'],
    [m_rightBtn, 'D'],
  ] as const;
  trackHeldButton(steerKeys, (heldButton) => {
    let direction = SailDirection.Stop;
    if (heldButton === m_leftBtn) direction = SailDirection.Left;
    else if (heldButton === m_rightBtn) direction = SailDirection.Right;
    EventBus.Send(EventNames.MVC_BTN_MOUSE, [direction]);
  });
  trackHeldButton([[m_pgBtn, 'S']], (heldButton) => {
    const isLoweringLine = heldButton !== null;
    EventBus.Send(EventNames.MVC_THROW_ROD, [isLoweringLine]);
  });
}
