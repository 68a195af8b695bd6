import { driver } from '#engine';
import { holdKeys } from '#tests/harness/keys';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';

/** Buttons that spend, sell, drop or unequip something. */
const WASTEFUL_BUTTONS = /sell|buy|del|drop|throw|out|use|eq|wear|up|dh|ok|yes/i;
const WALK_AND_ACTION_KEYS = [65, 68, 83, 87, 74, 75, 69];
const DECISION_INTERVAL_MS = 300;
const WALK_DURATION_MS = 1200;

/**
 * One action of a player who sells, spends and equips everything without thinking, and sometimes walks about. Returns the
 * path of the pressed button.
 */
export function actCarelessly(): string {
  const window = driver.windows().at(-1);
  if (chance(0.25))
    holdKeys(WALK_DURATION_MS, pickRandom(WALK_AND_ACTION_KEYS)!, pickRandom(WALK_AND_ACTION_KEYS)!);
  const buttons = buttonsInReach();
  const wastefulButtons = buttons.filter(({ name }) => WASTEFUL_BUTTONS.test(name));
  const button = (chance(0.6) && pickRandom(wastefulButtons)) || pickRandom(buttons);
  if (button) tap(button);
  driver.advance(DECISION_INTERVAL_MS);
  return `${window}/${button?.name}`;
}
