import type { AdId, AdRecord, AdRuntime, NativeAd } from '../runtime/AdRuntime.ts';

/** Simulates native ads that we draw ourselves, and logs what is reported about them. */
export class FakeNativeAds implements AdRuntime {
  readonly log: string[] = [];
  private readonly loadListeners: ((ads?: readonly AdRecord[]) => void)[] = [];

  readonly createNativeAd = ({ adUnitId }: AdId): NativeAd => ({
    load() {},
    onLoad: (listener) => this.loadListeners.push((adList) => listener({ adList })),
    onError() {},
    offError() {},
    reportAdShow: ({ adId }) => this.log.push(`show ${adId}`),
    reportAdClick: ({ adId }) => this.log.push(`click ${adId}`),
    destroy: () => this.log.push(`free ${adUnitId}`),
  });

  /** Replies to a request. The first one has number 0. */
  answerRequest(request: number, ...ads: readonly AdRecord[]): void {
    this.loadListeners[request]?.(ads);
  }
}
