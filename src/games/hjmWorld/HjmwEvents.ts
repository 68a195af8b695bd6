/** Events that only this game uses. `EventNames` has the others. */
export class HjmwEvents {
  /** The player has watched a video, so weapons now attack automatically. */
  static readonly MVC_Hjmw_VIDEO_AUTO_ATTACK = 'MVC_Hjmw_VIDEO_AUTO_ATTACK';
  static readonly MVC_Hjmw_TRIAL_EXIT = 'MVC_Hjmw_TRIAL_EXIT';
  static readonly MVC_HjmwORE_MINING = 'MVC_HjmwORE_MINING';
}
