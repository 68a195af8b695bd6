import { TableMgr } from '#core/TableMgr';
import type { MaoEquipRecord } from './DavGoods.ts';
import { MaoEquipSlot, MaoGoodsType, MaoGunRecord } from './DavGoods.ts';

/** Where equipment comes from and where a replaced piece goes, one at a time. */
export interface EquipmentStore {
  take(type: MaoGoodsType, id: number): void;
  giveBack(type: MaoGoodsType, id: number): void;
  giveBackGun(gun: MaoGunRecord): void;
}

/** The slots that hold an id alone, by the goods that they take. */
const ID_SLOTS = [
  { slot: MaoEquipSlot.Package, type: MaoGoodsType.Goods_bb, field: 'PackageID' },
  { slot: MaoEquipSlot.Helmet, type: MaoGoodsType.Goods_tk, field: 'HelmetID' },
  { slot: MaoEquipSlot.Clothing, type: MaoGoodsType.Goods_yf, field: 'ClothingID' },
] as const;

/** Puts something on; false for what cannot be worn. Guns and accessories are not taken from the store. */
export function putOn(worn: MaoEquipRecord, type: MaoGoodsType, id: number, store: EquipmentStore): boolean {
  if (type === MaoGoodsType.Goods_qx) return putOnGun(worn, id, store);
  if (type === MaoGoodsType.Goods_pj) return putOnAccessory(worn, id, store);
  const field = ID_SLOTS.find((slot) => slot.type === type)?.field;
  if (!field) return false;
  store.take(type, id);
  const replaced = worn[field];
  if (replaced) store.giveBack(type, replaced);
  worn[field] = id;
  return true;
}

/** Into the first free hand, else in place of the first gun. */
function putOnGun(worn: MaoEquipRecord, id: number, store: EquipmentStore): boolean {
  const gun = new MaoGunRecord(id);
  if (worn.Gun_1 && !worn.Gun_2) worn.Gun_2 = gun;
  else {
    if (worn.Gun_1) store.giveBackGun(worn.Gun_1);
    worn.Gun_1 = gun;
  }
  return true;
}

function putOnAccessory(worn: MaoEquipRecord, id: number, store: EquipmentStore): boolean {
  const found = placeOf(worn, id);
  if (!found) return false;
  const { gun, place } = found;
  const replaced = gun.Accessorys[place];
  if (replaced) store.giveBack(MaoGoodsType.Goods_pj, replaced);
  gun.Accessorys[place] = id;
  return true;
}

/** Where an accessory belongs: on the first gun that takes such a thing. Null if none does. */
export function placeOf({ Gun_1, Gun_2 }: MaoEquipRecord, accessory: number) {
  const place = TableMgr.inst.sys_Accessory.getData(accessory)?.AccessoryType;
  if (place === undefined) return null;
  const gun = [Gun_1, Gun_2].find((held) => held && takesAccessory(held, place));
  return gun ? { gun, place } : null;
}

function takesAccessory({ GunData }: MaoGunRecord, place: number): boolean {
  return [GunData.PJ0, GunData.PJ1, GunData.PJ2, GunData.PJ3, GunData.PJ4][place] === 1;
}

/** Takes off what a slot holds. */
export function takeOff(worn: MaoEquipRecord, slot: MaoEquipSlot, store: EquipmentStore): void {
  const idSlot = ID_SLOTS.find((other) => other.slot === slot);
  if (idSlot) {
    const id = worn[idSlot.field];
    if (!id) return;
    worn[idSlot.field] = 0;
    store.giveBack(idSlot.type, id);
    return;
  }
  const hand = slot === MaoEquipSlot.Gun_1 ? 'Gun_1' : 'Gun_2';
  const gun = worn[hand];
  if (!gun) return;
  worn[hand] = null;
  store.giveBackGun(gun);
}
