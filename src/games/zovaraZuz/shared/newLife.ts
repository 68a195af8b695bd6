import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import type { ClickerFallen, EaterFallen } from '../ui/ZovaraZuz.gen.ts';

/** Until who has fallen is seen no more; then the light comes back. */
const DARK_MS = 1900;
const DAWN_MS = 500;
const DARK = 0.3;
/** Between the boards above and the thumbs below. */
const SHOWN_Y = 400;

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showNewLife(
  view: DisplayObject & { readonly m_Scene: DisplayObject },
  fallen: EaterFallen | ClickerFallen,
): void {
  fallen.touchable = false;
  showOnce(view, fallen, view.width / 2, SHOWN_Y, fallen.m_show);
  dim(view.m_Scene, DARK, DARK_MS);
}

/** The scene steps back for so long. */
export function dim(scene: DisplayObject, alpha: number, ms: number): void {
  scene.alpha = alpha;
  Tween.to(scene, { alpha: 1 }, DAWN_MS, { delay: ms, replace: true });
}
