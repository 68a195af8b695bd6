import { TableMgr } from '#core/TableMgr';
import type { MaoEquipRecord } from './DavGoods.ts';
import { MaoEquipSlot, MaoGoodsType, MaoGunRecord } from './DavGoods.ts';

const { Goods_qx: GUN, Goods_pj: ACCESSORY } = MaoGoodsType;

/** The warehouse or the backpack. New equipment is taken from this container, and replaced equipment is put into it. */
export interface ItemContainer {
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

/**
 * Equips an item. Returns false if that is impossible. Clothing, helmets and backpacks are removed from the container;
 * guns and accessories must be removed by the caller.
 */
export function equip(
  worn: MaoEquipRecord,
  type: MaoGoodsType,
  id: number,
  container: ItemContainer,
): boolean {
  if (type === ACCESSORY) return attachAccessory(worn, id, container);
  if (type === GUN) {
    equipGun(worn, id, container);
    return true;
  }
  const field = ID_SLOTS.find((slot) => slot.type === type)?.field;
  if (!field) return false;
  container.removeItem(type, id);
  const replaced = worn[field];
  if (replaced) container.returnItem(type, replaced);
  worn[field] = id;
  return true;
}

/** Equips a gun in the first free slot. If both slots are full, the first gun is replaced. */
function equipGun(worn: MaoEquipRecord, id: number, container: ItemContainer): void {
  const slot = worn.Gun_1 && !worn.Gun_2 ? 'Gun_2' : 'Gun_1';
  const replaced = worn[slot];
  if (replaced) container.returnGun(replaced);
  worn[slot] = new MaoGunRecord(id);
}

/** Attaches an accessory that the caller has already taken from the container. Returns false if no gun accepts it. */
function attachAccessory(worn: MaoEquipRecord, id: number, container: ItemContainer): boolean {
  const accessorySlot = findAccessorySlot(worn, id);
  if (!accessorySlot) return false;
  const { gun, slot } = accessorySlot;
  const replaced = gun.Accessorys[slot];
  if (replaced) container.returnItem(ACCESSORY, replaced);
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

/** Moves the item in a slot to the container. */
export function unequip(worn: MaoEquipRecord, slot: MaoEquipSlot, container: ItemContainer): void {
  const idSlot = ID_SLOTS.find((other) => other.slot === slot);
  if (idSlot) unequipFromIdSlot(worn, idSlot, container);
  else unequipGun(worn, slot === MaoEquipSlot.Gun_1 ? 'Gun_1' : 'Gun_2', container);
}

function unequipFromIdSlot(
  worn: MaoEquipRecord,
  { field, type }: (typeof ID_SLOTS)[number],
  container: ItemContainer,
): void {
  const id = worn[field];
  if (!id) return;
  worn[field] = 0;
  container.returnItem(type, id);
}

function unequipGun(worn: MaoEquipRecord, gunField: 'Gun_1' | 'Gun_2', container: ItemContainer): void {
  const gun = worn[gunField];
  if (!gun) return;
  worn[gunField] = null;
  container.returnGun(gun);
}
