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

const NO_ROW = -1;

/**
 * Points at the recommended weapon in a list and, once it is selected, at the button that buys or makes it. The list
 * scrolls to the weapon only once, so that the player can scroll away.
 */
export class RecommendedWeaponHand extends PointingHand {
  /** `NO_ROW` if the player should do something else next. */
  private recommendedRow = NO_ROW;

  constructor(
    private readonly kind: 'craft' | 'buy',
    private readonly belongings: Belongings,
    private readonly menu: WeaponMenu,
  ) {
    super(() => this.findWeaponOrButton());
  }

  /** Makes the list scroll to the recommended weapon again. */
  scrollToWeaponAgain(): void {
    this.recommendedRow = NO_ROW;
  }

  override update(): void {
    const row = this.findRecommendedRow();
    const isNewRecommendation = row !== NO_ROW && row !== this.recommendedRow;
    if (isNewRecommendation) this.menu.list.scrollTo(row);
    this.recommendedRow = row;
    super.update();
  }

  private findWeaponOrButton(): DisplayObject | null {
    const { recommendedRow } = this;
    const { list, button } = this.menu;
    if (recommendedRow === NO_ROW) return null;
    return recommendedRow === list.selectedIndex ? button : list.rowAt(recommendedRow);
  }

  private findRecommendedRow(): number {
    const step = nextStep(this.belongings);
    return step.kind === this.kind ? this.menu.items.indexOf(step.item) : NO_ROW;
  }
}
