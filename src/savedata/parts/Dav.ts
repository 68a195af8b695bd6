import { CenterTips } from '#core/CenterTips';
import { EventNames } from '#core/EventNames';
import { addOnce } from '#core/lists';
import { TableMgr } from '#core/TableMgr';
import { records } from '../fillUp.ts';
import { floorToDecimals } from '../floorToDecimals.ts';
import { savePart } from '../SavePart.ts';
import { spend } from '../spend.ts';
import type { TypedStack } from '../stacks.ts';
import { addByType, countOf, takeFrom } from '../stacks.ts';
import type { EquipmentStore } from './DavEquipment.ts';
import { placeOf, putOn, takeOff } from './DavEquipment.ts';
import type { MaoEquipRecord, MaoEquipSlot, MaoPackage } from './DavGoods.ts';
import { BagWeight, getMaoGoodsRow, MaoGoodsType } from './DavGoods.ts';

class DavFields {
  warehouse = records<TypedStack>();
  package: MaoPackage = { weightMax: BagWeight, weightHas: 0, goods: records() };
  currentEq: MaoEquipRecord = {};
  coinMao = 200000;
  /** The map of the next raid. */
  gameLevel = 0;
  /** Pieces of the mecha. */
  pieceNum = 0;
  hasJJ = false;
  wearJJ = false;
  skinMaoList: number[] = [];
  /** 0 is none. */
  wearSkinMao = 0;
  /** 1 for each tier of today's gifts that was taken. */
  benefit: (number | null)[] = [];
}

export class Dav extends savePart(DavFields, {
  CoinMao: { field: 'coinMao', sends: EventNames.MVC_CASHMAO_CHANGE },
  GameLevel: { field: 'gameLevel' },
  pieceNum: { field: 'pieceNum' },
  hasJJ: { field: 'hasJJ' },
  wearJJ: { field: 'wearJJ' },
  wearSkinMao: { field: 'wearSkinMao' },
}) {
  useCoinMao(amount: number): boolean {
    return spend(this, 'CoinMao', amount);
  }

  // ---- Skins and gifts

  getSkinMao(): readonly number[] {
    return this.gameData.skinMaoList;
  }

  hasSkinMao(id: number): boolean {
    return this.gameData.skinMaoList.includes(id);
  }

  /** False when the skin was there already. */
  addSkinMao(id: number): boolean {
    const added = addOnce(this.gameData.skinMaoList, id);
    if (added) this.saveData();
    return added;
  }

  /** Whether the tier's gift was not taken today. */
  canGetGift(tier: number): boolean {
    return !this.gameData.benefit[tier];
  }

  setGiftGot(tier: number): void {
    this.gameData.benefit[tier] = 1;
    this.saveData();
  }

  // ---- Warehouse

  get Warehouse(): readonly TypedStack[] {
    return this.gameData.warehouse;
  }

  getWarehouse(type: MaoGoodsType): TypedStack[] {
    return this.gameData.warehouse.filter((stack) => stack.type === type);
  }

  addWarehouse(type: MaoGoodsType, id: number, num: number): void {
    addByType(this.gameData.warehouse, { type, id, num });
    this.saveData();
  }

  delWarehouse(type: MaoGoodsType, id: number, num: number): void {
    if (takeFrom(this.gameData.warehouse, num, id, type)) this.saveData();
  }

  // ---- Package

  get Package(): Readonly<MaoPackage> {
    return this.gameData.package;
  }

  getPackage(type: MaoGoodsType, id: number): number {
    return countOf(this.gameData.package.goods, id, type);
  }

  getPackageDrugs(): TypedStack[] {
    return this.gameData.package.goods.filter((stack) => stack.type === MaoGoodsType.Goods_yp);
  }

  /** Puts goods in without a look at the weight. */
  addPackage(type: MaoGoodsType, id: number, num: number, weight: number): void {
    addByType(this.gameData.package.goods, { type, id, num });
    this.gameData.package.weightHas += weight;
    this.saveData();
  }

  /** Puts goods in if they are not too heavy, or says so. Bullets never are. */
  addMaoGoodsToPackage(type: MaoGoodsType, id: number, num: number, checkWeight = true): boolean {
    if (num <= 0) return false;
    if (checkWeight && !this.hasRoomFor(type, id, num)) {
      CenterTips.showTips('失败，背包超重！');
      return false;
    }
    this.addPackage(type, id, num, loadOf(type, id, num));
    return true;
  }

  hasRoomFor(type: MaoGoodsType, id: number, num: number): boolean {
    const { weightHas, weightMax } = this.gameData.package;
    return type === MaoGoodsType.Goods_zd || weightHas + loadOf(type, id, num) < weightMax;
  }

  delPackage(type: MaoGoodsType, id: number, num: number): void {
    const carried = this.gameData.package;
    if (!takeFrom(carried.goods, num, id, type)) return;
    carried.weightHas = Math.max(carried.weightHas - weightOf(type, id) * num, 0);
    this.saveAndSend(EventNames.MVC_DEL_PACKAGE);
  }

  clearPackage(): void {
    Object.assign(this.gameData.package, { goods: [], weightHas: 0 });
    this.saveData();
  }

  // ---- Equipment

  get WearEq(): Readonly<MaoEquipRecord> {
    return this.gameData.currentEq;
  }

  /**
   * Puts on something from the warehouse, where a replaced piece goes. The caller takes guns and accessories
   * out of it. False for what cannot be worn.
   */
  wearEq(type: MaoGoodsType, id: number): boolean {
    return this.changeEquipment((worn) => putOn(worn, type, id, this.atHome));
  }

  /**
   * The same during a raid, with the package in place of the warehouse: a replaced piece that is too heavy
   * is lost, and so are the accessories of a replaced gun.
   */
  wearGameEq(type: MaoGoodsType, id: number): boolean {
    return this.changeEquipment((worn) => putOn(worn, type, id, this.inRaid));
  }

  /** Whether a worn gun takes the accessory. */
  canAttach(id: number): boolean {
    return placeOf(this.gameData.currentEq, id) !== null;
  }

  /** Takes off into the warehouse what a slot holds. */
  unWearEq(slot: MaoEquipSlot): void {
    this.changeEquipment((worn) => takeOff(worn, slot, this.atHome));
  }

  private get atHome(): EquipmentStore {
    return {
      take: (type, id) => this.delWarehouse(type, id, 1),
      giveBack: (type, id) => this.addWarehouse(type, id, 1),
      giveBackGun: (gun) => {
        for (const id of gun.Accessorys) if (id) this.addWarehouse(MaoGoodsType.Goods_pj, id, 1);
        this.addWarehouse(MaoGoodsType.Goods_qx, gun.ID, 1);
      },
    };
  }

  private get inRaid(): EquipmentStore {
    return {
      take: (type, id) => this.delPackage(type, id, 1),
      giveBack: (type, id) => this.addMaoGoodsToPackage(type, id, 1),
      giveBackGun: (gun) => this.addMaoGoodsToPackage(MaoGoodsType.Goods_qx, gun.ID, 1, false),
    };
  }

  private changeEquipment<Result>(change: (worn: MaoEquipRecord) => Result): Result {
    const worn = this.gameData.currentEq;
    const result = change(worn);
    const backpack = TableMgr.inst.sys_Package.getData(worn.PackageID ?? 0);
    this.gameData.package.weightMax = BagWeight + (backpack?.Capacity ?? 0);
    this.saveData();
    return result;
  }
}

const loadOf = (type: MaoGoodsType, id: number, num: number) => floorToDecimals(weightOf(type, id) * num, 1);

function weightOf(type: MaoGoodsType, id: number): number {
  return getMaoGoodsRow(type, id)?.Weight ?? 0;
}
