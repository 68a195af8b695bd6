import { driver } from '#engine';
import { holdKeys } from '#tests/harness/keys';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';

/** What costs something, or takes something off. */
const FOLLIES = /sell|buy|del|drop|throw|out|use|eq|wear|up|dh|ok|yes/i;
const KEYS = [65, 68, 83, 87, 74, 75, 69];
const LOOKS_MS = 300;
const WALKS_MS = 1200;

/** Sells, spends and puts on whatever he finds, runs about in between, and leaves things half done. */
export function actCarelessly(): string {
  const window = driver.windows().at(-1);
  if (chance(0.25)) holdKeys(WALKS_MS, pickRandom(KEYS)!, pickRandom(KEYS)!);
  const buttons = buttonsInReach();
  const follies = buttons.filter(({ name }) => FOLLIES.test(name));
  const button = (chance(0.6) && pickRandom(follies)) || pickRandom(buttons);
  if (button) tap(button);
  driver.advance(LOOKS_MS);
  return `${window}/${button?.name}`;
}
