/*
 * Gives each part with an `index` exactly that position among the children by filling the gap
 * before it, and returns the same component object if no gap was found.
 */
import type { ComponentSource, PartSource } from '#kit';
import { shape } from '#kit';
import { ContentError } from './ContentError.ts';

/** Inserts empty parts where a part needs a higher `index` than its position in the description. */
export function withFixedIndices(component: ComponentSource, location: readonly string[]): ComponentSource {
  const parts: PartSource[] = [];
  for (const part of component.parts) {
    const { name = `part ${parts.length}`, index = parts.length } = part;
    const comesTooLate = index < parts.length;
    if (comesTooLate)
      throw new ContentError(
        [...location, name],
        `must be child ${index}, but ${parts.length} parts come before it: combine those into one component`,
      );
    // With one part placed and `index` 3, two empty shapes fill positions 1 and 2. Without an
    // `index`, nothing is added.
    while (parts.length < index) parts.push(shape('none', {}));
    parts.push(part);
  }
  const hasInsertedParts = parts.length > component.parts.length;
  return hasInsertedParts ? { ...component, parts } : component;
}
