import type { RequestCallbacks } from './MiniGameRuntime.ts';

type Listener<Value> = (value: Value) => void;

/** The id of an ad. Its field name depends on the version of the runtime. */
export interface AdIdOptions {
  adUnitId?: string;
  posId?: string;
}

export interface AdStyle {
  left?: number;
  top?: number;
  width?: number;
  height?: number;
}

// Methods of these objects are not optional, because `guarded` replaces missing ones.

export interface VideoAd {
  load(): unknown;
  show(): unknown;
  onLoad(listener: () => void): void;
  onError(listener: Listener<unknown>): void;
  /** Removes this listener, or all of them if there is no argument. */
  offError(listener?: Listener<unknown>): void;
  onClose(listener: Listener<{ isEnded?: boolean } | undefined>): void;
  offClose(listener: Listener<{ isEnded?: boolean } | undefined>): void;
}

export interface BannerSize {
  readonly width?: number;
  readonly height?: number;
}

export interface BannerAd {
  readonly style?: AdStyle;
  show(): unknown;
  destroy(): void;
  onLoad(listener: () => void): void;
  onError(listener: Listener<unknown>): void;
  onResize(listener: Listener<BannerSize | undefined>): void;
  offResize(listener: Listener<BannerSize | undefined>): void;
}

export interface InterstitialAd {
  load(): unknown;
  show(): unknown;
  destroy(): void;
  onLoad(listener: () => void): void;
  onError(listener: Listener<unknown>): void;
  onClose(listener: () => void): void;
}

/** A native ad that the runtime draws. */
export interface CustomAd {
  show(): unknown;
  destroy(): void;
  onError(listener: Listener<unknown>): void;
}

/** The content of a native ad that we draw. */
export interface NativeAdContent {
  readonly adId: string | number;
  readonly title?: string;
  readonly source?: string;
  readonly clickBtnTxt?: string;
  readonly imgUrlList?: readonly string[];
}

export interface NativeAd {
  load(): unknown;
  onLoad(listener: Listener<{ adList?: readonly NativeAdContent[] } | undefined>): void;
  onError(listener: Listener<unknown>): void;
  offError(listener?: Listener<unknown>): void;
  reportAdShow(ad: { adId: string }): void;
  reportAdClick(ad: { adId: string }): void;
  destroy(): void;
}

/** The methods that create ads. They may be missing or return undefined. */
export interface AdRuntime {
  createRewardedVideoAd?(options: AdIdOptions): VideoAd | undefined;
  createBannerAd?(options: AdIdOptions & { adIntervals?: number; style?: AdStyle }): BannerAd | undefined;
  createInterstitialAd?(options: AdIdOptions & { style?: AdStyle }): InterstitialAd | undefined;
  createCustomAd?(options: AdIdOptions & { style?: AdStyle }): CustomAd | undefined;
  createNativeAd?(options: AdIdOptions & RequestCallbacks): NativeAd | undefined;
}
