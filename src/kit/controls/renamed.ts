import type { ComponentSource } from '../describe.ts';

type ByName<T> = Readonly<Record<string, T>>;

/**
 * A ready component whose controllers and parts have the names that a game's code uses:
 * `renamed(bagSlot('GoodsItem', p), { worth: 'Quality' })`. What the toolkit looks for keeps its name: "title",
 * "icon", "bar", "grip", and the controller "button".
 */
export function renamed(component: ComponentSource, names: ByName<string>): ComponentSource {
  const newNameOf = (name: string) => names[name] ?? name;
  const withNewKeys = <T>(record: ByName<T> = {}) =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [newNameOf(name), value]));
  const { controllers, parts, transitions } = component;
  return {
    ...component,
    controllers: withNewKeys(controllers),
    parts: parts.map((part) => ({
      ...part,
      name: part.name && newNameOf(part.name),
      pages: withNewKeys(part.pages),
      visibleOn: withNewKeys(part.visibleOn),
    })),
    transitions: Object.fromEntries(
      Object.entries(transitions ?? {}).map(([name, { steps, ...same }]) => [
        newNameOf(name),
        { ...same, steps: steps.map((step) => ({ ...step, part: newNameOf(step.part) })) },
      ]),
    ),
  };
}
