import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import type { ButtonWithKey } from '#shell/controls/trackHeldButton';
import { trackHeldButton } from '#shell/controls/trackHeldButton';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/**
 * Lets a player walk while an arrow button is held. If the thumb slides on to the jump button, the player jumps and
 * keeps walking.
 */
export function holdToWalk(
  player: number,
  left: ButtonWithKey,
  right: ButtonWithKey,
  jump: DisplayObject,
): void {
  let lastArrow = left[0];
  const onHeldChange = (held: DisplayObject | null, heldBefore: DisplayObject | null) => {
    if (held && held !== jump) lastArrow = held;
    const event = lastArrow === left[0] ? ZuriDevoEvents.MVC_LEFT : ZuriDevoEvents.MVC_RIGHT;
    EventBus.Send(event, [held !== null, player]);
    if (held === jump && heldBefore !== jump) EventBus.Send(ZuriDevoEvents.MVC_JUMP, [player]);
  };
  trackHeldButton([left, right], onHeldChange, jump);
}
