/*
 * Binds the warehouse screen to the player whose index came with the opening data.
 */
import type { RoleData } from '../Screen.ts';
import { WarehouseScreen } from '../WarehouseScreen.ts';
import { ownerOf } from './ownerOf.ts';

export class RivivuZivoDuoBagWnd extends WarehouseScreen<RoleData> {
  protected get owner() {
    return ownerOf(this);
  }
}
