import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, List } from '#toolkit';
import { TraitRow } from '../ui/DovaVev.gen.ts';
import { carriedBulletsFor, storedBulletsFor } from './ammunition.ts';
import { GoodsType } from './GoodsType.ts';
import { isEquipment } from './goods.ts';
import { damagePerSecondOf, isMelee } from './guns.ts';
import { MaoConst } from './MaoConst.ts';
import { wornItemOf } from './worn.ts';

/** A number that describes an item, for example its damage. */
interface Stat {
  readonly name: string;
  readonly value: number;
  /** The value at which the bar is full. */
  readonly max: number;
  readonly unit?: string;
  /** Set for reload times. */
  readonly lessIsBetter?: boolean;
}

type StatsGetter = (id: number) => readonly Stat[];

const percentStat = (name: string, share = 0): Stat => ({ name, value: share * 100, max: 100, unit: '%' });
const tables = TableMgr.inst;

const armourStatsFrom =
  (table: 'sys_Clothing' | 'sys_Helmet'): StatsGetter =>
  (id) => {
    const row = tables[table].getData(id);
    if (!row) return [];
    const { Hp = 0, Defense = 0 } = row;
    // Additional damage that the cat survives with this piece, from its hit points and its defence together.
    const value = Math.round((MaoConst.BaseHp + Hp) / (1 - Defense) - MaoConst.BaseHp);
    return [
      { name: '防护', value, max: 2500 },
      percentStat('减伤', Defense),
      { name: '生命', value: Hp, max: 1000 },
    ];
  };

const weaponStats: StatsGetter = (id) => {
  const weapon = tables.sys_MaoGun.getData(id);
  if (!weapon) return [];
  const damageStats: readonly Stat[] = [
    { name: '火力', value: Math.round(damagePerSecondOf(weapon)), max: 500 },
    { name: '伤害', value: weapon.Atk, max: 130 },
  ];
  if (isMelee(weapon)) return damageStats;
  return [
    ...damageStats,
    { name: '弹匣', value: weapon.Magazine, max: 150, unit: '发' },
    { name: '射程', value: weapon.AimRange, max: 650 },
    { name: '换弹', value: weapon.ReloadTime, max: 5, unit: '秒', lessIsBetter: true },
  ];
};

const statsByType: Partial<Record<MaoGoodsType, StatsGetter>> = {
  [GoodsType.Weapon]: weaponStats,
  // There is only one kind of bullets, so their number is shown instead of stats.
  [GoodsType.Bullet]: (Bullet) => [
    { name: '背包里', value: carriedBulletsFor({ Bullet }), max: 300, unit: '发' },
    { name: '仓库里', value: storedBulletsFor({ Bullet }), max: 300, unit: '发' },
  ],
  [GoodsType.Armour]: armourStatsFrom('sys_Clothing'),
  [GoodsType.Helmet]: armourStatsFrom('sys_Helmet'),
  [GoodsType.Backpack]: (id) => {
    const backpack = tables.sys_Package.getData(id);
    return backpack ? [{ name: '容量', value: backpack.Capacity, max: 500 }] : [];
  },
  [GoodsType.Accessory]: (id) => {
    const { AtkR, ShootS, ReloadR, MagazineR } = tables.sys_Accessory.getData(id) ?? {};
    return [
      percentStat('伤害', AtkR),
      percentStat('射速', ShootS),
      percentStat('换弹', ReloadR),
      percentStat('弹匣', MagazineR),
    ].filter(({ value }) => value);
  },
  [GoodsType.Drug]: (id) => {
    const { Hp, HpR } = tables.sys_Drug.getData(id) ?? {};
    return [Hp ? { name: '治疗', value: Hp, max: 2500 } : percentStat('治疗', HpR)];
  },
};

const statsOf = (type: MaoGoodsType, id: number): readonly Stat[] => statsByType[type]?.(id) ?? [];

const formatStat = ({ value, unit = '' }: Stat) => `${Math.round(value * 10) / 10}${unit}`;

/** The first stat of an item as text. */
export function mainStatText(type: MaoGoodsType, id: number): string {
  const [mainStat] = statsOf(type, id);
  return mainStat ? `${mainStat.name} ${formatStat(mainStat)}` : '';
}

/** How an item compares with the equipped one. */
type Comparison = 'same' | 'better' | 'worse';

function compareStat({ value, lessIsBetter }: Stat, wornValue = value): Comparison {
  const improvement = lessIsBetter ? wornValue - value : value - wornValue;
  if (!improvement) return 'same';
  return improvement > 0 ? 'better' : 'worse';
}

/** Shows the first stat of an item, and whether it is better than that of the equipped one. */
export function showMainStat(
  view: { readonly m_about: DisplayObject; readonly m_than: Controller },
  type: MaoGoodsType,
  id: number,
): void {
  showComparison(view, type, id);
  view.m_about.text = isEquipment(type) ? mainStatText(type, id) : '';
}

/** Compares the first stat of an item with the equipped one. Equipment for an empty slot is always better. */
export function compareWithWornItem(type: MaoGoodsType, id: number): Comparison {
  const [mainStat] = statsOf(type, id);
  if (!isEquipment(type) || !mainStat) return 'same';
  const wornItem = wornItemOf(type);
  if (!wornItem) return 'better';
  const [wornStat] = statsOf(type, wornItem.ID);
  return compareStat(mainStat, wornStat?.value);
}

export function showComparison(
  { m_than }: { readonly m_than: Controller },
  type: MaoGoodsType,
  id: number,
): void {
  m_than.selectedPage = compareWithWornItem(type, id);
}

/** Fills a list with all stats of an item, each compared with the equipped one. */
export function showStats(list: List, type: MaoGoodsType, id: number): void {
  const stats = statsOf(type, id);
  const wornId = wornItemOf(type)?.ID;
  const wornStats = wornId ? statsOf(type, wornId) : [];
  list.setRenderer(TraitRow, (row, i) => {
    const stat = stats[i]!;
    const wornStat = wornStats.find(({ name }) => name === stat.name);
    row.m_name.text = stat.name;
    row.m_value.text = formatStat(stat);
    row.m_bar.max = stat.max;
    row.m_bar.value = stat.value;
    row.m_than.selectedPage = compareStat(stat, wornStat?.value);
  });
  list.count = stats.length;
}
