/** Settings for the operator of the package. A service with an empty address is not used. */
export const settings = {
  /** Scheme and host of the service that returns the ad-type codes, such as 'https://data.example'. */
  adParamsServer: '',
  /** Service that returns the player's region: {"data": {"country", "prov", "city"}}. */
  regionUrl: '',
  /** Service that receives reports about players who came through paid ads. */
  reportUrl: '',
  /** Name of the package in these reports. */
  reportPackage: '  ',
  /** Service that returns whether a player came through a paid ad. */
  paidMediaUrl: '',
  /** Version of the Douyin resource pack on the content server. Increase it with every new pack. */
  packVersion: '1.0.0',
  /** Id of the icon ad that the vivo shell shows over the launcher. */
  launcherIconAd: '9d1e7a0b5f3c2e8d4a6b1f0c7e9d2a5b',
  /** User id that the app shells send to their ad service. It is the same for every player. */
  shellUid: 'player',
};
