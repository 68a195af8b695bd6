import { storedNumbers } from '#savedata/stored';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** A guest that has eaten, but not yet its fill. */
interface UnfinishedMeal {
  /** Its row. */
  readonly animalRow: number;
  /** What it still wants. */
  readonly hunger: number;
  /** The piece of meat that flies to it, if one does. */
  readonly thrownMeat: number;
}

/** Animal, hunger and what is thrown, by map. */
const storedMeals = DivaZaveMapFishLists.map((_, map) => storedNumbers(`divaZave.meal${map}`));

export function unfinishedMealOf(map: number): UnfinishedMeal | null {
  const [animalRow = 0, hunger = 0, thrownMeat = 0] = storedMeals[map]!.value;
  return hunger > 0 && DivaZaveAnimals[animalRow] ? { animalRow, hunger, thrownMeat } : null;
}

/** No hunger ends the meal. */
export function saveMeal(map: number, { animalRow, hunger, thrownMeat }: UnfinishedMeal): void {
  storedMeals[map]!.value = hunger > 0 ? [animalRow, hunger, thrownMeat] : [];
}

/** The guest has what was thrown to it. Returns what it pays: nothing before it is full. */
export function eatThrownMeat(map: number): number {
  const meal = unfinishedMealOf(map);
  if (!meal) return 0;
  const hunger = Math.max(0, meal.hunger - meal.thrownMeat);
  saveMeal(map, { ...meal, hunger, thrownMeat: 0 });
  return hunger > 0 ? 0 : DivaZaveAnimals[meal.animalRow]!.Coin;
}
