import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { TableMgr } from '#core/TableMgr';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';

/** Indices in lists of four attributes. */
export enum ZavIrovAttrType {
  Atk,
  Def,
  Hp,
  Mana,
}

/** The slots for equipment. */
export enum ZavIrovPlace {
  NO,
  /** Weapon. */
  WQ,
  /** Hat. */
  MZ,
  /** Clothes. */
  YF,
  /** Shoes. */
  XZ,
  /** Necklace. */
  XL,
  /** Ring. */
  JZ,
  SKILL1,
  SKILL2,
  /** Skill 3. */
  JZWJ,
  /** Potions. */
  YS,
  /** Items that can only be sold. */
  SM,
}

/** An item that the player owns. Two items with the same id are still separate items. */
export class ZavIrovEquipment {
  Hp = 0;
  Atk = 0;
  Def = 0;
  Mana = 0;

  constructor(
    readonly Id: number,
    readonly Place: number,
  ) {}
}

/** Number of items that fit into the bag without a ring. */
const xxBaseBagSize = 5;

/** Names that begin with "x" or "xx" belong to this game. */
class ZavIrovFields {
  /** Level of the player in this game. */
  xPlayerLevel = 1;
  /** Experience of the player in this game. */
  xPlayerExp = 0;
  /** Coins of the player in this game. */
  xCoin = 0;
  /** Items in the bag. */
  xBag = records<ZavIrovEquipment>();
  /** Equipped items, by `ZavIrovPlace`. */
  xBody: (ZavIrovEquipment | null)[] = [
    ...Array.from({ length: 7 }, () => null),
    new ZavIrovEquipment(7000, ZavIrovPlace.SKILL1),
    new ZavIrovEquipment(7100, ZavIrovPlace.SKILL2),
    new ZavIrovEquipment(7200, ZavIrovPlace.JZWJ),
  ];
  /** Items in the storehouse. */
  xStorehouse = records<ZavIrovEquipment>();
  /** Spent attribute points, by `ZavIrovAttrType`. */
  xHasAttributes = fixedSlots(0, 0, 0, 0);
  /** Attribute points that the player can still spend. */
  xAttribute = 0;
}

export class ZavIrov extends createPartClass(ZavIrovFields, {
  /** Coins of the player in this game. */
  xCoin: { field: 'xCoin', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  /** Level of the player in this game. */
  xPlayerLevel: { field: 'xPlayerLevel' },
  /** Experience of the player in this game. */
  xPlayerExp: { field: 'xPlayerExp', eventBeforeSave: EventNames.MVC_ZAVIROV_EXP_CHANGE },
  /** Attribute points that the player can still spend. */
  xAttribute: { field: 'xAttribute' },
}) {
  /** Pays with coins. Returns false if there are not enough. */
  useXCoin(amount: number): boolean {
    return spend(this, 'xCoin', amount);
  }

  /** Spends one point on an attribute, if there is one. */
  addAttribute(attribute: ZavIrovAttrType): void {
    const { xHasAttributes, xAttribute } = this.gameData;
    if (xAttribute <= 0) return;
    xHasAttributes[attribute] = (xHasAttributes[attribute] ?? 0) + 1;
    this.xAttribute -= 1;
  }

  /** Returns the points that were spent on each attribute, by `ZavIrovAttrType`. */
  getAttribute(): readonly number[] {
    return this.gameData.xHasAttributes;
  }

  // ---- Bag and storehouse

  /** Returns the items in the bag. */
  xBagItems(): ZavIrovEquipment[] {
    return this.gameData.xBag;
  }

  /** Number of items in the bag. */
  get BagItemNum(): number {
    return this.gameData.xBag.length;
  }

  /** Returns the number of items that fit into the bag. */
  getZavIrovBagSize(): number {
    const ring = this.getBodyProp(ZavIrovPlace.JZ);
    return xxBaseBagSize + ((ring && TableMgr.inst.sys_XianProp.getData(ring.Id)?.BagNum) ?? 0);
  }

  /** Puts an item into the bag. The caller must check that there is space. */
  xAddBag(item: ZavIrovEquipment): void {
    this.gameData.xBag.push(item);
    this.saveData();
  }

  /** Removes an item from the bag. */
  xDelBag(item: ZavIrovEquipment): void {
    remove(this.gameData.xBag, item);
    this.saveData();
  }

  /** Removes all items from the bag. */
  xClearBag(): void {
    this.gameData.xBag = [];
    this.saveData();
  }

  /** Puts an item into the storehouse. */
  xAddStorehouse(item: ZavIrovEquipment): void {
    this.gameData.xStorehouse.push(item);
    this.saveData();
  }

  /** Removes an item from the storehouse. */
  xDelStorehouse(item: ZavIrovEquipment): void {
    remove(this.gameData.xStorehouse, item);
    this.saveData();
  }

  // ---- Body

  /** Returns the item that is equipped in a slot. */
  getBodyProp(slot: ZavIrovPlace): ZavIrovEquipment | null {
    return this.gameData.xBody[slot] ?? null;
  }

  /** Equips an item from the bag. The item that was in this slot goes into the bag. */
  eqProp(item: ZavIrovEquipment): void {
    const replaced = this.getBodyProp(item.Place);
    if (replaced) this.gameData.xBag.push(replaced);
    this.gameData.xBody[item.Place] = item;
    this.xDelBag(item);
  }

  /** Moves the equipped item in a slot into the bag. Returns false if the bag is full, even if the slot is empty. */
  unEqProp(slot: ZavIrovPlace): boolean {
    const isBagFull = this.BagItemNum >= this.getZavIrovBagSize();
    if (isBagFull) return false;
    const item = this.getBodyProp(slot);
    if (item) {
      this.gameData.xBody[slot] = null;
      this.xAddBag(item);
    }
    return true;
  }
}
