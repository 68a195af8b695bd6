import { SideKeys } from '#shell/controls/SideKeys';
import { DivaZaveDirection } from '../data/constants.ts';

const { Left, None, Right } = DivaZaveDirection;
const [A, D] = [65, 68];

/** Keys that lead where the two buttons at the thumbs do. */
export function directionKeys(onChange: (direction: DivaZaveDirection) => void): SideKeys {
  return new SideKeys(A, D, (side) => onChange([Left, None, Right][side + 1]!));
}
