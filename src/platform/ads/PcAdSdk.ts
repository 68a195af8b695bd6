import type { VideoGate } from '../VideoGate.ts';
import { VideoOutcome } from '../VideoGate.ts';
import { BaseAdSdk } from './BaseAdSdk.ts';
import { NativeAdType } from './NativeAdType.ts';

/** For browsers, which have no ads. Only logs them, and every rewarded video counts as watched. */
export class PcAdSdk extends BaseAdSdk {
  constructor() {
    super('pc');
  }

  override playVideo(gate: VideoGate): void {
    gate.reportOutcome(VideoOutcome.Watched);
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
