/** What the parts of both games tell each other. */
export class ZovaraZuzEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  /** Begins a round anew, as losing all life does. */
  static readonly MVC_REVIVE = 'MVC_REVIVE';
  /** A swing: [rectangle, damage] among the beasts, [rectangle, facing, damage] among the clicks. */
  static readonly MVC_PLAYER_ATTACK = 'MVC_PLAYER_ATTACK';
  /** [the beast's component, damage] */
  static readonly MVC_ENEMY_DAMAGE = 'MVC_ENEMY_DAMAGE';
  /** [index of the entry whose count has changed], or [-1] when entries came or went. */
  static readonly MVC_UPDATE_EQUIPMENT_LIST = 'MVC_UPDATE_EQUIPMENT_LIST';
  static readonly MVC_ANIM_LOAD_COMPLETE = 'MVC_ANIM_LOAD_COMPLETE';
}
