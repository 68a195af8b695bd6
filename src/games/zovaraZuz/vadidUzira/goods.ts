import { TableMgr } from '#core/TableMgr';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureNamed } from '../shared/pictureNamed.ts';

export const mouseOf = (id: number) => TableMgr.inst.mouseProp.getData(id);
export const pelletOf = (id: number) => TableMgr.inst.soulPellet.getData(id);

export const rowOf = ({ id, type }: BagEntry) => (type === GoodsType.Weapon ? mouseOf(id) : pelletOf(id));

export const pictureOf = (entry: BagEntry): string => pictureNamed(rowOf(entry)?.Res);
export const aboutOf = (entry: BagEntry): string => `${rowOf(entry)?.Name}\n${rowOf(entry)?.Info}`;

/** So many kinds of pellets share a colour; every mouse has its own. */
const PELLETS_PER_WORTH = 3;

export const worthOf = ({ id, type }: Pick<BagEntry, 'id' | 'type'>): number =>
  type === GoodsType.Weapon ? id - 1 : Math.floor((id - 1) / PELLETS_PER_WORTH);
