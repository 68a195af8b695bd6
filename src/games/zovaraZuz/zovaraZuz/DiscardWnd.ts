import { NativeAdType } from '#platform/ads/NativeAdType';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { discard } from '../ui/ZovaraZuz.gen.ts';
import { effectTextOf, nameOf, pictureUrlOf } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** Shows an entry of the bag. The player chooses a number with the slider and discards that many. */
export class DiscardWnd extends BaseWindow<discard, { readonly Data: BagEntry }> {
  /** Whether the next tap on the button discards the goods. */
  private awaitsConfirmation = false;

  constructor() {
    super(discard, {
      isFullWindow: true,
      closeDispose: true,
      pausesGame: true,
      nativeAd: NativeAdType.Other,
    });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_pauseBtn);
    this.addButton(this.view.m_btn, () => this.onPressDiscard());
    this.view.m_Slider1.listen('change', this, () => this.setAwaitsConfirmation(false));
  }

  /** At first, the slider is set to the whole entry. */
  protected override onShow(): void {
    super.onShow();
    const entry = this.uiOpenData?.Data;
    if (!entry) return;
    const { m_lable: picture, m_name, m_title: effectText, m_Slider1: countSlider } = this.view;
    picture.icon = pictureUrlOf(entry);
    m_name.text = nameOf(entry);
    effectText.text = effectTextOf(entry);
    countSlider.max = entry.count;
    countSlider.value = entry.count;
    this.setAwaitsConfirmation(false);
  }

  private onPressDiscard(): void {
    if (isDoublePress(this)) return;
    if (this.awaitsConfirmation) this.discard();
    else this.setAwaitsConfirmation(true);
  }

  /** The button first shows what will be discarded. After one tap, it asks for a second one. */
  private setAwaitsConfirmation(isAwaited: boolean): void {
    this.awaitsConfirmation = isAwaited;
    const { m_btn: discardButton, m_name, m_Slider1: countSlider } = this.view;
    discardButton.text = isAwaited ? '再点一次就丢掉' : `丢弃${m_name.text}×${countSlider.value}`;
  }

  private discard(): void {
    const entry = this.uiOpenData?.Data;
    const { m_Slider1: countSlider } = this.view;
    if (entry) ZovaraZuzData.inst.useProp(entry.id, entry.type, countSlider.value);
    this.close();
  }
}
