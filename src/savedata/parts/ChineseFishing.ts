import { EventNames } from '#core/EventNames';
import { createPartClass } from '../SavePart.ts';

class ChineseFishingFields {
  /** Money of the player in ChineseFishing, in yuan. */
  CFishCoin = 0;
}

export class ChineseFishing extends createPartClass(ChineseFishingFields, {
  /** Money of the player in ChineseFishing, in yuan. */
  CFishCoin: { field: 'CFishCoin', eventBeforeSave: EventNames.MVC_CFISH_COIN_CHANGE },
}) {}
