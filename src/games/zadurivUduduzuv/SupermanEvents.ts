/** Events from the pause window and the result window to the chase. They have no arguments. */
export class SupermanEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  static readonly MVC_RETRY = 'MVC_RETRY';
  static readonly MVC_REVIVE = 'MVC_REVIVE';
}
