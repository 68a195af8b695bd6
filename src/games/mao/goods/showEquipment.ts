import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGunRecord } from '#savedata/parts/DavGoods';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import type { Controller } from '#toolkit';
import type { GunCard } from '../ui/DovaVev.gen.ts';
import { pictureOf, showGoods } from './goods.ts';
import { wornRows } from './worn.ts';

type Slot = DisplayObject & { readonly m_quality: Controller };

/** The parts of a window that show the cat's equipment. */
interface WornPanel {
  /** Helmet, armour and backpack. */
  readonly m_tk: Slot;
  readonly m_yf: Slot;
  readonly m_bb: Slot;
  readonly m_gun0: GunCard;
  readonly m_gun1: GunCard;
  /** Pictures that are visible while a slot is empty. */
  readonly m_noHelmet: DisplayObject;
  readonly m_noClothing: DisplayObject;
  readonly m_noPackage: DisplayObject;
  readonly m_noGun_1: DisplayObject;
  readonly m_noGun_2: DisplayObject;
}

/** Shows the cat's equipment. Empty slots show what belongs there. */
export function showEquipment(panel: WornPanel): void {
  const { m_tk, m_yf, m_bb, m_gun0, m_gun1 } = panel;
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  const rows = wornRows();
  const showItem = (slot: Slot, row: Parameters<typeof showGoods>[1], emptyTitle: string) =>
    // Starts a new line before the finish in brackets.
    showGoods(slot, row, row?.Name.replace('[', '\n[') ?? emptyTitle);
  showItem(m_tk, rows[MaoEquipSlot.Helmet], '头盔');
  showItem(m_yf, rows[MaoEquipSlot.Clothing], '护甲');
  showItem(m_bb, rows[MaoEquipSlot.Package], '背包');
  showGun(Gun_1, m_gun0);
  showGun(Gun_2, m_gun1);
  panel.m_noHelmet.visible = !rows[MaoEquipSlot.Helmet];
  panel.m_noClothing.visible = !rows[MaoEquipSlot.Clothing];
  panel.m_noPackage.visible = !rows[MaoEquipSlot.Package];
  panel.m_noGun_1.visible = !Gun_1;
  panel.m_noGun_2.visible = !Gun_2;
}

/** Shows a gun and its accessories. Accessory slots that the gun doesn't have are hidden. */
function showGun(gun: MaoGunRecord | null | undefined, card: GunCard): void {
  const { sys_MaoBullet, sys_Accessory } = TableMgr.inst;
  const row = gun?.GunData;
  card.m_name.text = row?.Name ?? '空手';
  card.m_icon.icon = row ? pictureOf(row.Icon) : '';
  card.m_zd.text = (row && sys_MaoBullet.getData(row.Bullet)?.Name) ?? '';
  card.m_quality.selectedIndex = row?.Quality ?? 0;
  const hasSlot = [row?.PJ0, row?.PJ1, row?.PJ2, row?.PJ3, row?.PJ4];
  [card.m_pj0, card.m_pj1, card.m_pj2, card.m_pj3, card.m_pj4].forEach((slot, accessoryType) => {
    const accessory = sys_Accessory.getData(gun?.Accessorys[accessoryType] ?? 0);
    slot.visible = (hasSlot[accessoryType] ?? 0) > 0;
    slot.icon = accessory ? pictureOf(accessory.Icon) : '';
  });
}
