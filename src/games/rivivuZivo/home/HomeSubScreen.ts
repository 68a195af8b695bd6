import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import type { Component, Controller } from '#toolkit';
import type { SavedPlayer } from '../SavedPlayer.ts';
import type { RoleData } from './playerOf.ts';
import { playerOf } from './playerOf.ts';

type SubScreenView = Component & {
  readonly m_closeBtn: DisplayObject;
  readonly m_ground: { readonly m_roleIndex: Controller };
};

/** Base class of the full-screen windows that are opened from the home screen. */
export abstract class HomeSubScreen<View extends SubScreenView> extends GameScreen<View, RoleData> {
  constructor(view: ViewClass<View>) {
    super(view, { nativeAd: NativeAdType.Other });
  }

  protected get player(): SavedPlayer {
    return playerOf(this.uiOpenData);
  }
  /** Shows the player's current data. Called whenever the window opens. */
  protected abstract updateContent(): void;

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
  }

  protected override onShow(): void {
    super.onShow();
    const roleIndex = this.uiOpenData?.roleIndex;
    // Page 0 belongs to the single-player mode.
    this.view.m_ground.m_roleIndex.selectedIndex = roleIndex === undefined ? 0 : roleIndex + 1;
    this.updateContent();
  }
}
