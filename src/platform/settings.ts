/** What an operator of the package fills in. A service without an address is not there: nobody asks it. */
export const settings = {
  /** Scheme and host of the service that tells the ad-type codes, like 'https://data.example'. */
  adParamsServer: '',
  /** Tells where a device is: {"data": {"country", "prov", "city"}}. */
  regionUrl: '',
  /** Takes the attribution reports. */
  reportUrl: '',
  /** Tells whether paid media brought a player. */
  paidMediaUrl: '',
  /** The icon ad of the launcher in the vivo shell. */
  launcherIconAd: '5f0c1e7a9b3d4862a1c7e05d9f2b6438',
  /** Whom the app shells name to their ad service; the same for every player. */
  shellUid: 'player',
};
