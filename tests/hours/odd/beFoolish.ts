import { driver } from '#engine';
import { hold } from '#tests/harness/keys';
import { buttonsInReach, chance, oneOf, tap } from './buttons.ts';

/** What costs something, or takes something off. */
const FOLLIES = /sell|buy|del|drop|throw|out|use|eq|wear|up|dh|ok|yes/i;
const KEYS = [65, 68, 83, 87, 74, 75, 69];
const LOOKS_MS = 300;
const WALKS_MS = 1200;

/** Sells, spends and puts on whatever he finds, runs about in between, and leaves things half done. */
export function beFoolish(): string {
  const window = driver.windows().at(-1);
  if (chance(0.25)) hold(WALKS_MS, oneOf(KEYS)!, oneOf(KEYS)!);
  const buttons = buttonsInReach();
  const follies = buttons.filter(({ name }) => FOLLIES.test(name));
  const button = (chance(0.6) && oneOf(follies)) || oneOf(buttons);
  if (button) tap(button);
  driver.advance(LOOKS_MS);
  return `${window}/${button?.name}`;
}
