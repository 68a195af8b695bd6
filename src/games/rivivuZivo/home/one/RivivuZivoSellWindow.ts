/*
 * Sells from the belongings of the lone player.
 */
import { ofOne } from '../../Belongings.ts';
import { SellScreen } from '../SellScreen.ts';

export class RivivuZivoSellWindow extends SellScreen {
  protected readonly owner = ofOne;
}
