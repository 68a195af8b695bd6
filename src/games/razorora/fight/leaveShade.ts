import { Tween } from '#engine';
import type { AnnoyingActor } from './AnnoyingActor.ts';

const FAINT = 0.45;
const FADES_MS = 260;

/** What the eye still sees of somebody who has rushed on. */
export function leaveShade(actor: AnnoyingActor, animation: string): void {
  const { owner, Y } = actor;
  const layer = owner.parent;
  if (!layer) return;
  const shade = actor.newImage();
  layer.addChildAt(shade, layer.getChildIndex(owner)).moveTo(owner.drawnX, Y);
  shade.play(animation, false);
  shade.alpha = FAINT;
  Tween.to(shade, { alpha: 0 }, FADES_MS, { done: () => shade.dispose() });
}
