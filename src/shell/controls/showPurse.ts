import type { Controller } from '#toolkit';

/** Turns a price's controller, as the kit's `tooDear` draws it: "short" for whoever has less. */
export function showPurse(purse: Controller, price: number, owned: number): void {
  purse.selectedPage = owned < price ? 'short' : 'enough';
}
