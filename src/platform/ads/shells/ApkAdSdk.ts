import { NativeBridge } from '../../NativeBridge.ts';
import { PlatformType } from '../../PlatformType.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { GatedAdSdk } from '../GatedAdSdk.ts';

/** Differences between the Android shells. */
interface ShellOptions {
  readonly configSection: string;
  /** Whether the start window starts the ad service of this shell, through `initSDK`. */
  readonly isStartedByStartWindow?: boolean;
  readonly splashMethod?: string;
  readonly hasIconAd?: boolean;
  /** Whether an interstitial is shown with every native ad. */
  readonly showsInsertWithNative?: boolean;
}

const optionsByShell = {
  [PlatformType.VivoApk]: { configSection: 'vivoApk', hasIconAd: true },
  [PlatformType.OppoApk]: { configSection: 'oppoApk' },
  [PlatformType.HwApk]: { configSection: 'hwApk', isStartedByStartWindow: true },
  [PlatformType.XmApk]: { configSection: 'xmApk' },
  [PlatformType.Apk11]: { configSection: 'apk11', splashMethod: 'addSplashAD' },
  [PlatformType.HonorApk]: { configSection: 'ryApk', showsInsertWithNative: true },
} satisfies Partial<Record<PlatformType, ShellOptions>>;

export type ShellWithAds = keyof typeof optionsByShell;

/** Ads of an Android shell, which shows them itself. Always uses the first id. */
export class ApkAdSdk extends GatedAdSdk {
  private readonly options: ShellOptions;

  constructor(shell: ShellWithAds) {
    super(optionsByShell[shell].configSection);
    this.options = optionsByShell[shell];
  }

  protected override dataLoadComplete(): void {
    if (!this.options.isStartedByStartWindow) NativeBridge.initBUAdSDK(this.AppId, this.adData.mediaId);
  }

  override showSplash(): void {
    const { splash } = this.adData;
    if (splash) NativeBridge.showSplashAd(splash, this.options.splashMethod);
  }

  override showBanner(): void {
    const [id] = this.adData.banner ?? [];
    if (id) NativeBridge.showBannerAd(id);
  }

  override hideBanner(): void {
    NativeBridge.hideBannerAd();
  }

  override showInsert(): void {
    const [id] = this.adData.insert ?? [];
    if (id) NativeBridge.showInsertAd(id);
  }

  override showIcon(): void {
    if (this.options.hasIconAd) NativeBridge.showIconAd('');
  }

  protected showNativeAd([id]: readonly string[]): void {
    if (id) NativeBridge.showNativeAD(id);
    if (this.options.showsInsertWithNative) this.showInsert();
  }

  /** Without a video id, the player gets the reward at once. */
  override playVideo(gate: VideoGate): void {
    this.whenConfigured(() => {
      const { video } = this.adData;
      if (video) NativeBridge.ads(video, gate, ({ code }) => gate.reportOutcome(code), gate);
      else gate.reportOutcome(VideoOutcome.Watched);
    });
  }
}

export function hasShellAds(platform: PlatformType): platform is ShellWithAds {
  return platform in optionsByShell;
}
