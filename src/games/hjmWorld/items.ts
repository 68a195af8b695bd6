import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { IdAndCount } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { isWeapon } from './itemTypes.ts';

export const itemById = (id: number): HjmWorldTool | null =>
  TableMgr.inst.sys_HjmWorldTool.getData(id) ?? null;

export const pictureUrlOf = (pictureName: string | undefined): string =>
  pictureName ? UIHelper.getItemURL('GameHjmWorld', pictureName) : '';

/**
 * The picture of an item in a slot, in a window or on the ground. Weapons have another picture for this, because their
 * handle is at the edge of the picture that the player holds.
 */
export function itemPictureUrlOf(item: HjmWorldTool | null | undefined): string {
  const pictureName = item?.Icon;
  return pictureUrlOf(isWeapon(item) ? `${pictureName}_slot` : pictureName);
}

/** Converts cells of a table into items with their number: "1001&2" means two items with the id 1001. */
export const parseItemStacks = (cells: readonly IdAndCount[] = []): readonly Stack[] =>
  cells.map((cell) => {
    const [id = 0, num = 0] = cell.split('&').map(Number);
    return { id, num };
  });

/** Returns one id for each single item: "1001&2" becomes 1001, 1001. */
export const parseItemIds = (cells?: readonly IdAndCount[]): readonly number[] =>
  parseItemStacks(cells).flatMap(({ id, num }) => Array.from({ length: num }, () => id));
