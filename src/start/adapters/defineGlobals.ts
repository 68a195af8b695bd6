/** Defines global variables, including read-only ones of the runtime that can't be changed by assignment. */
export function defineGlobals(values: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(values)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}

/** Defines only those global variables that the runtime doesn't have. */
export function defineMissingGlobals(values: Readonly<Record<string, unknown>>): void {
  defineGlobals(Object.fromEntries(Object.entries(values).filter(([name]) => !(name in globalThis))));
}
