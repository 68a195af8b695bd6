import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { IdAndCount } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';

export const itemOf = (id: number): HjmWorldTool | null => TableMgr.inst.sys_HjmWorldTool.getData(id) ?? null;

export const pictureUrlOf = (name: string | undefined): string =>
  name ? UIHelper.getItemURL('GameHjmWorld', name) : '';

/** Converts cells of a table into items with their number: "1001&2" means two items with the id 1001. */
export const parseStacks = (cells: readonly IdAndCount[] = []): readonly Stack[] =>
  cells.map((cell) => {
    const [id = 0, num = 0] = cell.split('&').map(Number);
    return { id, num };
  });

/** Returns one id for each single item: "1001&2" becomes 1001, 1001. */
export const parseItemIds = (cells?: readonly IdAndCount[]): readonly number[] =>
  parseStacks(cells).flatMap(({ id, num }) => Array.from({ length: num }, () => id));
