import type { SoulPelletEating } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureNamed } from '../shared/pictureNamed.ts';

/** Rows of the pellets' table that are more than food. */
export const DAMAGE_PILL = 21;
export const DROP_PILL = 22;
export const CHEST = 23;

export const pelletOf = (id: number) => TableMgr.inst.soulPelletEating.getData(id);
export const weaponOf = (id: number) => TableMgr.inst.weaponEating.getData(id);

const rowOf = ({ id, type }: BagEntry) => (type === GoodsType.Weapon ? weaponOf(id) : pelletOf(id));

export const pictureOf = (entry: BagEntry): string => pictureNamed(rowOf(entry)?.Res);
export const nameOf = (entry: BagEntry): string => rowOf(entry)?.Name ?? '';

/** The rarer the colour behind them, the better the goods are: so many ranks share one. */
const RANKS_PER_WORTH = { [GoodsType.Weapon]: 2, [GoodsType.Pellet]: 4 } as const;

export const worthOf = ({ id, type }: Pick<BagEntry, 'id' | 'type'>): number =>
  Math.floor((id - 1) / RANKS_PER_WORTH[type]);

/** What the goods do for the player. */
export function effectOf({ id, type }: BagEntry): string {
  if (type === GoodsType.Weapon) return weaponOf(id)?.Info ?? '';
  const pellet = pelletOf(id);
  return pellet ? (pellet.Info ?? growthBy(pellet)) : '';
}

export const aboutOf = (entry: BagEntry): string => `${nameOf(entry)}\n${effectOf(entry)}`;

const growthBy = ({ hp, attack }: SoulPelletEating): string =>
  `血量+${Utils.FormatCoin(hp)}攻击+${Utils.FormatCoin(attack)}`;
