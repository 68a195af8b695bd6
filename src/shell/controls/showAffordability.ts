import type { Controller } from '#toolkit';

/** Turns a price's controller, as the kit's `unaffordablePalette` draws it: "short" for whoever has less. */
export function showAffordability(controller: Controller, price: number, ownedCoins: number): void {
  controller.selectedPage = ownedCoins < price ? 'short' : 'enough';
}
