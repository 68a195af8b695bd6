import type { Controller } from '#toolkit';

/** Turns a price's controller, as the kit's `unaffordablePalette` draws it: "short" for whoever has less. */
export function showAffordability(purse: Controller, price: number, owned: number): void {
  purse.selectedPage = owned < price ? 'short' : 'enough';
}
