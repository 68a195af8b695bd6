/** What an operator of the package fills in. A service without an address is not there: nobody asks it. */
export const settings = {
  /** Scheme and host of the service that tells the ad-type codes, like 'https://data.example'. */
  adParamsServer: '',
  /** Tells where a device is: {"data": {"country", "prov", "city"}}. */
  regionUrl: '',
  /** Takes the attribution reports. */
  reportUrl: '',
  /** By what name the reports know the package. */
  reportPackage: '  ',
  /** Tells whether paid media brought a player. */
  paidMediaUrl: '',
  /** The version of the Douyin pack on the content server: it goes up with every pack that is put there. */
  packVersion: '1.0.0',
  /** The icon ad of the launcher in the vivo shell. */
  launcherIconAd: '9d1e7a0b5f3c2e8d4a6b1f0c7e9d2a5b',
  /** Whom the app shells name to their ad service; the same for every player. */
  shellUid: 'player',
};
