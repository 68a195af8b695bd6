import { TableMgr } from '#core/TableMgr';
import { UIHelper } from '#shell/UIHelper';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';

export const mouseOf = (id: number) => TableMgr.inst.mouseProp.getData(id);
export const pelletOf = (id: number) => TableMgr.inst.soulPellet.getData(id);

export const rowOf = ({ id, type }: BagEntry) => (type === GoodsType.Weapon ? mouseOf(id) : pelletOf(id));

/** The picture of a row's "Res". */
export const pictureNamed = (name = ''): string => UIHelper.getItemURL('ZovaraZuz', name);
export const pictureOf = (entry: BagEntry): string => pictureNamed(rowOf(entry)?.Res);
