import { storedNumbers } from '#savedata/stored';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** The meal of an animal that isn't full yet. */
interface UnfinishedMeal {
  /** Index in `DivaZaveAnimals`. */
  readonly animalIndex: number;
  /** Meat that the animal still wants. */
  readonly hunger: number;
  /** Amount of meat that is flying to the animal, or 0. */
  readonly thrownMeat: number;
}

/** The saved meals, by map. Each consists of the index of the animal, its hunger and the thrown meat. */
const storedMeals = DivaZaveMapFishLists.map((_, map) => storedNumbers(`divaZave.meal${map}`));

export function unfinishedMealOf(mapId: number): UnfinishedMeal | null {
  const [animalIndex = 0, hunger = 0, thrownMeat = 0] = storedMeals[mapId]!.value;
  return hunger > 0 && DivaZaveAnimals[animalIndex] ? { animalIndex, hunger, thrownMeat } : null;
}

/** Deletes the meal when the animal is full. */
export function saveMeal(mapId: number, { animalIndex, hunger, thrownMeat }: UnfinishedMeal): void {
  storedMeals[mapId]!.value = hunger > 0 ? [animalIndex, hunger, thrownMeat] : [];
}

/** Feeds the thrown meat to the animal. Returns the coins that it pays: 0 until it is full. */
export function eatThrownMeat(mapId: number): number {
  const meal = unfinishedMealOf(mapId);
  if (!meal) return 0;
  const hunger = Math.max(0, meal.hunger - meal.thrownMeat);
  saveMeal(mapId, { ...meal, hunger, thrownMeat: 0 });
  const isStillHungry = hunger > 0;
  return isStillHungry ? 0 : DivaZaveAnimals[meal.animalIndex]!.Coin;
}
