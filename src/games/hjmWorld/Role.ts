import { Role as OneWhoPlays } from '#shell/Role';
import type { Belongings } from './Belongings.ts';
import { ofOne, ofTwo } from './Belongings.ts';

export class Role extends OneWhoPlays<Belongings> {
  constructor(index: number, isAlone: boolean) {
    super(index, isAlone, isAlone ? ofOne : ofTwo(index));
  }
}
