/** Defines members of an object, even if they are read-only. Members that can't be redefined stay as they are. */
export function defineMembers(object: object, values: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(values))
    Reflect.defineProperty(object, name, { value, configurable: true, writable: true });
}

/** Defines global variables. */
export function defineGlobals(values: Readonly<Record<string, unknown>>): void {
  defineMembers(globalThis, values);
}

/** Defines only those global variables that the runtime doesn't have. */
export function defineMissingGlobals(values: Readonly<Record<string, unknown>>): void {
  const isMissing = (name: string) => Reflect.get(globalThis, name) === undefined;
  defineGlobals(Object.fromEntries(Object.entries(values).filter(([name]) => isMissing(name))));
}
