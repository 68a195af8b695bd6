import type { Art } from '../art/index.ts';
import { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** Space that a plant takes in its row, as a fraction of its width. */
const PLANT_SPACING_PER_WIDTH = 0.9;
/** Distance between the two rows, as a fraction of the height of the plants in front. */
const ROW_DISTANCE_SHARE = 0.7;
/** Plants are moved up or down by this distance at most, so that the rows look natural. */
const MAX_PLANT_OFFSET_PX = 6;

/** Places plants in two loose rows, with the tall ones behind. No plant hides another one. */
export function flowerBed(
  seed: number,
  plantKinds: readonly Art[],
  count: number,
  center: { x: number; y: number },
): PartSource[] {
  const chance = new Chance(seed);
  // Takes the kinds in turn, so that each bed is mixed and differs from the one before.
  const plants = Array.from({ length: count }, (_, i) => plantKinds[(seed + i) % plantKinds.length]!);
  plants.sort((a, b) => b.height - a.height);
  const backCount = Math.floor(count / 2);
  const [backPlants, frontPlants] = [plants.slice(0, backCount), plants.slice(backCount)];
  const rowDistance = frontPlants[0]!.height * ROW_DISTANCE_SHARE;
  return [
    ...plantRow(chance, backPlants, center.x, center.y - rowDistance / 2),
    ...plantRow(chance, frontPlants, center.x, center.y + rowDistance / 2),
  ];
}

/** Places plants side by side, with the tallest in the middle. */
function plantRow(chance: Chance, plants: readonly Art[], centerX: number, y: number): PartSource[] {
  const rowWidth = plants.reduce((sum, plant) => sum + plant.width * PLANT_SPACING_PER_WIDTH, 0);
  const row: PartSource[] = [];
  let leftX = centerX - rowWidth / 2;
  for (const plant of tallestInMiddle(plants)) {
    const plantWidth = plant.width * PLANT_SPACING_PER_WIDTH;
    const rightX = leftX + plantWidth;
    const plantX = rightX - plantWidth / 2;
    const plantY = y + chance.between(-MAX_PLANT_OFFSET_PX, MAX_PLANT_OFFSET_PX);
    row.push(picture(plant, { x: Math.round(plantX), y: Math.round(plantY) }));
    leftX = rightX;
  }
  return row;
}

/** Expects the tallest plant first, and places the others alternately at its left and right. */
const tallestInMiddle = (plants: readonly Art[]): Art[] => [
  ...plants.filter((_, i) => i % 2 === 1).reverse(),
  ...plants.filter((_, i) => i % 2 === 0),
];
