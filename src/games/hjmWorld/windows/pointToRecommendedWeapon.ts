import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import type { List } from '#toolkit';
import type { Belongings } from '../Belongings.ts';
import { nextStep } from '../hud/nextStep.ts';

interface WeaponChoice {
  readonly list: List;
  /** The items in the list, in the same order. */
  readonly items: readonly HjmWorldTool[];
  /** Buys or makes the selected weapon. */
  readonly button: DisplayObject;
}

/**
 * Points at the recommended weapon in a list and, once it is selected, at the button that buys or makes it. The list
 * scrolls to the weapon only once, so that the player can scroll away. Call the returned function to scroll there
 * again.
 */
export function pointToRecommendedWeapon(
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
