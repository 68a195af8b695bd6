import type { DisplayObject } from '#engine';
import { gameClock, Tween } from '#engine';
import { AnnoyingAction } from '../kinds.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

const CORPSE_DURATION_MS = 1500;
const CORPSE_FADE_DURATION_MS = 300;
const CORPSE_THROW_DISTANCE_PX = 90;
const CORPSE_THROW_DURATION_MS = 500;

/** Dead fighters are removed from the fight at once. This leaves a copy of the figure that falls down and fades out. */
export function leaveCorpse(layer: DisplayObject, actor: AnnoyingActor): void {
  const { owner, Y, facing } = actor;
  const x = owner.drawnX;
  const corpse = actor.copyFigure();
  layer.addChild(corpse).moveTo(x, Y);
  corpse.play(AnnoyingAction.Defeated, false);
  Tween.to(corpse, { x: x - facing * CORPSE_THROW_DISTANCE_PX }, CORPSE_THROW_DURATION_MS, {
    ease: 'quadOut',
  });
  const fadeOut = () =>
    Tween.to(corpse, { alpha: 0 }, CORPSE_FADE_DURATION_MS, { done: () => corpse.dispose() });
  gameClock.once(CORPSE_DURATION_MS, corpse, fadeOut);
}
