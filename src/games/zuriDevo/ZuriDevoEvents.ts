import type { EventName } from '#core/EventName';

/** What the parts of this game tell each other. A player is 1 or 2. */
export class ZuriDevoEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  static readonly MVC_JUMP: EventName<[player: number]> = 'MVC_JUMP';
  static readonly MVC_LEFT: EventName<[isPressed: boolean, player: number]> = 'MVC_LEFT';
  static readonly MVC_RIGHT: EventName<[isPressed: boolean, player: number]> = 'MVC_RIGHT';
  static readonly MVC_GET_KEY = 'MVC_GET_KEY';
  /** One of the two stands at the door without the key. */
  static readonly MVC_LOCKED = 'MVC_LOCKED';
  /** One of the two has gone through the door. */
  static readonly MVC_PASS = 'MVC_PASS';
  static readonly MVC_REVIVE = 'MVC_REVIVE';
  /** The middle of the point in the level. */
  static readonly MVC_REVIVE_POINT: EventName<[x: number]> = 'MVC_REVIVE_POINT';
  static readonly MVC_NEXT_LEVEL = 'MVC_NEXT_LEVEL';
}
