import { Role as BaseRole } from '#shell/Role';
import type { Belongings } from './Belongings.ts';
import { duoBelongings, soloBelongings } from './Belongings.ts';

export class Role extends BaseRole<Belongings> {
  constructor(index: number, isSinglePlayer: boolean) {
    super(index, isSinglePlayer, isSinglePlayer ? soloBelongings : duoBelongings(index));
  }
}
