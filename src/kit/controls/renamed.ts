import type { ComponentSource, PartSource } from '../describe.ts';

type ByName<T> = Readonly<Record<string, T>>;

/**
 * Returns a component whose controllers and parts have the names that the game's code expects:
 * `renamed(bagSlot('GoodsItem', p), { worth: 'Quality' })`. Don't rename what the toolkit looks for: "title", "icon",
 * "bar", "grip" and the controller "button".
 */
export function renamed(component: ComponentSource, names: ByName<string>): ComponentSource {
  const newNameOf = (name: string) => names[name] ?? name;
  const withNewKeys = <T>(record: ByName<T> | undefined) =>
    Object.fromEntries(Object.entries(record ?? {}).map(([name, value]) => [newNameOf(name), value]));

  const parts = component.parts.map(
    (part): PartSource => ({
      ...part,
      name: part.name && newNameOf(part.name),
      pages: withNewKeys(part.pages),
      visibleOn: withNewKeys(part.visibleOn),
    }),
  );
  // Transitions have names, too, and each of their steps names the part that it moves.
  const transitions = Object.entries(component.transitions ?? {}).map(([name, transition]) => {
    const steps = transition.steps.map((step) => ({ ...step, part: newNameOf(step.part) }));
    return [newNameOf(name), { ...transition, steps }] as const;
  });
  return {
    ...component,
    controllers: withNewKeys(component.controllers),
    parts,
    transitions: Object.fromEntries(transitions),
  };
}
