/*
 * Turns the table rows of goods into comparable numbers and shows them. `traits` maps a type of
 * goods to a function that builds its list of numbers from an id. `mainTrait` formats the first
 * entry, so the order within each list matters; `showTraits` fills rows with all of them and
 * compares each with the worn item of that type. Types without an entry give an empty text or an
 * empty list.
 */
import { TableMgr } from '#core/TableMgr';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { List } from '#toolkit';
import { firepower, GunType } from '../goods/guns.ts';
import { carriedBullets, storedBullets } from '../goods/supplies.ts';
import { wornFor } from '../goods/worn.ts';
import { TraitRow } from '../ui/DovaVev.gen.ts';

/** One number of some goods, so that two of a kind can be compared. */
interface Trait {
  readonly name: string;
  readonly value: number;
  /** What fills the bar. */
  readonly most: number;
  readonly unit?: string;
  /** Of reload times the smaller one is better. */
  readonly lessIsBetter?: boolean;
}

type TraitsOf = (id: number) => readonly Trait[];

/**
 * Tables hold shares, the display needs percent: 0.25 becomes 25 on a bar that is full at 100. A
 * missing share counts as 0.
 */
const percent = (name: string, part = 0): Trait => ({ name, value: part * 100, most: 100, unit: '%' });
const tables = TableMgr.inst;

const armour =
  (table: 'sys_Clothing' | 'sys_Helmet'): TraitsOf =>
  (id) => {
    const row = tables[table].getData(id);
    return row ? [percent('减伤', row.Defense), { name: '生命', value: row.Hp ?? 0, most: 2500 }] : [];
  };

const traits: Partial<Record<MaoGoodsType, TraitsOf>> = {
  [MaoGoodsType.Goods_qx]: (id) => {
    const gun = tables.sys_MaoGun.getData(id);
    if (!gun) return [];
    const harm: readonly Trait[] = [
      { name: '火力', value: Math.round(firepower(gun)), most: 500 },
      { name: '伤害', value: gun.Atk, most: 130 },
    ];
    // Melee weapons stop here, because magazine, range and reload time are shown only for guns
    // that shoot.
    if (gun.GunType === GunType.Melee) return harm;
    return [
      ...harm,
      { name: '弹匣', value: gun.Magazine, most: 150, unit: '发' },
      { name: '射程', value: gun.Range, most: 1000 },
      { name: '换弹', value: gun.ReloadTime, most: 5, unit: '秒', lessIsBetter: true },
    ];
  },
  // There is one kind: what matters is how many are there.
  [MaoGoodsType.Goods_zd]: (Bullet) => [
    { name: '背包里', value: carriedBullets({ Bullet }), most: 300, unit: '发' },
    { name: '仓库里', value: storedBullets({ Bullet }), most: 300, unit: '发' },
  ],
  [MaoGoodsType.Goods_yf]: armour('sys_Clothing'),
  [MaoGoodsType.Goods_tk]: armour('sys_Helmet'),
  [MaoGoodsType.Goods_bb]: (id) => {
    const backpack = tables.sys_Package.getData(id);
    return backpack ? [{ name: '容量', value: backpack.Capacity, most: 500 }] : [];
  },
  [MaoGoodsType.Goods_pj]: (id) => {
    // An accessory usually changes only some of these, so the zeros are filtered out below. An
    // unknown id leaves every share at 0 and so gives an empty list.
    const { AtkR, ShootS, ShootD, ReloadR, MagazineR } = tables.sys_Accessory.getData(id) ?? {};
    return [
      percent('伤害', AtkR),
      percent('射速', ShootS),
      percent('射程', ShootD),
      percent('换弹', ReloadR),
      percent('弹匣', MagazineR),
    ].filter(({ value }) => value);
  },
  [MaoGoodsType.Goods_yp]: (id) => {
    const { Hp, HpR } = tables.sys_Drug.getData(id) ?? {};
    // A fixed amount of hit points wins over a share. Both use the same name, so `showTraits`
    // compares them with each other by their plain numbers.
    return [Hp ? { name: '治疗', value: Hp, most: 2500 } : percent('治疗', HpR)];
  },
};

/**
 * Rounds to one decimal and drops a trailing zero: 2.345 becomes 2.3 and 12.04 becomes 12. This
 * also hides floating-point remainders of the percentages.
 */
const told = ({ value, unit = '' }: Trait) => `${Math.round(value * 10) / 10}${unit}`;

/** The number that matters most. */
export function mainTrait(type: MaoGoodsType, id: number): string {
  const [trait] = traits[type]?.(id) ?? [];
  return trait ? `${trait.name} ${told(trait)}` : '';
}

/** Shows the numbers of some goods, and whether each is better than that of what is worn. */
export function showTraits(list: List, type: MaoGoodsType, id: number): void {
  const shown = traits[type]?.(id) ?? [];
  const wornId = wornFor(type)?.ID;
  const worn = wornId ? (traits[type]?.(wornId) ?? []) : [];
  list.setRenderer(TraitRow, (row, i) => {
    const trait = shown[i]!;
    const { name, value, most, lessIsBetter } = trait;
    // Numbers are matched by name, not by position, because the lists can differ in length.
    // Without a counterpart the number is compared with itself, which gives 'same'; that also
    // happens when nothing is worn.
    const other = worn.find((its) => its.name === name)?.value ?? value;
    // A positive gain means better in both directions: a reload time of 2 against a worn 3 gives 3
    // - 2 = 1.
    const gain = lessIsBetter ? other - value : value - other;
    row.m_name.text = name;
    row.m_value.text = told(trait);
    row.m_bar.max = most;
    row.m_bar.value = value;
    row.m_than.selectedPage = gain ? (gain > 0 ? 'better' : 'worse') : 'same';
  });
  list.count = shown.length;
}
