import { createHash } from 'node:crypto';
import { ContentError } from './ContentError.ts';

const ID_LENGTH = 6;

/**
 * Ids of the items in a package. They are set by the author, or calculated from the item, so that they are the same
 * in every build.
 */
export class ItemIds {
  private readonly owners = new Map<string, string>();

  constructor(private readonly packageName: string) {}

  reserve(id: string, owner: string): string {
    const other = this.owners.get(id);
    if (other !== undefined) {
      throw new ContentError([this.packageName, owner], `the id "${id}" is already used by "${other}"`);
    }
    this.owners.set(id, owner);
    return id;
  }

  create(owner: string): string {
    for (let attempt = 0; ; attempt++) {
      // If the id is taken, a number after the name gives another one.
      const suffix = attempt === 0 ? '' : attempt;
      const id = shortHash(owner + suffix);
      if (!this.owners.has(id)) return this.reserve(id, owner);
    }
  }
}

function shortHash(text: string): string {
  const number = createHash('sha256').update(text).digest().readBigUInt64BE();
  return number.toString(36).slice(-ID_LENGTH).padStart(ID_LENGTH, '0');
}
