import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import type { Fighter } from './Fighter.ts';

/** After a defeat the light comes back in this time. */
const DARK_MS = 600;

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showNewLife(scene: DisplayObject, player: Fighter, hp: number): void {
  Tips.showTips('你被打倒了！体力已恢复，变强再来');
  scene.alpha = 0;
  Tween.to(scene, { alpha: 1 }, DARK_MS, { replace: true });
  player.showNumber(hp, 'healed');
}
