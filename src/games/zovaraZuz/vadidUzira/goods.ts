import { TableMgr } from '#core/TableMgr';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureNamed } from '../shared/pictureNamed.ts';

export const mouseOf = (id: number) => TableMgr.inst.mouseProp.getData(id);
export const pelletOf = (id: number) => TableMgr.inst.soulPellet.getData(id);

export const rowOf = ({ id, type }: BagEntry) => (type === GoodsType.Weapon ? mouseOf(id) : pelletOf(id));

export const pictureOf = (entry: BagEntry): string => pictureNamed(rowOf(entry)?.Res);
