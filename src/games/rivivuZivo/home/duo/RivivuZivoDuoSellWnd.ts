/*
 * Sells from the belongings of the player whose index came with the opening data.
 */
import type { RoleData } from '../Screen.ts';
import { SellScreen } from '../SellScreen.ts';
import { ownerOf } from './ownerOf.ts';

export class RivivuZivoDuoSellWnd extends SellScreen<RoleData> {
  protected get owner() {
    return ownerOf(this);
  }
}
