import { TableMgr } from '#core/TableMgr';
import type { MaoEquipRecord } from './DavGoods.ts';
import { MaoEquipSlot, MaoGoodsType, MaoGunRecord } from './DavGoods.ts';

/** Where equipped items come from and replaced ones go: the warehouse or the package. */
export interface EquipmentStore {
  removeItem(type: MaoGoodsType, id: number): void;
  returnItem(type: MaoGoodsType, id: number): void;
  returnGun(gun: MaoGunRecord): void;
}

/** Slots that store only an id. Guns are stored with their accessories. */
const ID_SLOTS = [
  { slot: MaoEquipSlot.Package, type: MaoGoodsType.Goods_bb, field: 'PackageID' },
  { slot: MaoEquipSlot.Helmet, type: MaoGoodsType.Goods_tk, field: 'HelmetID' },
  { slot: MaoEquipSlot.Clothing, type: MaoGoodsType.Goods_yf, field: 'ClothingID' },
] as const;

/** Equips an item. Returns false if that is impossible. Only items of `ID_SLOTS` are removed from the store. */
export function equip(worn: MaoEquipRecord, type: MaoGoodsType, id: number, store: EquipmentStore): boolean {
  if (type === MaoGoodsType.Goods_qx) return equipGun(worn, id, store);
  if (type === MaoGoodsType.Goods_pj) return attachAccessory(worn, id, store);
  const field = ID_SLOTS.find((slot) => slot.type === type)?.field;
  if (!field) return false;
  store.removeItem(type, id);
  const replaced = worn[field];
  if (replaced) store.returnItem(type, replaced);
  worn[field] = id;
  return true;
}

/** Equips a gun in the first free hand. If both hands are full, it replaces the first gun. */
function equipGun(worn: MaoEquipRecord, id: number, store: EquipmentStore): boolean {
  const gun = new MaoGunRecord(id);
  if (worn.Gun_1 && !worn.Gun_2) worn.Gun_2 = gun;
  else {
    if (worn.Gun_1) store.returnGun(worn.Gun_1);
    worn.Gun_1 = gun;
  }
  return true;
}

function attachAccessory(worn: MaoEquipRecord, id: number, store: EquipmentStore): boolean {
  const accessorySlot = findAccessorySlot(worn, id);
  if (!accessorySlot) return false;
  const { gun, slot } = accessorySlot;
  const replaced = gun.Accessorys[slot];
  if (replaced) store.returnItem(MaoGoodsType.Goods_pj, replaced);
  gun.Accessorys[slot] = id;
  return true;
}

/** Finds the first equipped gun that accepts the accessory, and its slot there. Returns null if there is none. */
export function findAccessorySlot({ Gun_1, Gun_2 }: MaoEquipRecord, accessory: number) {
  const slot = TableMgr.inst.sys_Accessory.getData(accessory)?.AccessoryType;
  if (slot === undefined) return null;
  const gun = [Gun_1, Gun_2].find((held) => held && takesAccessory(held, slot));
  return gun ? { gun, slot } : null;
}

function takesAccessory({ GunData }: MaoGunRecord, slot: number): boolean {
  return [GunData.PJ0, GunData.PJ1, GunData.PJ2, GunData.PJ3, GunData.PJ4][slot] === 1;
}

/** Takes the item out of a slot and puts it into the store. */
export function unequip(worn: MaoEquipRecord, slot: MaoEquipSlot, store: EquipmentStore): void {
  const idSlot = ID_SLOTS.find((other) => other.slot === slot);
  if (idSlot) {
    const id = worn[idSlot.field];
    if (!id) return;
    worn[idSlot.field] = 0;
    store.returnItem(idSlot.type, id);
    return;
  }
  const gunField = slot === MaoEquipSlot.Gun_1 ? 'Gun_1' : 'Gun_2';
  const gun = worn[gunField];
  if (!gun) return;
  worn[gunField] = null;
  store.returnGun(gun);
}
