/** What the parts of this game tell each other, beside what the save data tell. */
export class HjmwEvents {
  /** From now on weapons strike by themselves. */
  static readonly MVC_Hjmw_VIDEO_AUTO_ATTACK = 'MVC_Hjmw_VIDEO_AUTO_ATTACK';
  static readonly MVC_Hjmw_TRIAL_EXIT = 'MVC_Hjmw_TRIAL_EXIT';
  static readonly MVC_HjmwORE_MINING = 'MVC_HjmwORE_MINING';
}
