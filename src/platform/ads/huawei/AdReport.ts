import { fetchText } from '#core/fetchText';
import { interfaceClock, storage } from '#engine';
import { parseRecord } from '../../records.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { settings } from '../../settings.ts';

const COUNTS_KEY = 'adreport';
const PLAY_TIME_KEY = 'adreporttime';
/** '1' for a player whom paid media brought, '2' for any other. */
const PAID_KEY = 'ismailiang';
/** '1' once the activation has been taken. */
const ACTIVE_KEY = 'oppoactive';

const SECOND_MS = 1000;
const MINUTE = 60;
const REPORTED_MINUTES = [1, 5, 10, 15, 20, 25, 30];
const LONGEST_SECONDS = 1810;

/** What is counted, and at which counts a report goes out. The last one ends the counting. */
const EVENTS = {
  level_num: { action: 'L', at: [1, 2, 3, 4, 5] },
  video_num: { action: 'video', at: [1, 2, 3, 4, 5] },
  screen_num: { action: 'screen', at: [2, 4, 6, 8, 10] },
  click_num: { action: 'click', at: [1, 2, 3, 4, 5, 6] },
} as const;

type Counter = keyof typeof EVENTS;

/**
 * Tells the makers' own service how players play whom paid media brought: their first start, their play time and
 * a few counts. About all others it tells nothing. Neither ids nor replies get into the log.
 */
export class AdReport {
  private appId = '';
  private isPaid = false;
  private counts: Record<Counter, number> = { level_num: 0, video_num: 0, screen_num: 0, click_num: 0 };
  private imei = '';
  private oaid = '';

  constructor(private readonly runtime: MiniGameRuntime) {}

  /** Only with the player's consent. */
  init(appId: string): void {
    if (!settings.reportUrl) return;
    this.appId = appId;
    this.load();
    if (this.oaid) this.findOutWhetherPaid();
    else this.identify();
  }

  videoUpdate(): void {
    this.count('video_num');
  }
  screenUpdate(): void {
    this.count('screen_num');
  }
  clickUpdate(): void {
    this.count('click_num');
  }
  levelUpdate(): void {
    this.count('level_num');
  }

  // ---- Who it is

  /** The runtime's advertising id; two random ones where there is none. */
  private identify(): void {
    const useIds = (oaid: string, imei: string): void => {
      this.oaid = oaid;
      this.imei = imei;
      this.save();
      this.findOutWhetherPaid();
    };
    const makeIds = (): void => useIds(randomUuid(), randomUuid());
    const success = ({ oaid }: { oaid?: string }): void => (oaid ? useIds(oaid, oaid) : makeIds());
    if (this.runtime.getOAID) this.runtime.getOAID({ success, fail: makeIds });
    else makeIds();
  }

  /** Asked at every start until there is a clear answer. */
  private findOutWhetherPaid(): void {
    const known = storage.read(PAID_KEY);
    if (known) this.begin(known);
    else if (settings.paidMediaUrl)
      post(settings.paidMediaUrl, { pkg: settings.reportPackage }, ({ code }) => {
        if (typeof code !== 'number') return;
        const answer = code === 1 ? '1' : '2';
        storage.write(PAID_KEY, answer);
        this.begin(answer);
      });
  }

  private begin(answer: string): void {
    this.isPaid = answer === '1';
    if (!this.isPaid) return;
    interfaceClock.loop(SECOND_MS, this, this.gameTime);
    if (storage.read(ACTIVE_KEY) === '1') return;
    this.send('active', ({ status }) => {
      if (status === 1) storage.write(ACTIVE_KEY, '1');
    });
  }

  // ---- What it tells

  /** One more second of play, over all runs. */
  private gameTime(): void {
    const seconds = Number(storage.read(PLAY_TIME_KEY) ?? 0) + 1;
    if (seconds > LONGEST_SECONDS) {
      interfaceClock.clear(this, this.gameTime);
      return;
    }
    storage.write(PLAY_TIME_KEY, String(seconds));
    if (REPORTED_MINUTES.includes(seconds / MINUTE)) this.send(`time${seconds / MINUTE}`);
  }

  private count(counter: Counter): void {
    const at: readonly number[] = EVENTS[counter].at;
    const count = this.counts[counter] + 1;
    if (!this.isPaid || count > Math.max(...at)) return;
    this.counts[counter] = count;
    this.save();
    if (at.includes(count)) this.send(`${EVENTS[counter].action}${count}`);
  }

  private send(action: string, onReply?: OnReply): void {
    const { appId, imei, oaid } = this;
    post(
      settings.reportUrl,
      { pkg: settings.reportPackage, imei, oaid, action, APPID: `C${appId}` },
      onReply,
    );
  }

  // ---- What it keeps

  private load(): void {
    const stored = parseRecord(storage.read(COUNTS_KEY) ?? '');
    for (const counter of ['level_num', 'video_num', 'screen_num', 'click_num'] as const) {
      const count = stored[counter];
      if (typeof count === 'number') this.counts[counter] = count;
    }
    if (typeof stored.imei === 'string') this.imei = stored.imei;
    if (typeof stored.oaid === 'string') this.oaid = stored.oaid;
  }

  private save(): void {
    storage.write(COUNTS_KEY, JSON.stringify({ ...this.counts, imei: this.imei, oaid: this.oaid }));
  }
}

type OnReply = (reply: Readonly<Record<string, unknown>>) => void;

/** A form, and the JSON object that comes back. A failure tells nobody: the next start asks again. */
function post(url: string, form: Record<string, string>, onReply: OnReply = () => {}): void {
  // Not every runtime tells by itself that this is a form.
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  fetchText(url, { method: 'POST', headers, body: new URLSearchParams(form) })
    .then((text) => onReply(parseRecord(text)))
    .catch((error: unknown) => console.log('no answer to a report', error));
}

/** Not every runtime makes them itself. */
function randomUuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}
