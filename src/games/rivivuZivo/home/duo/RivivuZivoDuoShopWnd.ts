/*
 * Runs the shop for the one of two players named in the opening data.
 */
import type { RoleData } from '../Screen.ts';
import { ShopScreen } from '../ShopScreen.ts';
import { ownerOf } from './ownerOf.ts';

export class RivivuZivoDuoShopWnd extends ShopScreen<RoleData> {
  protected get owner() {
    return ownerOf(this);
  }
}
