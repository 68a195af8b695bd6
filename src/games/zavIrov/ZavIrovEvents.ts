/** Events of this game that `EventNames` doesn't contain. */
export class ZavIrovEvents {
  /** The player has died in a battle and wakes up at home. */
  static readonly MVC_ZAVIROV_BROUGHT_HOME = 'MVC_ZAVIROV_BROUGHT_HOME';
}
