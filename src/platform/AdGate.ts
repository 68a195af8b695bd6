import { fetchText } from '#core/fetchText';
import { interfaceClock, wallClock } from '#engine';
import { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { environment } from './environment.ts';
import { isRecord, parseRecord } from './records.ts';
import { settings } from './settings.ts';

const PARAMS_PORT = 15855;
const HTTP_TIMEOUT_MS = 5000;
/** Ads can be blocked by region only in this country. */
const HOME_COUNTRY = '中国';
/** Intrusive ads are always allowed in this country. */
const NEVER_BLOCKED_COUNTRY = '斯洛文尼亚';

/** First day and number of days of every public holiday. */
const HOLIDAYS = [
  ['2025-1-1', 1],
  ['2025-1-28', 8],
  ['2025-4-4', 3],
  ['2025-5-1', 5],
  ['2025-5-31', 3],
  ['2025-10-1', 8],
] as const;

/**
 * Asks online services whether intrusive ads (video box, banners, native ads) are allowed. `gates.ts` uses the results.
 */
export class AdGate {
  /** The ad-type code of each configured app package. Only the first one decides what is shown. */
  static GGType: number[] = [];
  /** Another code in the same reply. Nothing reads it. */
  static GD = 0;
  /** Whether intrusive ads are allowed in the player's region. */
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

  /** Requests the ad-type code of every configured app package, and stores them in `GGType`. */
  static requestAdParams(): void {
    sendWhenConfigured(() => {
      const { packages, channels } = environment.adSdk.adData;
      if (!settings.adParamsServer || !packages || !channels) {
        console.log('no ad-type codes: see docs/operators.md for what stays hidden');
        return;
      }
      // One code for each package: 0 until the reply has arrived.
      AdGate.GGType = packages.map(() => 0);
      packages.forEach((packageName, i) => {
        const url = adParamsUrl(packageName, channels[i]);
        AdGate.MyHttpGet(url, (reply) => AdGate.readAdTypeCodes(i, reply));
      });
    });
  }

  /** Finds out whether intrusive ads are allowed in the player's region. The name of this method is fixed. */
  static SetTreasure(): void {
    sendWhenConfigured(() => {
      const blockedRegions = environment.adSdk.regionBlockList;
      if (!blockedRegions) {
        AdGate.setRegionAllowed(true);
        return;
      }
      // Without a service that returns the player's region, no ads are blocked.
      if (!settings.regionUrl) return;
      AdGate.MyHttpGet(settings.regionUrl, (reply) => AdGate.applyRegion(reply, blockedRegions));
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

  /** Allows or blocks intrusive ads according to the reply of the region service. */
  private static applyRegion(reply: string, blockedRegions: readonly string[]): void {
    const { data } = parseRecord(reply);
    if (!isRecord(data)) return;
    const { country, prov: province, city } = data;
    if (country === NEVER_BLOCKED_COUNTRY) AdGate.canTreasure = true;
    // Other countries have no blocked regions.
    if (country !== HOME_COUNTRY) return;
    const isPlayerIn = (region: string) => [province, city].some((name) => String(name).includes(region));
    const isBlocked = blockedRegions.some(isPlayerIn);
    console.log(isBlocked ? '不可' : '可');
    AdGate.setRegionAllowed(!isBlocked);
  }

  private static setRegionAllowed(isAllowed: boolean): void {
    AdGate.canTreasure = isAllowed;
    BaseAdSdk.m_regionShield = !isAllowed;
  }
}

/**
 * Sends requests to the ad services as soon as the platform and its ad configuration are known. Errors are logged, so
 * that the start continues.
 */
function sendWhenConfigured(send: () => void): void {
  const sendSafely = (): void => {
    try {
      send();
    } catch (error) {
      console.error('cannot send requests to the ad services', error);
    }
  };
  environment.platformKnown.whenReached(() => environment.adSdk.whenConfigured(sendSafely));
}

function adParamsUrl(packageName: string, channel = ''): string {
  const query = new URLSearchParams({ pkm: packageName, canshu: channel });
  return `${settings.adParamsServer}:${PARAMS_PORT}/api/index/params?${query}`;
}

function digitAfter(marker: string, text: string): number | null {
  const index = text.indexOf(marker);
  const digit = index < 0 ? Number.NaN : Number.parseInt(text.charAt(index + marker.length), 10);
  return Number.isNaN(digit) ? null : digit;
}

function isHoliday(day: Date): boolean {
  return HOLIDAYS.some(([first, days]) => {
    const [year = 0, month = 1, date = 1] = first.split('-').map(Number);
    return day >= new Date(year, month - 1, date) && day < new Date(year, month - 1, date + days);
  });
}
