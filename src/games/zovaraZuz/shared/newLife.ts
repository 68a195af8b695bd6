import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';

/** After a defeat the light comes back in this time. */
const DARK_MS = 600;

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showNewLife(scene: DisplayObject, player: DisplayObject, hp: number): void {
  Tips.showTips('你被打倒了！体力已恢复，变强再来');
  scene.alpha = 0;
  Tween.to(scene, { alpha: 1 }, DARK_MS, { replace: true });
  if (player.parent) showDamage(player.parent, player, hp, 'healed');
}
