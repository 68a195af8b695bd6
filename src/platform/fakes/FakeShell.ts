import { NativeAdStatus, NativeMsgType } from '../shell/NativeMessage.ts';
import type { ShellBridge, ShellOs, ShellRuntime } from '../shell/ShellRuntime.ts';

/** In messages that are not about an ad or a login. */
const NO_AD_STATUS = 0;

interface ShellCall {
  readonly method: string;
  readonly params: unknown;
}

/** Simulates an app shell. Records all calls, and replies as the test says. */
export class FakeShell implements ShellRuntime, ShellBridge {
  calls: ShellCall[] = [];
  /** Whether only the test sends the platform number. */
  hidesPlatform = false;
  /** Whether the shell replies to requests for a video by itself. */
  answersVideos = true;
  /** Whether a requested video loads. */
  hasVideo = true;
  private sendToGame: (text: string) => void = () => {};

  constructor(
    readonly os: ShellOs,
    private readonly platform?: unknown,
  ) {}

  createBridge(): ShellBridge {
    return this;
  }
  call(method: string, params: object): void {
    this.calls.push({ method, params });
    switch (method) {
      case 'getPlatformId':
        if (!this.hidesPlatform)
          this.sendMessage(NativeMsgType.PlatformId, NO_AD_STATUS, { id: this.platform });
        break;
      case 'loadRewardVideoAd':
        if (this.answersVideos) this.sendMessage(NativeMsgType.RewardAd, this.videoLoadStatus);
        break;
    }
  }
  private get videoLoadStatus(): NativeAdStatus {
    return this.hasVideo ? NativeAdStatus.ADStatusLoadSuccess : NativeAdStatus.ADStatusLoadFailed;
  }
  callWithBack(callback: (text: string) => void): void {
    this.sendToGame = callback;
  }
  openWebView(url: string): void {
    this.calls.push({ method: 'openWebView', params: url });
  }
  sendSync(method: string, params: string): void {
    this.calls.push({ method, params });
  }

  sendMessage(type: NativeMsgType, status?: NativeAdStatus | typeof NO_AD_STATUS, data?: object): void {
    this.sendToGame(JSON.stringify({ type, mess: status, data }));
  }
  /** Sends a message as the HarmonyOS shell does. */
  sendOhosMessage(type: number, code?: number): void {
    globalThis.onShellMessage?.(JSON.stringify({ type, code }));
  }
  get calledMethods(): string[] {
    return this.calls.map(({ method }) => method);
  }
}
