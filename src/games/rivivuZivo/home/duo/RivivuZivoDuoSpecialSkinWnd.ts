/*
 * Runs the exchange for the player whose index is passed along with the offered skins.
 */
import type { ExchangeData } from '../ExchangeWnd.ts';
import { ExchangeWnd } from '../ExchangeWnd.ts';
import type { RoleData } from '../Screen.ts';
import { ownerOf } from './ownerOf.ts';

export class RivivuZivoDuoSpecialSkinWnd extends ExchangeWnd<ExchangeData & RoleData> {
  protected get owner() {
    return ownerOf(this);
  }
}
