import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { SavedPlayer } from './SavedPlayer.ts';
import { singlePlayer } from './SavedPlayer.ts';

/** Skins above it are not sold: they are exchanged for what lies in the special boxes. */
const LAST_ORDINARY_SKIN_ID = 1000;

/** The special skins that somebody can still win, in a new order each time; null when there are none left. */
export function pickUnownedRoleSkins(player: SavedPlayer = singlePlayer): RivivuZivoRoleSkin[] | null {
  const skins = TableMgr.inst.sys_RivivuZivoRoleSkin
    .getArr()
    .filter(({ ID }) => ID > LAST_ORDINARY_SKIN_ID && !player.hasSkin(ID));
  return skins.length ? Utils.MixArray(skins) : null;
}
