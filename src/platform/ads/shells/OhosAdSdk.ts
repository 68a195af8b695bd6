import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import { NativeBridge } from '../../NativeBridge.ts';
import { parseRecord } from '../../records.ts';
import { appShell } from '../../shell/ShellRuntime.ts';
import { NO_VIDEO } from '../../texts.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { BaseAdSdk } from '../BaseAdSdk.ts';
import { NativeAdType } from '../NativeAdType.ts';

declare global {
  /** The HarmonyOS shell sends its messages here. */
  var onShellMessage: ((text: string) => void) | undefined;
}

const RETRY_MS = 3000;
const LOGIN_CANCELLED = -2;

enum OhosMsgType {
  RewardLoadCall = 1001,
  RewardCall = 1002,
  LoginCall = 2001,
  SplashADShow = 3001,
  SplashADClose = 3002,
}

/** HarmonyOS: requests are messages to the shell, and its answers come in through one global function. */
export class OhosAdSdk extends BaseAdSdk {
  private videoLoaded = false;
  /** Tells whoever watches a video how it ended. */
  private onVideoEnd: ((code: number) => void) | null = null;

  constructor() {
    super('ohos', '鸿蒙');
    globalThis.onShellMessage = (text) => this.onMessage(text);
  }

  protected override dataLoadComplete(): void {
    appShell()?.sendSync('GameServiceInit', '');
  }

  override showSplash(): void {
    this.whenConfigured(() => {
      const { splash } = this.adData;
      if (!splash) return;
      silence();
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

  /** An interstitial serves in place of native ads; none in the middle of a game. */
  override showNative(kind: NativeAdType): void {
    if (kind !== NativeAdType.Other) this.showInsert();
  }

  /** Asks for a video again and again until the shell has one. */
  override createRewardVideo(): void {
    this.whenConfigured(() => {
      const { video } = this.adData;
      if (!video || this.videoLoaded) return;
      appShell()?.sendSync('createRewardVideo', video);
      interfaceClock.once(RETRY_MS, this, this.createRewardVideo);
    });
  }

  override playVideo(gate: VideoGate, resumeAfter: boolean): void {
    if (!this.videoLoaded) {
      this.createRewardVideo();
      Tips.showTips(NO_VIDEO);
      gate.answer(VideoOutcome.Failed);
      return;
    }
    this.videoLoaded = false;
    this.onVideoEnd = (end) => {
      gate.end();
      if (resumeAfter) SoundMgr.instance.resumeMusic();
      gate.answer(end);
    };
    gate.begin(() => this.endVideo(VideoOutcome.ClosedEarly));
    silence();
    attempt(
      () => appShell()?.sendSync('showRewardVideo', ''),
      () => this.endVideo(VideoOutcome.Failed),
    );
  }

  private onMessage(text: string): void {
    const { type, code } = parseRecord(text);
    console.log('收到鸿蒙回调：', type, code);
    switch (type) {
      case OhosMsgType.LoginCall:
        if (code === 0) EventBus.Send(NativeBridge.OhosLoginSuccess);
        else Tips.showTips(code === LOGIN_CANCELLED ? '登录已取消，请重新登录' : '登录失败，请稍后再试');
        break;
      case OhosMsgType.RewardLoadCall:
        this.videoLoaded = true;
        interfaceClock.clear(this, this.createRewardVideo);
        break;
      case OhosMsgType.RewardCall:
        this.endVideo(typeof code === 'number' ? code : VideoOutcome.Failed);
        break;
      case OhosMsgType.SplashADShow:
        silence();
        break;
      case OhosMsgType.SplashADClose:
        SoundMgr.instance.resumeMusic();
        break;
    }
  }

  /** The next one is on its way before anybody can ask for it. */
  private endVideo(code: number): void {
    const end = this.onVideoEnd;
    this.onVideoEnd = null;
    this.createRewardVideo();
    end?.(code);
  }
}

function silence(): void {
  SoundMgr.instance.stopMusic();
  SoundMgr.instance.stopAllSound();
}
