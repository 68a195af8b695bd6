import { EventBus } from '#core/EventBus';
import { fetchText } from '#core/fetchText';
import { interfaceClock, wallClock } from '#engine';
import { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { environment } from './environment.ts';
import { isRecord, parseJsonObject } from './records.ts';
import { settings } from './settings.ts';

const AD_PARAMS_PORT = 15855;
const HTTP_TIMEOUT_MS = 5000;
/** Pause after the first failed request for an ad-type code. It doubles with every failure, to spare the server. */
const FIRST_RETRY_DELAY_MS = 10_000;
const MAX_RETRY_DELAY_MS = 300_000;
/** Ads are blocked only in some regions of this country. */
const COUNTRY_WITH_BLOCKED_REGIONS = '中国';
/** `canTreasure` is also set for players in this foreign country. */
const FOREIGN_COUNTRY_WITH_ADS = '斯洛文尼亚';

/** First day and number of days of every public holiday. */
const PUBLIC_HOLIDAYS = [
  ['2025-1-1', 1],
  ['2025-1-28', 8],
  ['2025-4-4', 3],
  ['2025-5-1', 5],
  ['2025-5-31', 3],
  ['2025-10-1', 8],
] as const;

/** Where the player is, as the region service reports it: `country`, `prov` and `city`. */
type PlayerLocation = Readonly<Record<string, unknown>>;

/**
 * Asks online services whether intrusive ads (video box, banners, native ads) are allowed. `gates.ts` uses the results.
 */
export class AdGate {
  /** Sent when the ad-type code that decides what is shown has changed. */
  static readonly AdTypeCodeChanged = 'AdTypeCodeChanged';

  /** The ad-type code of each configured app package. Only the first one decides what is shown. */
  static GGType: number[] = [];
  /** Another code in the same reply. Nothing reads it. */
  static GD = 0;
  /** Whether the region check has allowed intrusive ads. Nothing reads it: ads depend on `m_regionShield`. */
  static canTreasure = false;

  static isWeekday(): boolean {
    const day = new Date(wallClock.now()).getDay();
    return day >= 1 && day <= 5;
  }

  static isWorkingHours(): boolean {
    const hour = new Date(wallClock.now()).getHours();
    return hour > 8 && hour < 18;
  }

  /** Returns true on holidays, at weekends, and from 20:00 to 7:00. */
  static isOffHours(): boolean {
    const now = new Date(wallClock.now());
    if (isHoliday(now) || !AdGate.isWeekday()) return true;
    return now.getHours() < 7 || now.getHours() >= 20;
  }

  /** Requests a text. `onError` is also called if there is no reply in time. */
  static MyHttpGet(
    url: string,
    onComplete: (text: string) => void,
    onError: (error: unknown) => void = () => {},
  ): void {
    // Older phones can't abort a request after a time. A reply that comes after the timeout is ignored.
    const timeoutOwner = {};
    const timeout = new Promise<never>((_resolve, reject) =>
      interfaceClock.once(HTTP_TIMEOUT_MS, timeoutOwner, reject, [new Error('no answer in time')]),
    );
    const reply = fetchText(url).finally(() => interfaceClock.clearAll(timeoutOwner));
    Promise.race([reply, timeout]).then(onComplete, onError);
  }

  /** Requests the ad-type code of every configured app package. */
  static requestAdParams(): void {
    whenAdsAreConfigured(() => {
      const { packages, channels } = environment.adSdk.adData;
      if (!settings.adParamsServer || !packages || !channels) {
        console.log('ad-type codes are not configured: see docs/operators.md');
        return;
      }
      packages.forEach((packageName, i) => {
        AdGate.requestAdTypeCode(i, packageName, channels[i]);
      });
    });
  }

  /** Requests the ad-type code of one app package. The code is 0 until the reply arrives. */
  private static requestAdTypeCode(index: number, packageName: string, channel?: string): void {
    AdGate.GGType[index] = 0;
    const url = adParamsUrl(packageName, channel);
    requestUntilAnswered(url, (reply) => {
      const [previousCode] = AdGate.GGType;
      AdGate.readAdTypeCodes(index, reply);
      if (AdGate.GGType[0] !== previousCode) EventBus.Send(AdGate.AdTypeCodeChanged);
    });
  }

  /** Allows or blocks intrusive ads, depending on the player's region. */
  static SetTreasure(): void {
    whenAdsAreConfigured(() => {
      const blockedRegions = environment.adSdk.regionBlockList;
      if (blockedRegions) AdGate.checkPlayerRegion(blockedRegions);
      else AdGate.setIntrusiveAdsAllowed(true);
    });
  }

  /** Asks the region service where the player is. Without such a service, no region is blocked. */
  private static checkPlayerRegion(blockedRegions: readonly string[]): void {
    if (!settings.regionUrl) return;
    AdGate.MyHttpGet(settings.regionUrl, (reply) => {
      const { data: location } = parseJsonObject(reply);
      if (isRecord(location)) AdGate.allowOrBlockAdsByLocation(location, blockedRegions);
    });
  }

  /**
   * Reads a reply of the form 'group#group&index'. The group at the index contains the codes: 'GG3GD5' means GG 3 and
   * GD 5.
   */
  private static readAdTypeCodes(packageIndex: number, reply: string): void {
    const [groups = '', index = '0'] = reply.split('&');
    const group = groups.split('#')[Number.parseInt(index, 10)] ?? '';
    AdGate.GGType[packageIndex] = digitAfter('GG', group) ?? AdGate.GGType[packageIndex] ?? 0;
    AdGate.GD = digitAfter('GD', group) ?? AdGate.GD;
    console.log('getGGType:', packageIndex, AdGate.GGType[packageIndex]);
  }

  /** Blocks or allows intrusive ads in the country with blocked regions. Elsewhere, `m_regionShield` stays the same. */
  private static allowOrBlockAdsByLocation(
    location: PlayerLocation,
    blockedRegions: readonly string[],
  ): void {
    if (location.country === COUNTRY_WITH_BLOCKED_REGIONS)
      AdGate.applyRegionBlockList(location, blockedRegions);
    if (location.country === FOREIGN_COUNTRY_WITH_ADS) AdGate.canTreasure = true;
  }

  private static applyRegionBlockList(location: PlayerLocation, blockedRegions: readonly string[]): void {
    const isBlocked = blockedRegions.some((region) => isInRegion(location, region));
    console.log(isBlocked ? '不可' : '可');
    AdGate.setIntrusiveAdsAllowed(!isBlocked);
  }

  private static setIntrusiveAdsAllowed(isAllowed: boolean): void {
    AdGate.canTreasure = isAllowed;
    BaseAdSdk.m_regionShield = !isAllowed;
  }
}

/** Requests a text again and again until there is a reply. */
function requestUntilAnswered(
  url: string,
  onReply: (text: string) => void,
  retryDelayMs = FIRST_RETRY_DELAY_MS,
): void {
  const retry = (): void =>
    requestUntilAnswered(url, onReply, Math.min(retryDelayMs * 2, MAX_RETRY_DELAY_MS));
  AdGate.MyHttpGet(url, onReply, () => interfaceClock.once(retryDelayMs, AdGate, retry));
}

/** Calls `sendRequests` as soon as the platform and its ad configuration are known. */
function whenAdsAreConfigured(sendRequests: () => void): void {
  environment.platformKnown.whenReached(() => {
    environment.adSdk.whenConfigured(() => runAndLogErrors(sendRequests));
  });
}

/** Logs errors, so that the start of the game continues. */
function runAndLogErrors(sendRequests: () => void): void {
  try {
    sendRequests();
  } catch (error) {
    console.error('cannot send requests to the ad services', error);
  }
}

/** Whether the name of the player's province or city contains the name of the region. */
function isInRegion({ prov, city }: PlayerLocation, region: string): boolean {
  return String(prov).includes(region) || String(city).includes(region);
}

function adParamsUrl(packageName: string, channel = ''): string {
  const query = new URLSearchParams({ pkm: packageName, canshu: channel });
  return `${settings.adParamsServer}:${AD_PARAMS_PORT}/api/index/params?${query}`;
}

function digitAfter(marker: string, text: string): number | null {
  const index = text.indexOf(marker);
  const digit = index < 0 ? Number.NaN : Number.parseInt(text.charAt(index + marker.length), 10);
  return Number.isNaN(digit) ? null : digit;
}

function isHoliday(day: Date): boolean {
  return PUBLIC_HOLIDAYS.some(([first, days]) => {
    const [year = 0, month = 1, date = 1] = first.split('-').map(Number);
    return day >= new Date(year, month - 1, date) && day < new Date(year, month - 1, date + days);
  });
}
