import { screenSize } from './screenSize.ts';

/** The usual height of a banner as a fraction of its width. */
export const BANNER_HEIGHT_RATIO = 57 / 360;

/** Some runtimes may report sizes in other units. Half of the screen stays free for the game in any case. */
const MAX_SHARE_OF_SCREEN = 1 / 2;

/** The space at the bottom of the screen that the stage leaves free while banners are shown. */
class BannerSpace {
  /** In screen pixels. 0 if there are no banners. */
  height = 0;
  /** Called when the height has changed. */
  onResize = (): void => {};

  /** Called when a banner has appeared. The space stays free until `release()`, even between two banners. */
  reserve(bannerHeight: number): void {
    this.resize(Math.min(bannerHeight, screenSize().height * MAX_SHARE_OF_SCREEN));
  }

  /** Called when there will be no more banners. */
  release(): void {
    this.resize(0);
  }

  private resize(height: number): void {
    if (height === this.height) return;
    this.height = height;
    this.onResize();
  }
}

export const bannerSpace = new BannerSpace();
