import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { IdAndCount } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';

export const itemOf = (id: number): HjmWorldTool | null => TableMgr.inst.sys_HjmWorldTool.getData(id) ?? null;

export const pictureUrlOf = (name: string | undefined): string =>
  name ? UIHelper.getItemURL('GameHjmWorld', name) : '';

/** What a cell of a table means: "1001&2" is two of 1001. */
export const parseStacks = (cells: readonly IdAndCount[] = []): readonly Stack[] =>
  cells.map((cell) => {
    const [id = 0, num = 0] = cell.split('&').map(Number);
    return { id, num };
  });

/** The same one by one: "1001&2" is 1001 twice. */
export const parseItemIds = (cells?: readonly IdAndCount[]): readonly number[] =>
  parseStacks(cells).flatMap(({ id, num }) => Array.from({ length: num }, () => id));
