type Setter = (target: object, name: string, value: unknown) => void;

const setProperty: Setter = (target, name, value) => Reflect.set(target, name, value);

/** Copies all properties from one object to another, except functions and, by default, null and undefined. */
export function copyProps(
  target: object,
  source: object | null = null,
  setter: Setter | null = null,
  skipEmpty = true,
): boolean {
  if (!source) return false;
  const setValue = setter ?? setProperty;
  for (const [name, value] of Object.entries(source)) {
    const isEmpty = value === null || value === undefined;
    const isSkipped = typeof value === 'function' || (isEmpty && skipEmpty);
    if (!isSkipped) setValue(target, name, value);
  }
  return true;
}
