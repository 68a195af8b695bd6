import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import type { ClickerFallen, EaterFallen } from '../ui/ZovaraZuz.gen.ts';

/** Until who has fallen is seen no more; then the light comes back. */
const DARK_DURATION_MS = 1900;
const FADE_IN_MS = 500;
const DARK_SCENE_ALPHA = 0.3;
/** Between the boards above and the thumbs below. */
const DEFEAT_MESSAGE_Y = 400;

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showRevival(
  view: DisplayObject & { readonly m_Scene: DisplayObject },
  defeatMessage: EaterFallen | ClickerFallen,
): void {
  defeatMessage.touchable = false;
  showOnce(view, defeatMessage, view.width / 2, DEFEAT_MESSAGE_Y, defeatMessage.m_show);
  dimScene(view.m_Scene, DARK_SCENE_ALPHA, DARK_DURATION_MS);
}

/** The scene steps back for so long. */
export function dimScene(scene: DisplayObject, alpha: number, durationMs: number): void {
  scene.alpha = alpha;
  Tween.to(scene, { alpha: 1 }, FADE_IN_MS, { delay: durationMs, replace: true });
}
