import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import type { ClickerFallen, EaterFallen } from '../ui/ZovaraZuz.gen.ts';

/** The scene stays dark until the defeat message has disappeared, then it fades in. */
const DARK_SCENE_DURATION_MS = 1900;
const SCENE_FADE_IN_MS = 500;
const DARK_SCENE_ALPHA = 0.3;
/** Below the billboards and above the buttons. */
const DEFEAT_MESSAGE_Y = 400;

/** Darkens the scene for a moment and shows why the player is back at the start. */
export function showRevival(
  view: DisplayObject & { readonly m_Scene: DisplayObject },
  defeatMessage: EaterFallen | ClickerFallen,
): void {
  defeatMessage.touchable = false;
  playEffectOnce(view, defeatMessage, view.width / 2, DEFEAT_MESSAGE_Y, defeatMessage.m_show);
  dimScene(view.m_Scene, DARK_SCENE_ALPHA, DARK_SCENE_DURATION_MS);
}

/** Darkens the scene for the given time. */
export function dimScene(scene: DisplayObject, alpha: number, durationMs: number): void {
  scene.alpha = alpha;
  Tween.to(scene, { alpha: 1 }, SCENE_FADE_IN_MS, { delay: durationMs, stopsOtherTweens: true });
}
