import { storedNumbers } from '#savedata/stored';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** A guest that has eaten, but not yet its fill. */
interface Meal {
  /** Its row. */
  readonly animal: number;
  /** What it still wants. */
  readonly hunger: number;
  /** The piece of meat that flies to it, if one does. */
  readonly thrown: number;
}

/** Animal, hunger and what is thrown, by map. */
const meals = DivaZaveMapFishLists.map((_, map) => storedNumbers(`divaZave.meal${map}`));

export function begunMeal(map: number): Meal | null {
  const [animal = 0, hunger = 0, thrown = 0] = meals[map]!.value;
  return hunger > 0 && DivaZaveAnimals[animal] ? { animal, hunger, thrown } : null;
}

/** No hunger ends the meal. */
export function keepMeal(map: number, { animal, hunger, thrown }: Meal): void {
  meals[map]!.value = hunger > 0 ? [animal, hunger, thrown] : [];
}

/** The guest has what was thrown to it. Returns what it pays: nothing before it is full. */
export function swallow(map: number): number {
  const meal = begunMeal(map);
  if (!meal) return 0;
  const hunger = Math.max(0, meal.hunger - meal.thrown);
  keepMeal(map, { ...meal, hunger, thrown: 0 });
  return hunger > 0 ? 0 : DivaZaveAnimals[meal.animal]!.Coin;
}
