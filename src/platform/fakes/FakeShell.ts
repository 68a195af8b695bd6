import { NativeAdStatus, NativeMsgType } from '../shell/NativeMessage.ts';
import type { ShellBridge, ShellOs, ShellRuntime } from '../shell/ShellRuntime.ts';

interface Call {
  readonly method: string;
  readonly params: unknown;
}

/** An app shell that notes what it is asked and answers when the test says so. */
export class FakeShell implements ShellRuntime, ShellBridge {
  calls: Call[] = [];
  /** Tells its platform only when the test does. */
  silent = false;
  /** Whether it tells by itself what becomes of a video that is asked for. */
  answersVideos = true;
  /** Whether there is a video when one is asked for. */
  hasVideo = true;
  private tellGame: (text: string) => void = () => {};

  constructor(
    readonly os: ShellOs,
    private readonly platform?: unknown,
  ) {}

  createBridge(): ShellBridge {
    return this;
  }
  call(method: string, params: object): void {
    this.calls.push({ method, params });
    if (method === 'getPlatformId' && !this.silent)
      this.sendMessage(NativeMsgType.PlatformId, 0, { id: this.platform });
    if (method === 'loadRewardVideoAd' && this.answersVideos) {
      const { ADStatusLoadFailed, ADStatusLoadSuccess } = NativeAdStatus;
      this.sendMessage(NativeMsgType.RewardAd, this.hasVideo ? ADStatusLoadSuccess : ADStatusLoadFailed);
    }
  }
  callWithBack(callback: (text: string) => void): void {
    this.tellGame = callback;
  }
  openWebView(url: string): void {
    this.calls.push({ method: 'openWebView', params: url });
  }
  sendSync(method: string, params: string): void {
    this.calls.push({ method, params });
  }

  sendMessage(type: NativeMsgType, mess?: NativeAdStatus | 0, data?: object): void {
    this.tellGame(JSON.stringify({ type, mess, data }));
  }
  /** What the HarmonyOS shell sends. */
  sendOhosMessage(type: number, code?: number): void {
    globalThis.onShellMessage?.(JSON.stringify({ type, code }));
  }
  get methods(): string[] {
    return this.calls.map(({ method }) => method);
  }
}
