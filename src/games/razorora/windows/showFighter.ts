import type { AnnoRole } from '#core/rows/razorora';
import type { DisplayObject } from '#engine';
import { Figure } from '#shell/Figure';
import { AnnoyingAction } from '../kinds.ts';

/** Puts whoever has fought into the picture of how it has ended: he cheers, or lies there. */
export function showFighter(place: DisplayObject, role: AnnoRole | null | undefined, isWon: boolean): void {
  if (!role) return;
  const figure = place.addChild(new Figure(`Razorora/${role.Sk}`));
  figure.play(isWon ? AnnoyingAction.Won : AnnoyingAction.Fallen, isWon);
}
