import { EventBus } from '#core/EventBus';
import { interfaceClock } from '#engine';
import { uiRoot } from '#toolkit';
import type { AdRecord } from '../../runtime/AdRuntime.ts';
import { NativeAdUiBinder, NativeWin } from '../../ui/NativeAd.gen.ts';
import { AdPicture } from './AdPicture.ts';

export interface NativeAdEvents {
  /** The ad as it is now. */
  current(): AdRecord | null;
  clicked(): void;
  closed(): void;
}

/** A native ad over everything else, until the player closes it or follows it. */
export class NativeAdWindow {
  private readonly view: NativeWin;
  private picture: AdPicture | null = null;

  constructor(private readonly events: NativeAdEvents) {
    NativeAdUiBinder.bindAll();
    this.view = NativeWin.createInstance();
    const { m_actionBtn, m_closeBtn, m_image } = this.view.m_panel;
    m_closeBtn.onClick = () => this.leave(events.closed);
    m_actionBtn.onClick = () => this.leave(events.clicked);
    m_image.onClick = () => this.leave(events.clicked);
    this.fill();
    m_actionBtn.visible = m_actionBtn.text !== '';

    // It also shows over a paused game.
    this.view.clock = interfaceClock;
    uiRoot.addChild(this.view);
    this.view.setSize(uiRoot.width, uiRoot.height);
    uiRoot.pin(this.view, 'stretch', 'stretch');
    EventBus.On(EventBus.PLAT_HIDE, this, this.close);
    EventBus.On(EventBus.NATIVE_AD_REFRESH, this, this.fill);
  }

  close(): void {
    EventBus.offAllCaller(this);
    this.view.dispose();
  }

  private leave(tell: () => void): void {
    this.close();
    tell();
  }

  private fill(): void {
    const ad = this.events.current();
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
