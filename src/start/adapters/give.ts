/** Puts things into the global scope, also over those that the runtime would not let go by assignment. */
export function give(things: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(things)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}

export function giveIfMissing(things: Readonly<Record<string, unknown>>): void {
  give(Object.fromEntries(Object.entries(things).filter(([name]) => !(name in globalThis))));
}
