/** How the windows over the chase answer it. None has a payload. */
export class SupermanEvents {
  static readonly MVC_BACK_HOME = 'MVC_BACK_HOME';
  static readonly MVC_RETRY = 'MVC_RETRY';
  static readonly MVC_REVIVE = 'MVC_REVIVE';
}
