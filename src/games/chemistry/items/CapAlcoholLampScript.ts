import { EventNames } from '#core/EventNames';
import type { AlcoholLamp, CapAlcoholLamp } from '../ui/GameChemistry.gen.ts';
import { LooseCap } from './LooseCap.ts';

/** The cap of the alcohol lamp after it was taken off. */
export class CapAlcoholLampScript extends LooseCap<CapAlcoholLamp> {
  constructor(lamp: AlcoholLamp, id: number) {
    super(lamp, id, EventNames.MVC_CAP_ALCOHOL_MOVE_END, { liftedOffset: [60, -89], tableOffset: [154, 94] });
  }
}
