import type { Belongings } from '../Belongings.ts';
import { ofOne, ofTwo } from '../Belongings.ts';

/** For whom of two a window is opened. Whoever plays alone is not named. */
export interface RoleData {
  /** 0 or 1. */
  readonly roleIndex?: number;
}

export const ownerOf = (data: RoleData | null): Belongings =>
  data?.roleIndex === undefined ? ofOne : ofTwo(data.roleIndex);
