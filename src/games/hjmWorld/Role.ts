/*
 * Connects a player to the belongings of the current mode, so that other code need not ask which
 * one it is.
 */
import { EventNames } from '#core/EventNames';
import { Role as BaseRole } from '#shell/Role';
import type { Belongings } from './Belongings.ts';
import { duoBelongings, soloBelongings } from './Belongings.ts';

export class Role extends BaseRole<Belongings> {
  constructor(index: number, isSinglePlayer: boolean) {
    // The index picks the belongings only for two players; a single player has the same object
    // whatever the index.
    super(index, isSinglePlayer, isSinglePlayer ? soloBelongings : duoBelongings(index));
  }

  /** Sent when the content of this player's bag has changed. */
  get bagChangeEvent(): string {
    return this.isSinglePlayer ? EventNames.MVC_Hjmw_BAG_CHANGE : EventNames.MVC_HjmwDB_BAG_CHANGE;
  }
}
