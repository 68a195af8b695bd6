import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import type { ClickerFallen, EaterFallen } from '../ui/ZovaraZuz.gen.ts';
import type { Fighter } from './Fighter.ts';

/** After a defeat the light comes back in this time. */
const DARK_MS = 600;
/** Between the numbers above and the thumbs below. */
const SHOWN_Y = 330;

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showNewLife(
  view: DisplayObject & { readonly m_Scene: DisplayObject },
  player: Fighter,
  hp: number,
  fallen: EaterFallen | ClickerFallen,
): void {
  fallen.touchable = false;
  showOnce(view, fallen, view.width / 2, SHOWN_Y, fallen.m_show);
  view.m_Scene.alpha = 0;
  Tween.to(view.m_Scene, { alpha: 1 }, DARK_MS, { replace: true });
  player.showNumber(hp, 'healed');
}
