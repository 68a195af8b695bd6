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
  const [leftArrow] = left;
  let lastArrow = leftArrow;
  const onHeldChange = (held: DisplayObject | null, heldBefore: DisplayObject | null) => {
    if (held && held !== jump) lastArrow = held;
    const walkEvent = lastArrow === leftArrow ? ZuriDevoEvents.MVC_LEFT : ZuriDevoEvents.MVC_RIGHT;
    EventBus.Send(walkEvent, [held !== null, player]);
    const hasSlidToJump = held === jump && heldBefore !== jump;
    if (hasSlidToJump) EventBus.Send(ZuriDevoEvents.MVC_JUMP, [player]);
  };
  trackHeldButton([left, right], onHeldChange, jump);
}
