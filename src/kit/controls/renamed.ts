import type { ComponentSource } from '../describe.ts';

type Named<T> = Readonly<Record<string, T>>;

/**
 * A ready component whose controllers and parts have the names that a game's code uses:
 * `renamed(bagSlot('GoodsItem', p), { worth: 'Quality' })`. What the toolkit looks for keeps its name: "title",
 * "icon", "bar", "grip", and the controller "button".
 */
export function renamed(component: ComponentSource, names: Named<string>): ComponentSource {
  const nameOf = (name: string) => names[name] ?? name;
  const all = <T>(named: Named<T> = {}) =>
    Object.fromEntries(Object.entries(named).map(([name, value]) => [nameOf(name), value]));
  const { controllers, parts, transitions } = component;
  return {
    ...component,
    controllers: all(controllers),
    parts: parts.map((part) => ({
      ...part,
      name: part.name && nameOf(part.name),
      pages: all(part.pages),
      visibleOn: all(part.visibleOn),
    })),
    transitions: Object.fromEntries(
      Object.entries(transitions ?? {}).map(([name, { steps, ...same }]) => [
        nameOf(name),
        { ...same, steps: steps.map((step) => ({ ...step, part: nameOf(step.part) })) },
      ]),
    ),
  };
}
