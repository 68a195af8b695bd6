/*
 * Shows the weapon shop in its own window. Only closing is handled here; the panel script added to
 * the view lists and sells the weapons for its role.
 */
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { Role } from '../Role.ts';
import { ShopWnd } from '../ui/GameHjmWorld.gen.ts';
import { HjmwDbShopPanel } from './HjmwDbShopPanel.ts';

export class HjmwShopWindow extends GameScreen<ShopWnd> {
  constructor() {
    super(ShopWnd, { pausesGame: true, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.view.addScript(new HjmwDbShopPanel(new Role(0, true)));
  }
}
