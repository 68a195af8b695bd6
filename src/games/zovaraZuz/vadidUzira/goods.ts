/*
 * Finds the table row behind a bag entry and derives its picture and description from it. The type
 * picks the table, so an id means nothing without its type.
 */
import { TableMgr } from '#core/TableMgr';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';

export const mouseWeaponRowOf = (id: number) => TableMgr.inst.mouseProp.getData(id);
export const pelletRowOf = (id: number) => TableMgr.inst.soulPellet.getData(id);

export const goodsRowOf = ({ id, type }: BagEntry) =>
  type === GoodsType.Weapon ? mouseWeaponRowOf(id) : pelletRowOf(id);

export const pictureUrlOf = (entry: BagEntry): string => pictureUrl(goodsRowOf(entry)?.Res);
export const descriptionOf = (entry: BagEntry): string =>
  `${goodsRowOf(entry)?.Name}\n${goodsRowOf(entry)?.Info}`;

/** Number of pellet kinds that share a background colour. Every weapon has its own colour. */
const PELLETS_PER_QUALITY = 3;

/**
 * Ids count from 1 and pages from 0: pellets 1 to 3 get page 0 and pellet 4 gets page 1, while
 * weapon 4 gets page 3.
 */
export const qualityPageOf = ({ id, type }: Pick<BagEntry, 'id' | 'type'>): number =>
  type === GoodsType.Weapon ? id - 1 : Math.floor((id - 1) / PELLETS_PER_QUALITY);
