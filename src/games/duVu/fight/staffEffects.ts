import type { DisplayObject } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { facingOf } from './PlayerMovement.ts';
import { DuVuSkillType } from './stances.ts';

/** Width of the drawn effects at scale 1. */
const EFFECT_CLIP_WIDTH_PX = 210;
/** Height of the effects above the player's feet. */
const GUST_HEIGHT_PX = 46;
const DUST_HEIGHT_PX = 20;

/**
 * Shows a charged attack, as wide as the area that it hits: a gust of air for a thrust, otherwise dust on the ground.
 */
export function showSmashEffect(
  layer: DisplayObject,
  player: DisplayObject,
  stance: DuVuSkillType,
  width: number,
): void {
  const isThrust = stance === DuVuSkillType.SkillCG;
  const facing = facingOf(player);
  const x = player.x + (facing * width) / 2;
  const y = player.y - (isThrust ? GUST_HEIGHT_PX : DUST_HEIGHT_PX);
  const clip = playClip(layer, 'GameDuVu', isThrust ? 'gust' : 'smash', x, y);
  const scale = width / EFFECT_CLIP_WIDTH_PX;
  clip.scale.set(facing * scale, scale);
}

/** Shows dust all around the player. */
export function showQuakeEffect(layer: DisplayObject, { x, y }: DisplayObject, width: number): void {
  playClip(layer, 'GameDuVu', 'smash', x, y).scale.set((1.4 * width) / EFFECT_CLIP_WIDTH_PX);
}

/** Shows that a charge level was reached. The effect moves with the player. */
export function showChargeEffect(player: DisplayObject): void {
  playClip(player, 'GameDuVu', 'power', player.width / 2, player.height / 2);
}
