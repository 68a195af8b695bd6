/*
 * Runs the skin exchange with the belongings of the lone player.
 */
import { ofOne } from '../../Belongings.ts';
import type { ExchangeData } from '../ExchangeWnd.ts';
import { ExchangeWnd } from '../ExchangeWnd.ts';

export class RivivuZivoSkinExchangeWnd extends ExchangeWnd<ExchangeData> {
  protected readonly owner = ofOne;
}
