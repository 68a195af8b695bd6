/** What the parts of the fight tell each other, beside what `EventNames` has. */
export class DuVuEvents {
  /** [how heavy, from 0 to 1]: the ground trembles */
  static readonly MVC_DUVU_TREMBLE = 'MVC_DUVU_TREMBLE';
  /** A foe was hurt by the blow that is just landing. */
  static readonly MVC_DUVU_STRUCK = 'MVC_DUVU_STRUCK';
}
