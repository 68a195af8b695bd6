import { NativeBridge } from '../../NativeBridge.ts';
import { PlatformType } from '../../PlatformType.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { GatedAdSdk } from '../GatedAdSdk.ts';

/** What an Android shell does in its own way. */
interface ShellTraits {
  readonly section: string;
  /** The start window starts the ad service of this shell, after its own. */
  readonly startsLater?: boolean;
  readonly splashMethod?: string;
  readonly hasIcon?: boolean;
  /** An interstitial goes with every native ad. */
  readonly insertWithNative?: boolean;
}

const shells = {
  [PlatformType.VivoApk]: { section: 'vivoApk', hasIcon: true },
  [PlatformType.OppoApk]: { section: 'oppoApk' },
  [PlatformType.HwApk]: { section: 'hwApk', startsLater: true },
  [PlatformType.XmApk]: { section: 'xmApk' },
  [PlatformType.Apk11]: { section: 'apk11', splashMethod: 'addSplashAD' },
  [PlatformType.HonorApk]: { section: 'ryApk', insertWithNative: true },
} satisfies Partial<Record<PlatformType, ShellTraits>>;

export type ShellWithAds = keyof typeof shells;

/** An Android shell shows the ads itself: the requests go to it through the bridge, always with the first id. */
export class ApkAdSdk extends GatedAdSdk {
  private readonly traits: ShellTraits;

  constructor(shell: ShellWithAds) {
    super(shells[shell].section);
    this.traits = shells[shell];
  }

  protected override dataLoadComplete(): void {
    if (!this.traits.startsLater) NativeBridge.initBUAdSDK(this.AppId, this.adData.mediaId);
  }

  override showSplash(): void {
    const { splash } = this.adData;
    if (splash) NativeBridge.showSplashAd(splash, this.traits.splashMethod);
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
    if (this.traits.hasIcon) NativeBridge.showIconAd('');
  }

  protected showNativeAd([id]: readonly string[]): void {
    if (id) NativeBridge.showNativeAD(id);
    if (this.traits.insertWithNative) this.showInsert();
  }

  /** A shell without videos pays at once. */
  override playVideo(gate: VideoGate): void {
    this.whenConfigured(() => {
      const { video } = this.adData;
      if (video) NativeBridge.ads(video, gate, ({ code }) => gate.answer(code), gate);
      else gate.answer(VideoOutcome.Watched);
    });
  }
}

export function hasShellAds(platform: PlatformType): platform is ShellWithAds {
  return platform in shells;
}
