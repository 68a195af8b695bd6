import { createHash } from 'node:crypto';
import { ContentError } from './ContentError.ts';

const LENGTH = 6;

/** The ids of a package's items: fixed by the author, or made from what the item is and so the same in every build. */
export class ItemIds {
  private readonly owners = new Map<string, string>();

  constructor(private readonly packageName: string) {}

  fix(id: string, owner: string): string {
    const other = this.owners.get(id);
    if (other !== undefined) {
      throw new ContentError([this.packageName, owner], `has the id "${id}" of "${other}"`);
    }
    this.owners.set(id, owner);
    return id;
  }

  make(owner: string): string {
    for (let round = 0; ; round++) {
      const id = shortHash(owner + (round || ''));
      if (!this.owners.has(id)) return this.fix(id, owner);
    }
  }
}

function shortHash(text: string): string {
  const number = createHash('sha256').update(text).digest().readBigUInt64BE();
  return number.toString(36).slice(-LENGTH).padStart(LENGTH, '0');
}
