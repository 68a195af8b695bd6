/** What the parts of this game tell each other. The player's number, 1 or 2, comes last. */
export class ZuriDevoEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  /** [player] */
  static readonly MVC_JUMP = 'MVC_JUMP';
  /** [pressed, player] */
  static readonly MVC_LEFT = 'MVC_LEFT';
  /** [pressed, player] */
  static readonly MVC_RIGHT = 'MVC_RIGHT';
  static readonly MVC_GET_KEY = 'MVC_GET_KEY';
  /** One of the two stands at the door without the key. */
  static readonly MVC_LOCKED = 'MVC_LOCKED';
  /** One of the two has gone through the door. */
  static readonly MVC_PASS = 'MVC_PASS';
  static readonly MVC_REVIVE = 'MVC_REVIVE';
  /** [x of the point's middle in the level] */
  static readonly MVC_REVIVE_POINT = 'MVC_REVIVE_POINT';
  static readonly MVC_NEXT_LEVEL = 'MVC_NEXT_LEVEL';
}
