import type { DisplayObject } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { DuVuSkillType } from './acts.ts';
import { facingOf } from './Steps.ts';

/** As wide as the clips are drawn. */
const DRAWN_PX = 210;

/** The way of a charged blow: dust where a staff comes down, a gust where it goes ahead. As large as what it hits. */
export function showBlow(
  layer: DisplayObject,
  fighter: DisplayObject,
  stance: DuVuSkillType,
  width: number,
): void {
  const isThrust = stance === DuVuSkillType.SkillCG;
  const facing = facingOf(fighter);
  const [x, y] = [fighter.x + (facing * width) / 2, fighter.y - (isThrust ? 46 : 20)];
  const clip = playClip(layer, 'GameDuVu', isThrust ? 'gust' : 'smash', x, y);
  clip.scale.set((facing * width) / DRAWN_PX, width / DRAWN_PX);
}

/** The ground bursts all around him. */
export function showQuake(layer: DisplayObject, { x, y }: DisplayObject, width: number): void {
  playClip(layer, 'GameDuVu', 'smash', x, y).scale.set((1.4 * width) / DRAWN_PX);
}

/** Power gathers around a fighter whose staff has become heavier, wherever he goes. */
export function showRise(fighter: DisplayObject): void {
  playClip(fighter, 'GameDuVu', 'power', fighter.width / 2, fighter.height / 2);
}
