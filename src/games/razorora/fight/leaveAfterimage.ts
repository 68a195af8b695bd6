/*
 * Puts a copied figure into the fighter's own layer, where a tween fades it from partial opacity
 * and then disposes of it.
 */
import { Tween } from '#engine';
import type { AnnoyingActor } from './AnnoyingActor.ts';

const AFTERIMAGE_START_OPACITY = 0.45;
const AFTERIMAGE_FADE_DURATION_MS = 260;

/** Leaves a fading copy of a fast fighter's figure behind. */
export function leaveAfterimage(actor: AnnoyingActor, animation: string): void {
  const { owner, Y } = actor;
  const layer = owner.parent;
  if (!layer) return;
  const afterimage = actor.copyFigure();
  // Inserting at the fighter's own index moves the fighter one place up, so the copy is drawn
  // directly behind them.
  layer.addChildAt(afterimage, layer.getChildIndex(owner)).moveTo(owner.drawnX, Y);
  afterimage.play(animation, false);
  afterimage.alpha = AFTERIMAGE_START_OPACITY;
  Tween.to(afterimage, { alpha: 0 }, AFTERIMAGE_FADE_DURATION_MS, { done: () => afterimage.dispose() });
}
