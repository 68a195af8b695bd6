import type { AdId, AdRecord, AdRuntime, NativeAd } from '../runtime/AdRuntime.ts';

/** The native ads of a runtime that leaves the drawing to the package. It notes what becomes of them. */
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

  /** Answers one request, by its number from 0 on. */
  answer(request: number, ...ads: readonly AdRecord[]): void {
    this.loadListeners[request]?.(ads);
  }
}
