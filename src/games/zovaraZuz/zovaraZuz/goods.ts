import type { SoulPelletEating } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';

/** Special rows in the table of pellets. */
export const DAMAGE_PILL_ID = 21;
export const DROP_PILL_ID = 22;
export const CHEST_ID = 23;

export const pelletRowOf = (id: number) => TableMgr.inst.soulPelletEating.getData(id);
export const swordRowOf = (id: number) => TableMgr.inst.weaponEating.getData(id);

const goodsRowOf = ({ id, type }: BagEntry) => (type === GoodsType.Weapon ? swordRowOf(id) : pelletRowOf(id));

/** Whether the player can eat the goods: pellets and pills, but no chests. */
export const isFood = ({ id, type }: BagEntry): boolean => type === GoodsType.Pellet && id !== CHEST_ID;

export const pictureUrlOf = (entry: BagEntry): string => pictureUrl(goodsRowOf(entry)?.Res);
export const nameOf = (entry: BagEntry): string => goodsRowOf(entry)?.Name ?? '';

/** Number of consecutive ids that share a quality, and so a background colour. */
const IDS_PER_QUALITY = { [GoodsType.Weapon]: 2, [GoodsType.Pellet]: 4 } as const;

export const qualityPageOf = ({ id, type }: Pick<BagEntry, 'id' | 'type'>): number =>
  Math.floor((id - 1) / IDS_PER_QUALITY[type]);

/** Describes what the goods do for the player. */
export function effectTextOf({ id, type }: BagEntry): string {
  if (type === GoodsType.Weapon) return swordRowOf(id)?.Info ?? '';
  const pelletRow = pelletRowOf(id);
  if (!pelletRow) return '';
  return pelletRow.Info ?? formatPelletEffect(pelletRow);
}

export const descriptionOf = (entry: BagEntry): string => `${nameOf(entry)}\n${effectTextOf(entry)}`;

const formatPelletEffect = ({ hp, attack }: SoulPelletEating): string =>
  `血量+${Utils.FormatCoin(hp)}攻击+${Utils.FormatCoin(attack)}`;
