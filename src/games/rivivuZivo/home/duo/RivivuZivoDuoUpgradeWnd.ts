/*
 * Binds the upgrade window to the player whose index came with the opening data.
 */
import type { RoleData } from '../Screen.ts';
import { UpgradeWnd } from '../UpgradeWnd.ts';
import { ownerOf } from './ownerOf.ts';

export class RivivuZivoDuoUpgradeWnd extends UpgradeWnd<RoleData> {
  protected get owner() {
    return ownerOf(this);
  }
}
