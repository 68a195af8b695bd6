import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { SavedPlayer } from './SavedPlayer.ts';
import { singlePlayer } from './SavedPlayer.ts';

/** Skins with higher ids can't be bought. The player exchanges goods from special boxes for them. */
const LAST_ORDINARY_SKIN_ID = 1000;

/** Returns the special skins that the player doesn't own yet, in random order, or null if there are none. */
export function pickUnownedRoleSkins(player: SavedPlayer = singlePlayer): RivivuZivoRoleSkin[] | null {
  const unownedSkins = TableMgr.inst.sys_RivivuZivoRoleSkin
    .getArr()
    .filter(({ ID }) => ID > LAST_ORDINARY_SKIN_ID && !player.ownsSkin(ID));
  return unownedSkins.length ? Utils.MixArray(unownedSkins) : null;
}
