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
  for (const [name, value] of Object.entries(source)) {
    if (typeof value === 'function' || (skipEmpty && (value === null || value === undefined))) continue;
    (setter ?? setProperty)(target, name, value);
  }
  return true;
}
