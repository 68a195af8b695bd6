import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import type { List } from '#toolkit';
import type { Belongings } from '../Belongings.ts';
import { nextStep } from '../hud/nextStep.ts';

interface WeaponMenu {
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
  belongings: Belongings,
  { list, items, button }: WeaponMenu,
): () => void {
  let lastRecommendedRow = -1;
  const findTarget = () => {
    const recommendedRow = recommendedWeaponIndex(items, kind, belongings);
    const hasRecommendation = recommendedRow >= 0;
    if (hasRecommendation && recommendedRow !== lastRecommendedRow) list.scrollTo(recommendedRow);
    lastRecommendedRow = recommendedRow;
    const isSelected = hasRecommendation && recommendedRow === list.selectedIndex;
    return isSelected ? button : list.rowAt(recommendedRow);
  };
  hand.addScript(new PointingHand(findTarget));
  return () => {
    lastRecommendedRow = -1;
  };
}

/** Returns -1 if the player should do something else next. */
function recommendedWeaponIndex(
  items: readonly HjmWorldTool[],
  kind: 'craft' | 'buy',
  belongings: Belongings,
): number {
  const step = nextStep(belongings);
  return step.kind === kind ? items.indexOf(step.item) : -1;
}
