import type { Controller } from '#toolkit';

/**
 * Shows whether the player can afford a price. Expects a controller with the colours of the kit's
 * `unaffordablePalette`.
 */
export function showAffordability(controller: Controller, price: number, ownedCoins: number): void {
  controller.selectedPage = ownedCoins < price ? 'short' : 'enough';
}
