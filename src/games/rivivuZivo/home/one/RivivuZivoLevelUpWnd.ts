/*
 * Binds the upgrade window to the belongings of the lone player.
 */
import { ofOne } from '../../Belongings.ts';
import { UpgradeWnd } from '../UpgradeWnd.ts';

export class RivivuZivoLevelUpWnd extends UpgradeWnd {
  protected readonly owner = ofOne;
}
