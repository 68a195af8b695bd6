import type { ComponentSource, PartSource, TransitionSource } from '../describe.ts';

type ByName<T> = Readonly<Record<string, T>>;
/** Returns the new name for an old one. */
type Rename = (name: string) => string;

/**
 * Returns a component whose controllers and parts have the names that the game's code expects:
 * `withRenamedParts(bagSlot('GoodsItem', p), { worth: 'Quality' })`. Don't rename what the toolkit looks for: "title", "icon",
 * "bar", "grip" and the controller "button".
 */
export function withRenamedParts(component: ComponentSource, newNames: ByName<string>): ComponentSource {
  const rename: Rename = (name) => newNames[name] ?? name;
  return {
    ...component,
    controllers: renameKeys(component.controllers, rename),
    parts: component.parts.map((part) => renamePart(part, rename)),
    transitions: renameTransitions(component.transitions, rename),
  };
}

function renamePart(part: PartSource, rename: Rename): PartSource {
  return {
    ...part,
    name: part.name && rename(part.name),
    pages: renameKeys(part.pages, rename),
    visibleOn: renameKeys(part.visibleOn, rename),
  };
}

/** Renames the transitions and the parts that they move. */
function renameTransitions(transitions: ByName<TransitionSource> = {}, rename: Rename) {
  const renamedTransitions = Object.entries(transitions).map(([name, transition]) => {
    const steps = transition.steps.map((step) => ({ ...step, part: rename(step.part) }));
    return [rename(name), { ...transition, steps }];
  });
  return Object.fromEntries(renamedTransitions);
}

function renameKeys<T>(record: ByName<T> = {}, rename: Rename): ByName<T> {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [rename(name), value]));
}
