/*
 * Gives parts the child index that they ask for by putting empty shapes before them, because
 * generated classes fetch children by position.
 */
import type { ComponentSource, PartSource } from '#kit';
import { shape } from '#kit';
import { ContentError } from './ContentError.ts';

/** Inserts empty parts where a part needs a higher `index` than its position in the description. */
export function fillIndexGaps(component: ComponentSource, location: readonly string[]): ComponentSource {
  const parts: PartSource[] = [];
  for (const part of component.parts) {
    const position = parts.length;
    const index = part.index ?? position;
    if (index < position) {
      throw new ContentError(
        [...location, part.name ?? `part ${position}`],
        `must be child ${index}, but ${position} parts come before it: combine those into one component`,
      );
    }
    // An index of 3 at position 0 adds three shapes, at 0 to 2. A following part without an index
    // then gets 4.
    while (parts.length < index) parts.push(shape('none', {}));
    parts.push(part);
  }
  const hasInsertedParts = parts.length > component.parts.length;
  return hasInsertedParts ? { ...component, parts } : component;
}
