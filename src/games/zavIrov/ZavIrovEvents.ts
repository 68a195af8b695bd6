/** What the windows of the game tell each other, beside what `EventNames` has. */
export class ZavIrovEvents {
  /** Whoever has fallen in a battle lies at home. */
  static readonly MVC_ZAVIROV_BROUGHT_HOME = 'MVC_ZAVIROV_BROUGHT_HOME';
}
