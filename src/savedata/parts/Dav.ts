import { CenterTips } from '#core/CenterTips';
import { EventNames } from '#core/EventNames';
import { addOnce } from '#core/lists';
import { TableMgr } from '#core/TableMgr';
import { records } from '../fillInDefaults.ts';
import { floorToDecimals } from '../floorToDecimals.ts';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';
import type { TypedStack } from '../stacks.ts';
import { addByType, countOf, takeFrom } from '../stacks.ts';
import type { ItemContainer } from './DavEquipment.ts';
import { equip, findAccessorySlot, unequip } from './DavEquipment.ts';
import type { MaoEquipRecord, MaoEquipSlot, MaoPackage } from './DavGoods.ts';
import { BagWeight, getMaoGoodsRow, MaoGoodsType } from './DavGoods.ts';

const { Goods_qx: GUN, Goods_zd: BULLETS, Goods_pj: ACCESSORY, Goods_yp: DRUG } = MaoGoodsType;

/** The fields of the game with the cat raids. Names call it both "Dav" and "Mao". */
class DavFields {
  /** Goods at the home base. */
  warehouse = records<TypedStack>();
  /** The player's backpack, with the goods for a raid. */
  package: MaoPackage = { weightMax: BagWeight, weightHas: 0, goods: records() };
  /** Equipped items. */
  currentEq: MaoEquipRecord = {};
  /** Coins of the player in this game. */
  coinMao = 200000;
  /** Id of the map of the next raid. */
  gameLevel = 0;
  /** Number of mecha pieces that the player has collected. */
  pieceNum = 0;
  /** Whether the player has built the mecha. */
  hasJJ = false;
  /** Whether the player wears the mecha. */
  wearJJ = false;
  /** Ids of the skins that the player owns. */
  skinMaoList: number[] = [];
  /** Id of the worn skin. 0: none. */
  wearSkinMao = 0;
  /** For each tier of gifts: 1 if the player has taken today's gift. */
  benefit: (number | null)[] = [];
}

export class Dav extends createPartClass(DavFields, {
  /** Coins of the player in this game. */
  CoinMao: { field: 'coinMao', eventAfterSave: EventNames.MVC_CASHMAO_CHANGE },
  /** Id of the map of the next raid. */
  GameLevel: { field: 'gameLevel' },
  /** Number of mecha pieces that the player has collected. */
  pieceNum: { field: 'pieceNum' },
  /** Whether the player has built the mecha. */
  hasJJ: { field: 'hasJJ' },
  /** Whether the player wears the mecha. */
  wearJJ: { field: 'wearJJ' },
  /** Id of the worn skin. 0: none. */
  wearSkinMao: { field: 'wearSkinMao' },
}) {
  /** Pays with coins. Returns false if there are not enough. */
  useCoinMao(amount: number): boolean {
    return spend(this, 'CoinMao', amount);
  }

  // ---- Skins and gifts

  /** Returns the ids of the skins that the player owns. */
  getSkinMao(): readonly number[] {
    return this.gameData.skinMaoList;
  }

  /** Whether the player owns a skin. */
  hasSkinMao(id: number): boolean {
    return this.gameData.skinMaoList.includes(id);
  }

  /** Gives a skin to the player. Returns false if the player already had it. */
  addSkinMao(id: number): boolean {
    const added = addOnce(this.gameData.skinMaoList, id);
    if (added) this.saveData();
    return added;
  }

  /** Whether today's gift of this tier is still available. */
  canGetGift(tier: number): boolean {
    return !this.gameData.benefit[tier];
  }

  /** Records that today's gift of this tier was taken. */
  setGiftGot(tier: number): void {
    this.gameData.benefit[tier] = 1;
    this.saveData();
  }

  // ---- Warehouse

  /** All goods in the warehouse at the home base. */
  get Warehouse(): readonly TypedStack[] {
    return this.gameData.warehouse;
  }

  /** Returns the goods of one type in the warehouse. */
  getWarehouse(type: MaoGoodsType): TypedStack[] {
    return this.gameData.warehouse.filter((stack) => stack.type === type);
  }

  /** Puts `num` pieces of an item into the warehouse. */
  addWarehouse(type: MaoGoodsType, id: number, num: number): void {
    addByType(this.gameData.warehouse, { type, id, num });
    this.saveData();
  }

  /** Removes `num` pieces of an item from the warehouse. */
  delWarehouse(type: MaoGoodsType, id: number, num: number): void {
    if (takeFrom(this.gameData.warehouse, num, id, type)) this.saveData();
  }

  // ---- Backpack, which is called "package" in names

  /** The goods for a raid, and their weight. */
  get Package(): Readonly<MaoPackage> {
    return this.gameData.package;
  }

  /** Returns how many of an item are in the backpack. */
  getPackage(type: MaoGoodsType, id: number): number {
    return countOf(this.gameData.package.goods, id, type);
  }

  /** Returns the drugs in the backpack. */
  getPackageDrugs(): TypedStack[] {
    return this.gameData.package.goods.filter((stack) => stack.type === DRUG);
  }

  /** Puts goods into the backpack without checking the weight. `weight` is the weight of all added goods. */
  addPackage(type: MaoGoodsType, id: number, num: number, weight: number): void {
    addByType(this.gameData.package.goods, { type, id, num });
    this.gameData.package.weightHas += weight;
    this.saveData();
  }

  /**
   * Puts goods into the backpack. If they are too heavy, shows a message instead, unless `checkWeight` is false.
   * Returns whether anything was added.
   */
  addMaoGoodsToPackage(type: MaoGoodsType, id: number, num: number, checkWeight = true): boolean {
    if (num <= 0) return false;
    if (checkWeight && !this.hasRoomFor(type, id, num)) {
      CenterTips.showTips('失败，背包超重！');
      return false;
    }
    this.addPackage(type, id, num, totalWeightOf(type, id, num));
    return true;
  }

  /** Whether the backpack can carry these goods in addition. Bullets always fit. */
  hasRoomFor(type: MaoGoodsType, id: number, num: number): boolean {
    const { weightHas, weightMax } = this.gameData.package;
    return type === BULLETS || weightHas + totalWeightOf(type, id, num) < weightMax;
  }

  /** Removes `num` pieces of an item from the backpack. */
  delPackage(type: MaoGoodsType, id: number, num: number): void {
    const carried = this.gameData.package;
    if (!takeFrom(carried.goods, num, id, type)) return;
    carried.weightHas = Math.max(carried.weightHas - weightOf(type, id) * num, 0);
    this.saveAndSend(EventNames.MVC_DEL_PACKAGE);
  }

  /** Removes all goods from the backpack. */
  clearPackage(): void {
    Object.assign(this.gameData.package, { goods: [], weightHas: 0 });
    this.saveData();
  }

  // ---- Equipment

  /** The equipped items. Use `wearEq` to equip one. */
  get WearEq(): Readonly<MaoEquipRecord> {
    return this.gameData.currentEq;
  }

  /**
   * Equips an item from the warehouse and moves the replaced item there. The caller must remove guns and accessories
   * from the warehouse. Returns false if the item can't be equipped.
   */
  wearEq(type: MaoGoodsType, id: number): boolean {
    const isEquipped = equip(this.gameData.currentEq, type, id, this.warehouseContainer);
    this.saveEquipment();
    return isEquipped;
  }

  /**
   * Equips an item from the backpack during a raid and moves the replaced item there. The caller must remove guns and
   * accessories from the backpack. A replaced item is lost if it is too heavy. The accessories of a replaced gun are
   * always lost. Returns false if the item can't be equipped.
   */
  wearGameEq(type: MaoGoodsType, id: number): boolean {
    const isEquipped = equip(this.gameData.currentEq, type, id, this.backpackContainer);
    this.saveEquipment();
    return isEquipped;
  }

  /** Whether the accessory fits one of the equipped guns. */
  canAttach(id: number): boolean {
    return findAccessorySlot(this.gameData.currentEq, id) !== null;
  }

  /** Moves the item in a slot to the warehouse. */
  unWearEq(slot: MaoEquipSlot): void {
    unequip(this.gameData.currentEq, slot, this.warehouseContainer);
    this.saveEquipment();
  }

  /** The warehouse as the place from which equipment is taken and to which it returns. */
  private get warehouseContainer(): ItemContainer {
    return {
      removeItem: (type, id) => this.delWarehouse(type, id, 1),
      returnItem: (type, id) => this.addWarehouse(type, id, 1),
      returnGun: (gun) => {
        // The accessories are stored separately from the gun.
        for (const id of gun.Accessorys) if (id) this.addWarehouse(ACCESSORY, id, 1);
        this.addWarehouse(GUN, gun.ID, 1);
      },
    };
  }

  /** The backpack as the place from which equipment is taken during a raid and to which it returns. */
  private get backpackContainer(): ItemContainer {
    return {
      removeItem: (type, id) => this.delPackage(type, id, 1),
      returnItem: (type, id) => this.addMaoGoodsToPackage(type, id, 1),
      returnGun: ({ ID }) => {
        // The player keeps a replaced gun even if it is too heavy.
        const checkWeight = false;
        this.addMaoGoodsToPackage(GUN, ID, 1, checkWeight);
      },
    };
  }

  /** Stores the equipment. The equipped backpack decides how much weight the player can carry. */
  private saveEquipment(): void {
    const { currentEq, package: carried } = this.gameData;
    const backpack = TableMgr.inst.sys_Package.getData(currentEq.PackageID ?? 0);
    carried.weightMax = BagWeight + (backpack?.Capacity ?? 0);
    this.saveData();
  }
}

const totalWeightOf = (type: MaoGoodsType, id: number, num: number) =>
  floorToDecimals(weightOf(type, id) * num, 1);

function weightOf(type: MaoGoodsType, id: number): number {
  return getMaoGoodsRow(type, id)?.Weight ?? 0;
}
