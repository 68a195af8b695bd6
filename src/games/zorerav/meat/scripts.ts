/*
 * Binds the shared walker and hunter to the settings of this game, so that both can be created
 * without arguments.
 */
import { PlatformerHunter } from '../game/PlatformerHunter.ts';
import { PlatformerWalker } from '../game/PlatformerWalker.ts';
import { meat } from './meat.ts';

export class MeatNpcScript extends PlatformerWalker {
  constructor() {
    super(meat);
  }
}

export class MeatHunterScript extends PlatformerHunter {
  constructor() {
    super(meat);
  }
}
