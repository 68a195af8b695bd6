/*
 * Forwards ad requests to the Android shell through `NativeBridge`, taking ids from the loaded
 * config. A table keyed by platform holds what differs between shells, and the constructor picks
 * one entry that the methods consult later. Video outcomes travel back through the gate.
 */
import { NativeBridge } from '../../NativeBridge.ts';
import { PlatformType } from '../../PlatformType.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { GatedAdSdk } from '../GatedAdSdk.ts';

/** Differences between the Android shells. */
interface ShellAdOptions {
  readonly configSectionKey: string;
  /** Whether the start window starts the ad service of this shell, through `initSDK`. */
  readonly startWindowStartsAdService?: boolean;
  readonly splashAdMethod?: string;
  readonly hasIconAd?: boolean;
  /** Whether an interstitial is shown with every native ad. */
  readonly showsInterstitialWithNativeAd?: boolean;
}

/**
 * `satisfies` checks the entries but keeps their exact keys, so `ShellWithAds` covers just the
 * platforms listed here. A new entry extends both that type and `hasShellAds`.
 */
const adOptionsByShell = {
  [PlatformType.VivoApk]: { configSectionKey: 'vivoApk', hasIconAd: true },
  [PlatformType.OppoApk]: { configSectionKey: 'oppoApk' },
  [PlatformType.HwApk]: { configSectionKey: 'hwApk', startWindowStartsAdService: true },
  [PlatformType.XmApk]: { configSectionKey: 'xmApk' },
  [PlatformType.Apk11]: { configSectionKey: 'apk11', splashAdMethod: 'addSplashAD' },
  [PlatformType.HonorApk]: { configSectionKey: 'ryApk', showsInterstitialWithNativeAd: true },
} satisfies Partial<Record<PlatformType, ShellAdOptions>>;

export type ShellWithAds = keyof typeof adOptionsByShell;

/** Ads of an Android shell, which shows them itself. Always uses the first id. */
export class ApkAdSdk extends GatedAdSdk {
  private readonly options: ShellAdOptions;

  constructor(shell: ShellWithAds) {
    super(adOptionsByShell[shell].configSectionKey);
    // Assigned after `super` returns, so nothing that runs during the base constructor may read
    // `options`.
    this.options = adOptionsByShell[shell];
  }

  protected override dataLoadComplete(): void {
    if (!this.options.startWindowStartsAdService) NativeBridge.initBUAdSDK(this.AppId, this.adData.mediaId);
  }

  override showSplash(): void {
    const { splash } = this.adData;
    if (splash) NativeBridge.showSplashAd(splash, this.options.splashAdMethod);
  }

  override showBanner(): void {
    // A missing list and an empty one both leave `id` undefined, and then nothing is sent to the
    // shell.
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

  /**
   * The interstitial doesn't depend on the native id: on `HonorApk` it is requested even if the
   * list is empty.
   */
  protected showNativeAd([id]: readonly string[]): void {
    if (id) NativeBridge.showNativeAD(id);
    if (this.options.showsInterstitialWithNativeAd) this.showInsert();
  }

  /** Without a video id, the player gets the reward at once. */
  override playVideo(gate: VideoGate): void {
    this.whenConfigured(() => {
      const { video } = this.adData;
      // The shell's `code` reaches the gate unchanged as the outcome, so its numbers have to match
      // `VideoOutcome`.
      if (video) NativeBridge.ads(video, gate, ({ code }) => gate.reportOutcome(code), gate);
      else gate.reportOutcome(VideoOutcome.Watched);
    });
  }
}

/**
 * Narrows the type, so a caller can pass the checked platform straight to the `ApkAdSdk`
 * constructor.
 */
export function hasShellAds(platform: PlatformType): platform is ShellWithAds {
  return platform in adOptionsByShell;
}
