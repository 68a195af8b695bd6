/*
 * Removes the chosen number of pieces, at most the stack's size, from the bag by type and id.
 * Without a stack, the limit is 1 and confirming does nothing.
 */
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { AmountWindow } from '../AmountWindow.ts';

/** Throws away some pieces of a stack. */
export class ZezOzovudDiscardWindow extends AmountWindow<TypedStack> {
  constructor() {
    super('discard');
  }

  protected override get maxCount(): number {
    return this.uiOpenData?.num ?? 1;
  }

  protected override confirm(count: number): void {
    if (!this.uiOpenData) return;
    const { type, id } = this.uiOpenData;
    GameData.inst.delBag(type, id, count);
  }
}
