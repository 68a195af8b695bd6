/** Puts things into the global scope, also over those that the runtime would not let go by assignment. */
export function defineGlobals(values: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(values)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}

export function defineMissingGlobals(values: Readonly<Record<string, unknown>>): void {
  defineGlobals(Object.fromEntries(Object.entries(values).filter(([name]) => !(name in globalThis))));
}
