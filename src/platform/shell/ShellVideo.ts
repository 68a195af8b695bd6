import { Tips } from '#core/Tips';
import { interfaceClock } from '#engine';
import { NO_VIDEO } from '../texts.ts';
import { VideoCover } from '../VideoCover.ts';
import { answer, callShell } from './bridge.ts';

/** A shell that says nothing about a video for so long has none. */
const LONGEST_LOAD_MS = 20_000;
/** Some shells tell of the reward only after the video has closed. */
const LATE_REWARD_MS = 2000;

/** How a video ended, as its caller hears it. */
export enum ShellVideoEnd {
  NotLoaded = -1,
  Earned = 0,
  ClosedEarly = 1,
  Broken = 2,
}

/** A video of an Android or iOS shell: the game stands still from its first picture until it has closed. */
export class ShellVideo {
  /** Whoever wanted it has been told that there is none. */
  private isTooLate = false;
  private readonly cover = new VideoCover(() => this.end(ShellVideoEnd.ClosedEarly));

  constructor(
    private readonly showMethod: string,
    private readonly closeMethod: string,
  ) {}

  /** Somebody asks for one. */
  expect(): void {
    this.isTooLate = false;
    interfaceClock.clearAll(this);
    interfaceClock.once(LONGEST_LOAD_MS, this, this.giveUp);
  }

  /** It has loaded. */
  start(): void {
    if (this.isTooLate) return;
    interfaceClock.clearAll(this);
    this.cover.begin();
    callShell(this.showMethod, {}, () => this.fail(ShellVideoEnd.Broken));
  }

  /** Its reward is earned, while its last picture may still stand there. */
  earn(): void {
    answer('video', { code: ShellVideoEnd.Earned });
  }

  /** It is over without a reward. Whether anybody waited for it. */
  end(code: ShellVideoEnd): boolean {
    this.letGoOn();
    return answer('video', { code });
  }

  /** Nobody sees a toast for a video that nobody asked for. */
  fail(code: ShellVideoEnd): void {
    if (this.end(code)) Tips.showTips(NO_VIDEO);
  }

  close(): void {
    this.letGoOn();
    callShell(this.closeMethod);
    interfaceClock.once(LATE_REWARD_MS, this, this.end, [ShellVideoEnd.ClosedEarly]);
  }

  private giveUp(): void {
    this.isTooLate = true;
    this.fail(ShellVideoEnd.NotLoaded);
  }

  private letGoOn(): void {
    interfaceClock.clearAll(this);
    this.cover.end();
  }
}

export const rewardVideo = new ShellVideo('showRewardvideoAd', 'closeRewardVideoAd');
export const fullScreenVideo = new ShellVideo('showFullScreenVideoAd', 'closeFullScreenVideoAd');
