import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import { NativeBridge } from '../../NativeBridge.ts';
import { parseJsonObject } from '../../records.ts';
import { appShell } from '../../shell/ShellRuntime.ts';
import { NO_VIDEO_MESSAGE } from '../../texts.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { BaseAdSdk } from '../BaseAdSdk.ts';
import { NativeAdType } from '../NativeAdType.ts';

declare global {
  /** The HarmonyOS shell calls this function with its messages. */
  var onShellMessage: ((text: string) => void) | undefined;
}

const VIDEO_REQUEST_INTERVAL_MS = 3000;
const LOGIN_SUCCESS_CODE = 0;
const LOGIN_CANCELLED_CODE = -2;

enum OhosMsgType {
  RewardLoadCall = 1001,
  RewardCall = 1002,
  LoginCall = 2001,
  SplashADShow = 3001,
  SplashADClose = 3002,
}

interface PlayingVideo {
  readonly gate: VideoGate;
  /** Whether the music continues afterwards. */
  readonly resumesMusic: boolean;
}

/** Ads of the HarmonyOS shell. Requests are messages to the shell; its replies arrive in one global function. */
export class OhosAdSdk extends BaseAdSdk {
  private isVideoLoaded = false;
  private currentVideo: PlayingVideo | null = null;

  constructor() {
    super('ohos', '鸿蒙');
    globalThis.onShellMessage = (text) => this.handleShellMessage(text);
  }

  protected override dataLoadComplete(): void {
    appShell()?.sendSync('GameServiceInit', '');
  }

  override showSplash(): void {
    this.whenConfigured(() => {
      const { splash } = this.adData;
      if (!splash) return;
      stopAllSounds();
      appShell()?.sendSync('showSplash', splash, (reply) => console.log('showSplash', reply));
    });
  }

  override showBanner(): void {
    const [id] = this.adData.banner ?? [];
    if (id) appShell()?.sendSync('showBanner', id);
  }

  override showInsert(): void {
    const [id] = this.adData.insert ?? [];
    if (id) appShell()?.sendSync('showInsert', id);
  }

  /** Shows an interstitial instead of a native ad, but not during a game. */
  override showNative(kind: NativeAdType): void {
    if (kind !== NativeAdType.Other) this.showInsert();
  }

  override createRewardVideo(): void {
    this.whenConfigured(() => this.requestVideo());
  }

  /** Asks the shell to load a video. Repeats this until a video has loaded. */
  private requestVideo(): void {
    const { video } = this.adData;
    if (!video || this.isVideoLoaded) return;
    appShell()?.sendSync('createRewardVideo', video);
    interfaceClock.once(VIDEO_REQUEST_INTERVAL_MS, this, this.requestVideo);
  }

  override playVideo(gate: VideoGate, resumesMusic: boolean): void {
    if (this.isVideoLoaded) {
      this.startVideo({ gate, resumesMusic });
      return;
    }
    // Loads a video for the next attempt.
    this.createRewardVideo();
    Tips.showTips(NO_VIDEO_MESSAGE);
    gate.reportOutcome(VideoOutcome.Failed);
  }

  /** Shows the loaded video. The shell sends the message `RewardCall` at its end, unless something goes wrong. */
  private startVideo(video: PlayingVideo): void {
    this.isVideoLoaded = false;
    this.currentVideo = video;
    video.gate.expectVideo({ onMissingOutcome: () => this.endVideo(VideoOutcome.ClosedEarly) });
    stopAllSounds();
    const onError = (): void => this.endVideo(VideoOutcome.Failed);
    attempt(() => appShell()?.sendSync('showRewardVideo', ''), onError);
  }

  private handleShellMessage(text: string): void {
    const { type, code } = parseJsonObject(text);
    console.log('收到鸿蒙回调：', type, code);
    switch (type) {
      case OhosMsgType.LoginCall:
        handleLoginResult(code);
        break;
      case OhosMsgType.RewardLoadCall:
        this.isVideoLoaded = true;
        // Stops the repeated requests.
        interfaceClock.clear(this, this.requestVideo);
        break;
      case OhosMsgType.RewardCall:
        this.endVideo(typeof code === 'number' ? code : VideoOutcome.Failed);
        break;
      case OhosMsgType.SplashADShow:
        stopAllSounds();
        break;
      case OhosMsgType.SplashADClose:
        SoundMgr.instance.resumeMusic();
        break;
    }
  }

  /** Returns to the game after a video. */
  private endVideo(outcome: VideoOutcome): void {
    // Take the ended video out first, because the shell may already answer while the next one is requested.
    const endedVideo = this.currentVideo;
    this.currentVideo = null;
    // The game may ask for the next video as soon as it gets the outcome.
    this.createRewardVideo();
    if (endedVideo) returnToGame(endedVideo, outcome);
  }
}

function returnToGame({ gate, resumesMusic }: PlayingVideo, outcome: VideoOutcome): void {
  gate.reportVideoClosed();
  if (resumesMusic) SoundMgr.instance.resumeMusic();
  gate.reportOutcome(outcome);
}

function handleLoginResult(code: unknown): void {
  if (code === LOGIN_SUCCESS_CODE) EventBus.Send(NativeBridge.OhosLoginSuccess);
  else if (code === LOGIN_CANCELLED_CODE) Tips.showTips('登录已取消，请重新登录');
  else Tips.showTips('登录失败，请稍后再试');
}

function stopAllSounds(): void {
  SoundMgr.instance.stopMusic();
  SoundMgr.instance.stopAllSound();
}
