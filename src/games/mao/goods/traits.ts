import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, List } from '#toolkit';
import { TraitRow } from '../ui/DovaVev.gen.ts';
import { firepower, GunType } from './guns.ts';
import { MaoConst } from './MaoConst.ts';
import { carriedBullets, storedBullets } from './supplies.ts';
import { wornFor } from './worn.ts';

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

const percent = (name: string, part = 0): Trait => ({ name, value: part * 100, most: 100, unit: '%' });
const tables = TableMgr.inst;

const armour =
  (table: 'sys_Clothing' | 'sys_Helmet'): TraitsOf =>
  (id) => {
    const row = tables[table].getData(id);
    if (!row) return [];
    const { Hp = 0, Defense = 0 } = row;
    // So much more the cat bears with it, by life and by what is kept off.
    const value = Math.round((MaoConst.BaseHp + Hp) / (1 - Defense) - MaoConst.BaseHp);
    return [
      { name: '防护', value, most: 2500 },
      percent('减伤', Defense),
      { name: '生命', value: Hp, most: 1000 },
    ];
  };

const traits: Partial<Record<MaoGoodsType, TraitsOf>> = {
  [MaoGoodsType.Goods_qx]: (id) => {
    const gun = tables.sys_MaoGun.getData(id);
    if (!gun) return [];
    const harm: readonly Trait[] = [
      { name: '火力', value: Math.round(firepower(gun)), most: 500 },
      { name: '伤害', value: gun.Atk, most: 130 },
    ];
    if (gun.GunType === GunType.Melee) return harm;
    return [
      ...harm,
      { name: '弹匣', value: gun.Magazine, most: 150, unit: '发' },
      { name: '射程', value: gun.AimRange, most: 650 },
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
    const { AtkR, ShootS, ReloadR, MagazineR } = tables.sys_Accessory.getData(id) ?? {};
    return [
      percent('伤害', AtkR),
      percent('射速', ShootS),
      percent('换弹', ReloadR),
      percent('弹匣', MagazineR),
    ].filter(({ value }) => value);
  },
  [MaoGoodsType.Goods_yp]: (id) => {
    const { Hp, HpR } = tables.sys_Drug.getData(id) ?? {};
    return [Hp ? { name: '治疗', value: Hp, most: 2500 } : percent('治疗', HpR)];
  },
};

const told = ({ value, unit = '' }: Trait) => `${Math.round(value * 10) / 10}${unit}`;

/** The number that matters most. */
export function mainTrait(type: MaoGoodsType, id: number): string {
  const [trait] = traits[type]?.(id) ?? [];
  return trait ? `${trait.name} ${told(trait)}` : '';
}

/** What a number is beside the same one of what is worn. */
type Than = 'same' | 'better' | 'worse';

function compare({ value, lessIsBetter }: Trait, other = value): Than {
  const gain = lessIsBetter ? other - value : value - other;
  return gain ? (gain > 0 ? 'better' : 'worse') : 'same';
}

/** What is worn one at a time, and can be compared. */
const COMPARED: readonly MaoGoodsType[] = [
  MaoGoodsType.Goods_qx,
  MaoGoodsType.Goods_yf,
  MaoGoodsType.Goods_tk,
  MaoGoodsType.Goods_bb,
];

/** The number that matters most, and whether it is better than that of what is worn. */
export function showMainTrait(
  view: { readonly m_about: DisplayObject; readonly m_than: Controller },
  type: MaoGoodsType,
  id: number,
): void {
  showThan(view, type, id);
  view.m_about.text = COMPARED.includes(type) ? mainTrait(type, id) : '';
}

/** Whether some goods do more or less than what is worn. Anything is better than nothing. */
export function thanWorn(type: MaoGoodsType, id: number): Than {
  const [trait] = COMPARED.includes(type) ? (traits[type]?.(id) ?? []) : [];
  if (!trait) return 'same';
  const worn = wornFor(type);
  return worn ? compare(trait, traits[type]?.(worn.ID)[0]?.value) : 'better';
}

export function showThan({ m_than }: { readonly m_than: Controller }, type: MaoGoodsType, id: number): void {
  m_than.selectedPage = thanWorn(type, id);
}

/** Shows the numbers of some goods, and whether each is better than that of what is worn. */
export function showTraits(list: List, type: MaoGoodsType, id: number): void {
  const shown = traits[type]?.(id) ?? [];
  const wornId = wornFor(type)?.ID;
  const worn = wornId ? (traits[type]?.(wornId) ?? []) : [];
  list.setRenderer(TraitRow, (row, i) => {
    const trait = shown[i]!;
    const { name, value, most } = trait;
    row.m_name.text = name;
    row.m_value.text = told(trait);
    row.m_bar.max = most;
    row.m_bar.value = value;
    row.m_than.selectedPage = compare(trait, worn.find((its) => its.name === name)?.value);
  });
  list.count = shown.length;
}
