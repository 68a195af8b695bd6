import { BANNER_HEIGHT_RATIO } from '../bannerSpace.ts';

/** Size of the shell's view in native pixels. 0 until the shell has sent it. */
export const nativeViewSize = { width: 0, height: 0 };

export function shorterSideOfNativeView(): number {
  return Math.min(nativeViewSize.width, nativeViewSize.height);
}

/** Size of the shell's banners in native pixels. */
export function nativeBannerSize(): { width: number; height: number } {
  const width = shorterSideOfNativeView();
  return { width, height: width * BANNER_HEIGHT_RATIO };
}
