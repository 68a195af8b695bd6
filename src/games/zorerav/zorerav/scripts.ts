/*
 * Binds the shared player, walker and hunter to the settings of this game. The subclasses add no
 * behaviour, so a change in a base class also reaches the other game's scripts that extend it.
 */
import { PlatformerHunter } from '../game/PlatformerHunter.ts';
import { PlatformerPlayer } from '../game/PlatformerPlayer.ts';
import { PlatformerWalker } from '../game/PlatformerWalker.ts';
import { zorerav } from './zorerav.ts';

export class ZoreravPlayerScript extends PlatformerPlayer {
  constructor() {
    super(zorerav);
  }
}

export class ZoreravMoverScript extends PlatformerWalker {
  constructor() {
    super(zorerav);
  }
}

export class ZoreravHunterScript extends PlatformerHunter {
  constructor() {
    super(zorerav);
  }
}
