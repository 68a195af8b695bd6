import { EventNames } from '#core/EventNames';
import { createPartClass } from '../SavePart.ts';

class ChineseFishingFields {
  CFishCoin = 0;
}

export class ChineseFishing extends createPartClass(ChineseFishingFields, {
  CFishCoin: { field: 'CFishCoin', eventBeforeSave: EventNames.MVC_CFISH_COIN_CHANGE },
}) {}
