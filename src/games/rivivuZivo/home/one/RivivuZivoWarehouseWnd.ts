/*
 * Binds the warehouse screen to the belongings of the lone player.
 */
import { ofOne } from '../../Belongings.ts';
import { WarehouseScreen } from '../WarehouseScreen.ts';

export class RivivuZivoWarehouseWnd extends WarehouseScreen {
  protected readonly owner = ofOne;
}
