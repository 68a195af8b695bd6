import { EventNames } from '#core/EventNames';
import { savePart } from '../SavePart.ts';

class ChineseFishingFields {
  CFishCoin = 0;
}

export class ChineseFishing extends savePart(ChineseFishingFields, {
  CFishCoin: { field: 'CFishCoin', eventBeforeSave: EventNames.MVC_CFISH_COIN_CHANGE },
}) {}
