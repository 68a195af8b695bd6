import { storedNumbers } from '#savedata/stored';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** A guest that has eaten, but not yet its fill. */
interface Meal {
  /** Its row. */
  readonly animal: number;
  /** What it still wants. */
  readonly hunger: number;
}

/** Animal and hunger, by map. */
const meals = DivaZaveMapFishLists.map((_, map) => storedNumbers(`divaZave.meal${map}`));

export function begunMeal(map: number): Meal | null {
  const [animal = 0, hunger = 0] = meals[map]!.value;
  return hunger > 0 && DivaZaveAnimals[animal] ? { animal, hunger } : null;
}

/** No hunger ends the meal. */
export function keepMeal(map: number, { animal, hunger }: Meal): void {
  meals[map]!.value = hunger > 0 ? [animal, hunger] : [];
}
