import type { AnnoRole } from '#core/rows/razorora';
import type { DisplayObject } from '#engine';
import { Figure } from '#shell/Figure';
import { AnnoyingAction } from '../kinds.ts';

/** Adds the player's figure to the picture of a result window: cheering after a win, lying down after a defeat. */
export function showFighter(
  container: DisplayObject,
  role: AnnoRole | null | undefined,
  isWon: boolean,
): void {
  if (!role) return;
  const figure = container.addChild(new Figure(`Razorora/${role.Sk}`));
  figure.play(isWon ? AnnoyingAction.Victorious : AnnoyingAction.Defeated, isWon);
}
