import type { VideoGate } from '../VideoGate.ts';
import { VideoOutcome } from '../VideoGate.ts';
import { BaseAdSdk } from './BaseAdSdk.ts';
import { NativeAdType } from './NativeAdType.ts';

/** The browser has no ads: it says what would show, and every rewarded video counts as watched at once. */
export class PcAdSdk extends BaseAdSdk {
  constructor() {
    super('pc');
  }

  override playVideo(gate: VideoGate): void {
    gate.answer(VideoOutcome.Watched);
  }

  override showSplash(): void {
    console.log('显示开屏:', this.adData.splash);
  }

  override showBanner(): void {
    console.log('显示banner:', this.adData.banner);
  }

  override showInsert(): void {
    console.log('显示插屏:', this.adData.insert);
  }

  override showNative(kind: NativeAdType): void {
    console.log('显示原生:', NativeAdType[kind]);
  }
}
