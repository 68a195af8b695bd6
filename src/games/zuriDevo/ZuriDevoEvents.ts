import type { EventName } from '#core/EventName';

/** Events of this game. `player` is 1 or 2. */
export class ZuriDevoEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  static readonly MVC_JUMP: EventName<[player: number]> = 'MVC_JUMP';
  static readonly MVC_LEFT: EventName<[isPressed: boolean, player: number]> = 'MVC_LEFT';
  static readonly MVC_RIGHT: EventName<[isPressed: boolean, player: number]> = 'MVC_RIGHT';
  static readonly MVC_GET_KEY = 'MVC_GET_KEY';
  /** A player has touched the door without having the key. */
  static readonly MVC_LOCKED = 'MVC_LOCKED';
  /** A player has gone through the door. */
  static readonly MVC_PASS = 'MVC_PASS';
  static readonly MVC_REVIVE = 'MVC_REVIVE';
  /** A player has touched a revive point. `x` is its middle in the level. */
  static readonly MVC_REVIVE_POINT: EventName<[x: number]> = 'MVC_REVIVE_POINT';
  static readonly MVC_NEXT_LEVEL = 'MVC_NEXT_LEVEL';
}
