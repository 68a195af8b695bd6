import { fetchText } from '#core/fetchText';
import { interfaceClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { CONSENTED } from '#savedata/parts/Common';
import { getItemString, stored, storedFlag, storedNumber } from '#savedata/stored';
import { parseJsonObject } from '../../records.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { settings } from '../../settings.ts';

const SECOND_MS = 1000;
const SECONDS_PER_MINUTE = 60;
const REPORTED_PLAY_MINUTES = [1, 5, 10, 15, 20, 25, 30];
const MAX_COUNTED_PLAY_SECONDS = 1810;
/** Status in the reply to a report that the service has accepted. */
const REPORT_ACCEPTED_STATUS = 1;
/** Code in the reply about a player who came through a paid ad. */
const PAID_AD_CODE = 1;

type CountedEvent = 'level_num' | 'video_num' | 'screen_num' | 'click_num';

/** Name of each event in the reports, and the counts at which it is reported. */
const EVENT_REPORTS: Readonly<Record<CountedEvent, { action: string; milestones: readonly number[] }>> = {
  level_num: { action: 'L', milestones: [1, 2, 3, 4, 5] },
  video_num: { action: 'video', milestones: [1, 2, 3, 4, 5] },
  screen_num: { action: 'screen', milestones: [2, 4, 6, 8, 10] },
  click_num: { action: 'click', milestones: [1, 2, 3, 4, 5, 6] },
};

const NEW_REPORT_DATA = { level_num: 0, video_num: 0, screen_num: 0, click_num: 0, imei: '', oaid: '' };

// "Clear all data" also deletes these values.
const REPORT_DATA_KEY = 'adreport';
/** The ids of this player, and how often each event has been counted. */
const savedReportData = stored(REPORT_DATA_KEY, readSavedReportData, JSON.stringify);
const playSeconds = storedNumber('adreporttime', 0);
/** How the player found the game. */
enum AcquisitionSource {
  Unknown = 0,
  PaidAd = 1,
  Other = 2,
}
const acquisitionSource = storedNumber('ismailiang', AcquisitionSource.Unknown);
/** Whether the service has accepted the report of the first start. */
const isActivationReported = storedFlag('oppoactive');

const hasPrivacyConsent = (): boolean => GameData.inst.getSecret() === CONSENTED;

/**
 * Reports the activity of players who came through a paid ad: first start, play time and a few events. Nothing is sent
 * about other players or without consent. Ids and replies are never logged.
 */
export class AdReport {
  private appId = '';

  constructor(private readonly runtime: MiniGameRuntime) {}

  init(appId: string): void {
    if (!settings.reportUrl || !hasPrivacyConsent()) return;
    this.appId = appId;
    if (savedReportData.value.oaid) this.startWhenAcquisitionSourceIsKnown();
    else this.chooseAdvertisingIds();
  }

  /** A rewarded video was watched. */
  videoUpdate(): void {
    this.countEvent('video_num');
  }
  /** A native ad was shown. */
  screenUpdate(): void {
    this.countEvent('screen_num');
  }
  /** A native ad was pressed. */
  clickUpdate(): void {
    this.countEvent('click_num');
  }
  /** A level was finished. No game reports this at present. */
  levelUpdate(): void {
    this.countEvent('level_num');
  }

  // ---- Player

  /** Uses the advertising id of the runtime as both ids, or two random ids if there is none. */
  private chooseAdvertisingIds(): void {
    const useRandomIds = (): void => this.saveAdvertisingIdsAndStart(randomUuid(), randomUuid());
    if (!this.runtime.getOAID) {
      useRandomIds();
      return;
    }
    this.runtime.getOAID({
      success: ({ oaid }) => (oaid ? this.saveAdvertisingIdsAndStart(oaid, oaid) : useRandomIds()),
      fail: useRandomIds,
    });
  }

  private saveAdvertisingIdsAndStart(oaid: string, imei: string): void {
    if (!hasPrivacyConsent()) return;
    savedReportData.value = { ...savedReportData.value, imei, oaid };
    this.startWhenAcquisitionSourceIsKnown();
  }

  /** Starts the reports as soon as it is known whether the player came through a paid ad. */
  private startWhenAcquisitionSourceIsKnown(): void {
    if (acquisitionSource.value === AcquisitionSource.Unknown)
      this.requestAcquisitionSource(() => this.startReporting());
    else this.startReporting();
  }

  /** Asks the service whether the player came through a paid ad. Calls back only if the reply is clear. */
  private requestAcquisitionSource(onKnown: () => void): void {
    if (!settings.paidMediaUrl) return;
    postForm(settings.paidMediaUrl, { pkg: settings.reportPackage }, ({ code }) => {
      if (typeof code !== 'number') return;
      acquisitionSource.value = code === PAID_AD_CODE ? AcquisitionSource.PaidAd : AcquisitionSource.Other;
      onKnown();
    });
  }

  private startReporting(): void {
    if (!this.canReport) return;
    this.startCountingPlayTime();
    if (!isActivationReported.value) this.reportActivation();
  }

  // ---- Reports

  private get canReport(): boolean {
    return acquisitionSource.value === AcquisitionSource.PaidAd && hasPrivacyConsent();
  }

  /** Reports the first start, and remembers when the service has accepted that report. */
  private reportActivation(): void {
    this.sendReport('active', (reply) => {
      if (reply.status === REPORT_ACCEPTED_STATUS) isActivationReported.value = true;
    });
  }

  private startCountingPlayTime(): void {
    interfaceClock.loop(SECOND_MS, this, this.gameTime);
  }

  /** Called every second. Counts the play time of all visits, and reports it after `REPORTED_PLAY_MINUTES`. */
  private gameTime(): void {
    if (!this.canReport || playSeconds.value >= MAX_COUNTED_PLAY_SECONDS) {
      interfaceClock.clear(this, this.gameTime);
      return;
    }
    const seconds = playSeconds.value + 1;
    playSeconds.value = seconds;
    const reachedMinutes = REPORTED_PLAY_MINUTES.find((minutes) => seconds === minutes * SECONDS_PER_MINUTE);
    if (reachedMinutes) this.sendReport(`time${reachedMinutes}`);
  }

  /** Counts an event, and reports it at each milestone. After the last one, the event is no longer counted. */
  private countEvent(event: CountedEvent): void {
    if (!this.canReport) return;
    const { action, milestones } = EVENT_REPORTS[event];
    const count = savedReportData.value[event] + 1;
    if (count > Math.max(...milestones)) return;
    savedReportData.value = { ...savedReportData.value, [event]: count };
    if (milestones.includes(count)) this.sendReport(`${action}${count}`);
  }

  private sendReport(action: string, onReply?: OnReply): void {
    const { imei, oaid } = savedReportData.value;
    const form = { pkg: settings.reportPackage, imei, oaid, action, APPID: `C${this.appId}` };
    postForm(settings.reportUrl, form, onReply);
  }
}

/** Reads the stored counts and ids, and ignores invalid values. */
function readSavedReportData(): typeof NEW_REPORT_DATA {
  const storedFields = parseJsonObject(getItemString(REPORT_DATA_KEY, ''));
  const validFields = Object.entries(storedFields).filter(
    ([name, value]) => typeof value === typeof Reflect.get(NEW_REPORT_DATA, name),
  );
  return { ...NEW_REPORT_DATA, ...Object.fromEntries(validFields) };
}

type OnReply = (reply: Readonly<Record<string, unknown>>) => void;

/** Sends a form and passes on the JSON reply. Failures are only logged. */
function postForm(url: string, form: Record<string, string>, onReply: OnReply = () => {}): void {
  // Some runtimes don't set this header themselves.
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  fetchText(url, { method: 'POST', headers, body: new URLSearchParams(form) })
    .then((text) => {
      // Meanwhile, the player may have cleared all data, and with it the consent.
      if (hasPrivacyConsent()) onReply(parseJsonObject(text));
    })
    .catch((error: unknown) => console.log('no answer to a report', error));
}

/** Some runtimes have no `crypto.randomUUID`. */
function randomUuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (placeholder) => {
    const digit = Math.floor(Math.random() * 16);
    // The format only allows 8, 9, a and b in place of the y.
    return (placeholder === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}
