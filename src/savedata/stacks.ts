import { remove } from '#core/lists';

/** An item id and how many of it there are. */
export interface Stack {
  id: number;
  num: number;
}

/** A stack whose id is unique only within its `type`, because each type has its own table. */
export interface TypedStack extends Stack {
  type: number;
}

/** Returns the first stack with this id, and with this type if one is given. */
export function findStack<S extends Stack & { type?: number }>(
  stacks: readonly S[],
  id: number,
  type?: number,
): S | undefined {
  return stacks.find((stack) => stack.id === id && (type === undefined || stack.type === type));
}

/** Returns how many of an item are in the first stack with this id. 0 if there is none. */
export function countOf(stacks: readonly Stack[], id: number, type?: number): number {
  return findStack(stacks, id, type)?.num ?? 0;
}

/** Adds to the stack with the same id, whatever its type, or appends a new stack. Returns true for a new stack. */
export function addById<S extends Stack>(stacks: S[], added: S): boolean {
  return addTo(stacks, findStack(stacks, added.id), added);
}

/** Adds to the stack with the same id and type, or appends a new stack. Returns true for a new stack. */
export function addByType(stacks: TypedStack[], added: TypedStack): boolean {
  return addTo(stacks, findStack(stacks, added.id, added.type), added);
}

function addTo<S extends Stack>(stacks: S[], found: S | undefined, added: S): boolean {
  if (found) found.num += added.num;
  else stacks.push(added);
  return !found;
}

/** Removes items from a stack, and the stack itself when it is empty. Returns false if there is no such stack. */
export function takeFrom(stacks: Stack[], num: number, id: number, type?: number): boolean {
  const stack = findStack(stacks, id, type);
  if (!stack) return false;
  stack.num -= num;
  if (stack.num <= 0) remove(stacks, stack);
  return true;
}

/** Removes a whole stack and returns it, if there is one. */
export function takeStack<S extends Stack>(stacks: S[], id: number): S | undefined {
  const stack = findStack(stacks, id);
  if (stack) remove(stacks, stack);
  return stack;
}
