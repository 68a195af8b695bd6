import { Tween } from '#engine';
import { Figure } from '#shell/Figure';
import type { AnnoyingActor } from './AnnoyingActor.ts';

const FAINT = 0.45;
const FADES_MS = 260;

/** What the eye still sees of somebody who has rushed on. */
export function leaveShade({ owner, m_roleData, X, Y, facing }: AnnoyingActor, animation: string): void {
  const layer = owner.parent;
  if (!layer) return;
  const shade = new Figure(`Razorora/${m_roleData.Sk}`);
  layer.addChildAt(shade, layer.getChildIndex(owner)).moveTo(X + owner.aside, Y);
  shade.scaleX = facing;
  shade.tint = owner.m_figure.m_body.tint;
  shade.play(animation, false);
  shade.alpha = FAINT;
  Tween.to(shade, { alpha: 0 }, FADES_MS, { done: () => shade.dispose() });
}
