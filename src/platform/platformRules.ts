import { PlatformType } from './PlatformType.ts';

/** Always shown, never shown, or shown if the ad-type code has at least this value. */
type GateRule = boolean | number;

/** Features that `gates.ts` can also hide for other reasons, such as the date or the player's region. */
export interface GateRules {
  readonly moreGames: GateRule;
  readonly videoBox: GateRule;
  readonly ads: GateRule;
}

/** What differs between platforms. Each platform also has an ad class, which contains the differences between ads. */
interface PlatformRules extends GateRules {
  /**
   * Whether players can read the privacy text. In browsers and mini-games with a start screen, they have to agree to it
   * first.
   */
  readonly hasPrivacyText: boolean;
  /** Without a start screen, the launcher opens as soon as it has loaded. */
  readonly hasStartScreen: boolean;
  /** What happens between a press of the start button and the launcher. */
  readonly login: 'none' | 'quick game' | 'Android shell' | 'HarmonyOS shell';
  readonly hasClearDataButton: boolean;
  /** The button that adds the game to the device's home screen. */
  readonly hasShortcutButton: boolean;
  /** The button that opens the platform's game centre. */
  readonly hasGameCentreButton: boolean;
  readonly hasGameList: boolean;
  /** The launcher's card for the gold hunt. */
  readonly hasGoldHuntCard: boolean;
  /** The splash ad appears together with the loading screen. Otherwise, it appears before the launcher. */
  readonly showsSplashAdWhileLoading: boolean;
  readonly showsIconAdInLauncher: boolean;
  /** Whether the pause window of the card games shows an interstitial instead of a native ad. */
  readonly showsInterstitialInCardPause: boolean;
  /** Whether nothing may be shown under the notch of a phone. */
  readonly keepsNotchAreaFree: boolean;
  /** Maximum number of sounds that play at the same time, including the music. */
  readonly maxPlayingSounds: number;
}

const defaultRules: PlatformRules = {
  moreGames: true,
  videoBox: false,
  ads: true,
  hasPrivacyText: true,
  hasStartScreen: true,
  login: 'none',
  hasClearDataButton: false,
  hasShortcutButton: false,
  hasGameCentreButton: false,
  hasGameList: true,
  hasGoldHuntCard: true,
  showsSplashAdWhileLoading: false,
  showsIconAdInLauncher: false,
  showsInterstitialInCardPause: false,
  keepsNotchAreaFree: false,
  maxPlayingSounds: Number.POSITIVE_INFINITY,
};

/** The rules of each platform that differ from the defaults. */
const rulesByPlatform: Partial<Record<PlatformType, Partial<PlatformRules>>> = {
  [PlatformType.WX]: { hasStartScreen: false },

  [PlatformType.OppoRpk]: { ads: 2, videoBox: 3, hasShortcutButton: true },
  [PlatformType.VivoRpk]: {
    ads: 2,
    moreGames: 2,
    videoBox: 3,
    hasPrivacyText: false,
    hasShortcutButton: true,
  },
  [PlatformType.HonorRpk]: { ads: 2, moreGames: 2, videoBox: 3 },
  [PlatformType.xiaomiRpk]: { ads: 2, moreGames: 2, videoBox: 3 },
  [PlatformType.HwRpk]: {
    ads: false,
    login: 'quick game',
    hasClearDataButton: true,
    keepsNotchAreaFree: true,
    maxPlayingSounds: 5,
  },

  [PlatformType.OppoApk]: { ads: 2, videoBox: 3, hasGameCentreButton: true },
  [PlatformType.VivoApk]: { showsIconAdInLauncher: true },
  [PlatformType.HonorApk]: { login: 'Android shell' },
  [PlatformType.XmApk]: { ads: false, showsInterstitialInCardPause: true },
  [PlatformType.HwApk]: { ads: false, login: 'Android shell', hasClearDataButton: true },
  [PlatformType.Ohos]: {
    login: 'HarmonyOS shell',
    hasGameList: false,
    hasGoldHuntCard: false,
    showsSplashAdWhileLoading: true,
  },
};

export function rulesOf(platform: PlatformType): PlatformRules {
  return { ...defaultRules, ...rulesByPlatform[platform] };
}
