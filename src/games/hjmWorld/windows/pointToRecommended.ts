import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import type { List } from '#toolkit';
import type { Belongings } from '../Belongings.ts';
import { nextStep } from '../hud/nextStep.ts';

interface WeaponChoice {
  readonly list: List;
  /** What stands in the list. */
  readonly items: readonly HjmWorldTool[];
  /** Makes or sells what is chosen there. */
  readonly button: DisplayObject;
}

/**
 * Lets a hand show somebody what he has come for: first its place in the list, which begins with the cheapest weapon,
 * and then the button. That place is brought into view once, and once more after each call of what comes back.
 */
export function pointToRecommended(
  hand: DisplayObject,
  kind: 'craft' | 'buy',
  own: Belongings,
  { list, items, button }: WeaponChoice,
): () => void {
  let lastRecommendedRow = -1;
  const findRecommendedRow = () => {
    const step = nextStep(own);
    return step.kind === kind ? items.indexOf(step.item) : -1;
  };
  hand.addScript(
    new PointingHand(() => {
      const row = findRecommendedRow();
      if (row >= 0 && row !== lastRecommendedRow) list.scrollTo(row);
      lastRecommendedRow = row;
      return row >= 0 && row === list.selectedIndex ? button : list.rowAt(row);
    }),
  );
  return () => {
    lastRecommendedRow = -1;
  };
}
