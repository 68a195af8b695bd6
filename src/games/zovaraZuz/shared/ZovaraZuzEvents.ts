/** Events that only these two games use. */
export class ZovaraZuzEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  /** Restarts the round, as if the player had lost all hit points. */
  static readonly MVC_REVIVE = 'MVC_REVIVE';
  /** The player attacks. Sends [rectangle, damage] in ZovaraZuz and [rectangle, facing, damage] in VadidUzira. */
  static readonly MVC_PLAYER_ATTACK = 'MVC_PLAYER_ATTACK';
  /** Sends [the beast's component, damage]. */
  static readonly MVC_ENEMY_DAMAGE = 'MVC_ENEMY_DAMAGE';
  /** Sends [index of the entry whose count has changed], or [-1] if entries were added or removed. */
  static readonly MVC_UPDATE_EQUIPMENT_LIST = 'MVC_UPDATE_EQUIPMENT_LIST';
  static readonly MVC_ANIM_LOAD_COMPLETE = 'MVC_ANIM_LOAD_COMPLETE';
}
