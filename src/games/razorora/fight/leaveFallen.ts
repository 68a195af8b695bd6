import type { DisplayObject } from '#engine';
import { gameClock, Tween } from '#engine';
import { AnnoyingAction } from '../kinds.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

const LIES_MS = 1500;
const FADES_MS = 300;
const THROWN_PX = 90;

/** Whoever is beaten leaves the fight at once; what is seen of him falls on his back and fades. */
export function leaveFallen(layer: DisplayObject, actor: AnnoyingActor): void {
  const { owner, Y, facing } = actor;
  const x = owner.drawnX;
  const body = actor.newImage();
  layer.addChild(body).moveTo(x, Y);
  body.play(AnnoyingAction.Fallen, false);
  Tween.to(body, { x: x - facing * THROWN_PX }, 500, { ease: 'quadOut' });
  gameClock.once(LIES_MS, body, () => {
    Tween.to(body, { alpha: 0 }, FADES_MS, { done: () => body.dispose() });
  });
}
