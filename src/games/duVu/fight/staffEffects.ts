import type { DisplayObject } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { facingOf } from './PlayerMovement.ts';
import { DuVuSkillType } from './stances.ts';

/** As wide as the clips are drawn. */
const CLIP_WIDTH_PX = 210;

/** The way of a charged blow: dust where a staff comes down, a gust where it goes ahead. As large as what it hits. */
export function showSmashEffect(
  layer: DisplayObject,
  player: DisplayObject,
  stance: DuVuSkillType,
  width: number,
): void {
  const isThrust = stance === DuVuSkillType.SkillCG;
  const facing = facingOf(player);
  const [x, y] = [player.x + (facing * width) / 2, player.y - (isThrust ? 46 : 20)];
  const clip = playClip(layer, 'GameDuVu', isThrust ? 'gust' : 'smash', x, y);
  clip.scale.set((facing * width) / CLIP_WIDTH_PX, width / CLIP_WIDTH_PX);
}

/** The ground bursts all around him. */
export function showQuakeEffect(layer: DisplayObject, { x, y }: DisplayObject, width: number): void {
  playClip(layer, 'GameDuVu', 'smash', x, y).scale.set((1.4 * width) / CLIP_WIDTH_PX);
}

/** Power gathers around a fighter whose staff has become heavier, wherever he goes. */
export function showChargeEffect(player: DisplayObject): void {
  playClip(player, 'GameDuVu', 'power', player.width / 2, player.height / 2);
}
