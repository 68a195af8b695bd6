import type { Button } from '#toolkit';
import { holdOneOf } from './holdOneOf.ts';

/** Steps until a button that stays held goes on by itself. */
const REST_STEPS = 24;

/** Acts at a press, and after a moment again in every step while it is held: for buttons that count. */
export function repeatWhileHeld(button: Button, act: () => void): void {
  let steps = 0;
  holdOneOf([[button]], (held, before) => {
    if (!held) return;
    steps = held === before ? steps + 1 : 0;
    if (steps === 0 || steps > REST_STEPS) act();
  });
  // It clicks like any other.
  button.silent = false;
}
