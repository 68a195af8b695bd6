import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** A guest that has eaten, but not yet its fill. */
interface Meal {
  /** Its row. */
  readonly animal: number;
  /** What it still wants. */
  readonly hunger: number;
}

/** Kept beside the save, by map. */
const keyOf = (map: number): string => `divaZave.meal${map}`;

export function begunMeal(map: number): Meal | null {
  const [animal = 0, hunger = 0] = (storage.read(keyOf(map)) ?? '').split(' ').map(Number);
  return hunger > 0 && DivaZaveAnimals[animal] ? { animal, hunger } : null;
}

/** No hunger ends the meal. */
export function keepMeal(map: number, { animal, hunger }: Meal): void {
  if (hunger > 0) storage.write(keyOf(map), `${animal} ${hunger}`);
  else storage.remove(keyOf(map));
}

addOwnStore(() => {
  for (const map of DivaZaveMapFishLists.keys()) storage.remove(keyOf(map));
});
