import type { EventName } from '#core/EventName';

/** What the parts of the fight tell each other, beside what `EventNames` has. */
export class DuVuEvents {
  /** The ground trembles with a force from 0 to 1. */
  static readonly MVC_DUVU_TREMBLE: EventName<[force: number]> = 'MVC_DUVU_TREMBLE';
  /** A foe was hurt by the blow that is just landing. */
  static readonly MVC_DUVU_STRUCK = 'MVC_DUVU_STRUCK';
}
