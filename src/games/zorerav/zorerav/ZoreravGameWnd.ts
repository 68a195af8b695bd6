/*
 * Sets up the shared platformer window with the views, settings and pop-ups of this game. Unlike
 * the rescue game, it uses the shared player script directly and passes the settings to it.
 */
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { Component } from '#toolkit';
import { PlatformerGameWnd } from '../game/PlatformerGameWnd.ts';
import { ZoreravPlayerScript } from '../game/ZoreravPlayerScript.ts';
import { GameWnd } from '../ui/Zorerav.gen.ts';
import { ZoreravGoWnd, ZoreravPauseWnd, ZoreravResultWnd, ZoreravSaveWnd } from './windows.ts';
import { zoreravConfig } from './zoreravConfig.ts';

export class ZoreravGameWnd extends PlatformerGameWnd {
  constructor() {
    super(GameWnd, zoreravConfig, {
      pause: ZoreravPauseWnd,
      result: ZoreravResultWnd,
      offerCheckpoint: ZoreravSaveWnd,
      goToCheckpoint: ZoreravGoWnd,
    });
    // Has to follow super(), because `this` can't be used before it.
    this.nativeAd = NativeAdType.Other;
  }

  protected initPlayer(child: Component): ZoreravPlayerScript {
    return child.addScript(new ZoreravPlayerScript(zoreravConfig));
  }
}
