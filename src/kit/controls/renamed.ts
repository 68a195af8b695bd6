import type { ComponentSource, PartSource, TransitionSource } from '../describe.ts';

type ByName<T> = Readonly<Record<string, T>>;

/**
 * Returns a component whose controllers and parts have the names that the game's code expects:
 * `renamed(bagSlot('GoodsItem', p), { worth: 'Quality' })`. Don't rename what the toolkit looks for: "title", "icon",
 * "bar", "grip" and the controller "button".
 */
export function renamed(component: ComponentSource, names: ByName<string>): ComponentSource {
  const newNameOf = (name: string) => names[name] ?? name;
  const withNewKeys = <T>(record: ByName<T> = {}) =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [newNameOf(name), value]));
  const renamedPart = (part: PartSource): PartSource => ({
    ...part,
    name: part.name && newNameOf(part.name),
    pages: withNewKeys(part.pages),
    visibleOn: withNewKeys(part.visibleOn),
  });
  const renamedTransition = (transition: TransitionSource): TransitionSource => ({
    ...transition,
    steps: transition.steps.map((step) => ({ ...step, part: newNameOf(step.part) })),
  });
  const transitions = Object.entries(component.transitions ?? {});
  return {
    ...component,
    controllers: withNewKeys(component.controllers),
    parts: component.parts.map(renamedPart),
    transitions: Object.fromEntries(
      transitions.map(([name, transition]) => [newNameOf(name), renamedTransition(transition)]),
    ),
  };
}
