import type { AdIdOptions, AdRuntime, NativeAd, NativeAdContent } from '../runtime/AdRuntime.ts';

/** Simulates native ads that we draw ourselves, and logs what is reported about them. */
export class FakeNativeAds implements AdRuntime {
  readonly log: string[] = [];
  /** Receives the reply to the latest request for each ad id. */
  private readonly loadListeners = new Map<
    string | undefined,
    (adList: readonly NativeAdContent[]) => void
  >();

  readonly createNativeAd = ({ adUnitId }: AdIdOptions): NativeAd => ({
    load() {},
    onLoad: (listener) => this.loadListeners.set(adUnitId, (adList) => listener({ adList })),
    onError() {},
    offError() {},
    reportAdShow: ({ adId }) => this.log.push(`show ${adId}`),
    reportAdClick: ({ adId }) => this.log.push(`click ${adId}`),
    destroy: () => this.log.push(`free ${adUnitId}`),
  });

  /** Replies to the request for this id. */
  sendAds(id: string, ...ads: readonly NativeAdContent[]): void {
    const reply = this.loadListeners.get(id);
    if (!reply) throw new Error(`no native ad ${id} was requested`);
    reply(ads);
  }

  /** Replies that there is no ad for this id. */
  sendNoAd(id: string): void {
    this.sendAds(id);
  }
}
