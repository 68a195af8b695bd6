import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';
import { TtAdSdk } from './TtAdSdk.ts';

const BANNER_HEIGHT = 100;

/** WeChat: as Douyin, but nothing waits until it has loaded. */
export class WxAdSdk extends TtAdSdk {
  protected override readonly bannerStartMode = 'show';
  protected override readonly insertStartMode = 'show';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'wx');
  }

  /** At the top until its size is known. As wide as a phone held upright: the buttons of a game lie on either side. */
  protected override bannerOptions(id: string): BannerOptions {
    const { width, height } = screenSize();
    return {
      adUnitId: id,
      style: { left: 0, top: 0, width: Math.min(width, height), height: BANNER_HEIGHT },
    };
  }
}
