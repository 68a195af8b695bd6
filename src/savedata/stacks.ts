import { remove } from '#core/lists';

/** Things of one kind, counted. */
export interface Stack {
  id: number;
  num: number;
}

/** Where ids of several tables lie in one list, the type tells them apart. */
export interface TypedStack extends Stack {
  type: number;
}

/** The first stack of an id, and of a type where one is given. */
export function findStack<S extends Stack & { type?: number }>(
  stacks: readonly S[],
  id: number,
  type?: number,
): S | undefined {
  return stacks.find((stack) => stack.id === id && (type === undefined || stack.type === type));
}

export function countOf(stacks: readonly Stack[], id: number, type?: number): number {
  return findStack(stacks, id, type)?.num ?? 0;
}

/** Adds to the stack of the same id, whatever its type, or puts a new one at the end. Tells whether it did that. */
export function addById<S extends Stack>(stacks: S[], added: S): boolean {
  return addTo(stacks, findStack(stacks, added.id), added);
}

/** Adds to the stack of the same id and type, or puts a new one at the end. */
export function addByType(stacks: TypedStack[], added: TypedStack): boolean {
  return addTo(stacks, findStack(stacks, added.id, added.type), added);
}

function addTo<S extends Stack>(stacks: S[], found: S | undefined, added: S): boolean {
  if (found) found.num += added.num;
  else stacks.push(added);
  return !found;
}

/** Takes some away; an empty stack leaves the list. Tells whether there was one. */
export function takeFrom(stacks: Stack[], num: number, id: number, type?: number): boolean {
  const stack = findStack(stacks, id, type);
  if (!stack) return false;
  stack.num -= num;
  if (stack.num <= 0) remove(stacks, stack);
  return true;
}

/** Takes a whole stack out of the list, if there is one. */
export function takeStack<S extends Stack>(stacks: S[], id: number): S | undefined {
  const stack = findStack(stacks, id);
  if (stack) remove(stacks, stack);
  return stack;
}
