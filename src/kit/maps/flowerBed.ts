import type { Art } from '../art/index.ts';
import { Chance } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** Space that a plant takes in its row, as a fraction of its width. */
const PLANT_WIDTH_SHARE = 0.9;
/** Distance between the two rows, as a fraction of the height of the plants in front. */
const ROW_DISTANCE_SHARE = 0.7;
/** Plants are moved up or down by this distance at most, so that the rows look natural. */
const MAX_PLANT_OFFSET_PX = 6;

const tallestInMiddle = (plants: readonly Art[]) => [
  ...plants.filter((_, i) => i % 2).reverse(),
  ...plants.filter((_, i) => i % 2 === 0),
];

/** Places plants in two loose rows, with the tall ones behind. No plant hides another one. */
export function flowerBed(
  seed: number,
  plantKinds: readonly Art[],
  count: number,
  center: { x: number; y: number },
): PartSource[] {
  const chance = new Chance(seed);
  // Takes the kinds in turn, so that each bed is mixed and differs from the one before.
  const plants = Array.from({ length: count }, (_, i) => plantKinds[(seed + i) % plantKinds.length]!).sort(
    (a, b) => b.height - a.height,
  );
  const backCount = Math.floor(count / 2);
  const frontPlants = plants.slice(backCount);
  const rowDistance = frontPlants[0]!.height * ROW_DISTANCE_SHARE;
  const placeRow = (plants: readonly Art[], y: number) => {
    const width = plants.reduce((sum, plant) => sum + plant.width * PLANT_WIDTH_SHARE, 0);
    let x = center.x - width / 2;
    return tallestInMiddle(plants).map((plant) => {
      const halfWidth = (plant.width * PLANT_WIDTH_SHARE) / 2;
      x += 2 * halfWidth;
      return picture(plant, {
        x: Math.round(x - halfWidth),
        y: Math.round(y + chance.between(-MAX_PLANT_OFFSET_PX, MAX_PLANT_OFFSET_PX)),
      });
    });
  };
  return [
    ...placeRow(plants.slice(0, backCount), center.y - rowDistance / 2),
    ...placeRow(frontPlants, center.y + rowDistance / 2),
  ];
}
