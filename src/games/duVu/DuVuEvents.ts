import type { EventName } from '#core/EventName';

/** Events of this game that are not in `EventNames`. */
export class DuVuEvents {
  /** Shakes the screen with a force from 0 to 1. */
  static readonly MVC_DUVU_TREMBLE: EventName<[force: number]> = 'MVC_DUVU_TREMBLE';
  /** Sent by each enemy that is hit by the player's current attack. */
  static readonly MVC_DUVU_STRUCK = 'MVC_DUVU_STRUCK';
}
