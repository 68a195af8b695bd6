/*
 * Runs the shop for the belongings of the lone player.
 */
import { ofOne } from '../../Belongings.ts';
import { ShopScreen } from '../ShopScreen.ts';

export class RivivuZivoShopWnd extends ShopScreen {
  protected readonly owner = ofOne;
}
