import type { ComponentSource, PartSource } from '#kit';
import { shape } from '#kit';
import { ContentError } from './ContentError.ts';

/** Inserts empty parts where a part needs a higher `index` than its position in the description. */
export function fillIndexGaps(component: ComponentSource, location: readonly string[]): ComponentSource {
  const parts: PartSource[] = [];
  for (const part of component.parts) {
    const index = part.index ?? parts.length;
    while (parts.length < index) parts.push(shape('none', {}));
    if (parts.length > index) {
      const name = part.name ?? `part ${parts.length}`;
      const problem = `must be child ${index}, but ${parts.length} parts come before it`;
      throw new ContentError([...location, name], `${problem}: combine those into one component`);
    }
    parts.push(part);
  }
  const hasInsertedParts = parts.length > component.parts.length;
  return hasInsertedParts ? { ...component, parts } : component;
}
