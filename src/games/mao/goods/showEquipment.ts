import type { MaoGoods, MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGunRecord } from '#savedata/parts/DavGoods';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import type { Controller } from '#toolkit';
import type { GunCard } from '../ui/DovaVev.gen.ts';
import { pictureUrl, showGoodsItem } from './goods.ts';
import { wornItemRows } from './worn.ts';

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
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  const rows = wornItemRows();
  showArmour(panel.m_tk, panel.m_noHelmet, rows[MaoEquipSlot.Helmet], '头盔');
  showArmour(panel.m_yf, panel.m_noClothing, rows[MaoEquipSlot.Clothing], '护甲');
  showArmour(panel.m_bb, panel.m_noPackage, rows[MaoEquipSlot.Package], '背包');
  showGun(panel.m_gun0, panel.m_noGun_1, Gun_1);
  showGun(panel.m_gun1, panel.m_noGun_2, Gun_2);
}

function showArmour(
  slot: Slot,
  emptySlotPicture: DisplayObject,
  goods: MaoGoods | undefined,
  emptyTitle: string,
): void {
  // Starts a new line before the finish in brackets.
  const title = goods?.Name.replace('[', '\n[') ?? emptyTitle;
  showGoodsItem(slot, goods, title);
  emptySlotPicture.visible = !goods;
}

function showGun(
  card: GunCard,
  emptySlotPicture: DisplayObject,
  gunRecord: MaoGunRecord | null | undefined,
): void {
  const gun = gunRecord?.GunData;
  card.m_name.text = gun?.Name ?? '空手';
  card.m_icon.icon = gun ? pictureUrl(gun.Icon) : '';
  card.m_zd.text = (gun && TableMgr.inst.sys_MaoBullet.getData(gun.Bullet)?.Name) ?? '';
  card.m_quality.selectedIndex = gun?.Quality ?? 0;
  showAccessories(card, gunRecord);
  emptySlotPicture.visible = !gunRecord;
}

/** Shows the accessories of a gun. The slots that the gun doesn't have are hidden. */
function showAccessories(card: GunCard, gunRecord: MaoGunRecord | null | undefined): void {
  const { PJ0, PJ1, PJ2, PJ3, PJ4 }: Partial<MaoGun> = gunRecord?.GunData ?? {};
  const [id0, id1, id2, id3, id4] = gunRecord?.Accessorys ?? [];
  showAccessory(card.m_pj0, PJ0, id0);
  showAccessory(card.m_pj1, PJ1, id1);
  showAccessory(card.m_pj2, PJ2, id2);
  showAccessory(card.m_pj3, PJ3, id3);
  showAccessory(card.m_pj4, PJ4, id4);
}

/** `slotCount` is the number of accessories of this type that fit on the gun: 0 or 1. */
function showAccessory(slot: DisplayObject, slotCount = 0, accessoryId?: number | null): void {
  const accessory = TableMgr.inst.sys_Accessory.getData(accessoryId ?? 0);
  slot.visible = slotCount > 0;
  slot.icon = accessory ? pictureUrl(accessory.Icon) : '';
}
