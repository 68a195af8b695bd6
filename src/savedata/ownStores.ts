/** What games keep beside the save object: how each of them begins anew. */
const ownStores: (() => void)[] = [];

/**
 * Makes a store of a game's own known, so that clearing all data clears it too.
 *
 *     addOwnStore(() => ShopData.inst.clearGameData());
 */
export function addOwnStore(clear: () => void): void {
  ownStores.push(clear);
}

export function clearOwnStores(): void {
  for (const clear of ownStores) clear();
}
