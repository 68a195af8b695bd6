import { canteen } from './canteen.ts';
import { dormitory } from './dormitory.ts';
import { gym } from './gym.ts';
import { hall } from './hall.ts';
import { laboratory } from './laboratory.ts';
import { library } from './library.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { schoolMap } from './schoolMap.ts';
import { vault } from './vault.ts';
import { yard } from './yard.ts';

/** The plans of maps 1 to 8. Later maps have more valuable goods and stronger enemies. */
export const schoolPlans: readonly SchoolPlan[] = [
  hall,
  yard,
  canteen,
  dormitory,
  library,
  gym,
  laboratory,
  vault,
];

export const maps = schoolPlans.map((plan, i) => schoolMap(i + 1, plan));
