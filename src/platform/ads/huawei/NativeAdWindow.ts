import { EventBus } from '#core/EventBus';
import { interfaceClock } from '#engine';
import { uiRoot } from '#toolkit';
import type { NativeAdContent } from '../../runtime/AdRuntime.ts';
import { NativeAdUiBinder, NativeWin } from '../../ui/NativeAd.gen.ts';
import { AdPicture } from './AdPicture.ts';

export interface NativeAdWindowOptions {
  /** Returns the latest content of the ad. */
  currentAd(): NativeAdContent | null;
  onClick(): void;
  onClose(): void;
}

/** A native ad over the whole game. It closes when the player presses it or its close button. */
export class NativeAdWindow {
  private readonly view: NativeWin;
  private picture: AdPicture | null = null;

  constructor(private readonly options: NativeAdWindowOptions) {
    NativeAdUiBinder.bindAll();
    this.view = NativeWin.createInstance();
    const { m_actionBtn, m_closeBtn, m_image } = this.view.m_panel;
    m_closeBtn.onClick = () => this.closeAndNotify(options.onClose);
    m_actionBtn.onClick = () => this.closeAndNotify(options.onClick);
    m_image.onClick = () => this.closeAndNotify(options.onClick);
    this.showAd();
    m_actionBtn.visible = m_actionBtn.text !== '';
    this.coverGame();
    EventBus.On(EventBus.PLAT_HIDE, this, this.close);
    EventBus.On(EventBus.NATIVE_AD_REFRESH, this, this.showAd);
  }

  /** Opens the window over the whole screen. */
  private coverGame(): void {
    // The game may be paused, but the window must still work.
    this.view.clock = interfaceClock;
    uiRoot.addChild(this.view);
    this.view.setSize(uiRoot.width, uiRoot.height);
    uiRoot.pin(this.view, 'stretch', 'stretch');
  }

  close(): void {
    EventBus.offAllCaller(this);
    this.view.dispose();
  }

  private closeAndNotify(notify: () => void): void {
    this.close();
    notify();
  }

  /** Shows the latest texts and picture of the ad. */
  private showAd(): void {
    const ad = this.options.currentAd();
    if (!ad) return;
    const { m_actionBtn, m_image, m_source, m_title } = this.view.m_panel;
    m_title.text = ad.title ?? '';
    m_source.text = ad.source ?? '';
    m_actionBtn.text = ad.clickBtnTxt ?? '';
    const [url] = ad.imgUrlList ?? [];
    this.picture?.dispose();
    this.picture = url ? new AdPicture(url, m_image.width, m_image.height) : null;
    if (this.picture) m_image.addChild(this.picture);
  }
}
