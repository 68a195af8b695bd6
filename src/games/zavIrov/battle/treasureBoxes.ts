import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { isStandingIn } from '../isStandingIn.ts';
import { rollZavIrovEquipment } from '../items/items.ts';
import type { Map0, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import { TreasureXX } from '../ui/GameZavIrov.gen.ts';

const MIN_ITEMS_IN_BOX = 2;
/** Each box has fewer items than this. */
const ITEMS_IN_BOX_LIMIT = 8;

/** A box on the map and the items that are still in it. */
export interface TreasureBox {
  readonly view: TreasureXX;
  readonly items: ZavIrovEquipment[];
}

/** Returns the boxes of a map with random items. */
export const fillBoxes = (map: Map0): TreasureBox[] =>
  map.childrenOf(TreasureXX).map((view) => ({
    view,
    items: randomBoxItems(Utils.MakeRandomInt(ITEMS_IN_BOX_LIMIT, MIN_ITEMS_IN_BOX)),
  }));

/** Every item in the table is equally likely. */
function randomBoxItems(count: number): ZavIrovEquipment[] {
  const itemRows = TableMgr.inst.sys_XianProp.getArr();
  const chosenRows = Array.from({ length: count }, () => itemRows[Utils.MakeRandomInt(itemRows.length)]);
  return chosenRows.filter((row) => !!row).map((row) => rollZavIrovEquipment(row));
}

/** Returns the box that the player can open from the current position. */
export const checkBox = (boxes: readonly TreasureBox[], player: PlayerXX): TreasureBox | null =>
  boxes.find(({ view }) => isStandingIn(player, view)) ?? null;

/** Shows boxes without items as open, and all others as closed. */
export function updateBoxPictures(boxes: readonly TreasureBox[]): void {
  for (const { view, items } of boxes) view.m_state.selectedPage = items.length ? 'full' : 'empty';
}
