import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { interfaceClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { findAccessorySlot } from '#savedata/parts/DavEquipment';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { blockTouchedSpot } from '#shell/window/blockTouchedSpot';
import { GoodsType } from '../../goods/GoodsType.ts';
import { formatPackageWeight, isEquipment, isWearable, showGoodsItem } from '../../goods/goods.ts';
import { TOP_ORDINARY_QUALITY } from '../../goods/guns.ts';
import { showEquipment } from '../../goods/showEquipment.ts';
import { showMainStat } from '../../goods/stats.ts';
import { wornItemOf } from '../../goods/worn.ts';
import { BagGoodsItem, GameBagWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { wouldNewGunDestroyAccessories } from '../loot/pickUp.ts';

/** In pixels. The selected row is higher, because it also has buttons. */
const [ROW_HEIGHT, SELECTED_ROW_HEIGHT] = [92, 170];

/** `wearGameEq` doesn't remove these types from the package. */
const TYPES_TO_REMOVE_WHEN_EQUIPPED: readonly number[] = [GoodsType.Weapon, GoodsType.Accessory];

/** The package during a raid. The player can equip or drop what is in it. */
export class MaoBattleBagWindow extends MaoPopUp<GameBagWnd> {
  private selectedEntry: TypedStack | null = null;
  /** The next press on the button drops this entry. Only used for items that can't be bought again. */
  private entryToDrop: TypedStack | null = null;

  constructor() {
    super(GameBagWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(BagGoodsItem, (item, i) => this.renderBagItem(i, item));
  }

  protected override onShow(): void {
    super.onShow();
    this.selectedEntry = null;
    this.entryToDrop = null;
    this.showPackage();
  }

  private showPackage(): void {
    const { goods } = GameData.inst.Package;
    const { m_weight, m_warns, m_list, m_empty } = this.view;
    const isSelectedEntryGone = this.selectedEntry && !goods.includes(this.selectedEntry);
    if (isSelectedEntryGone) this.selectedEntry = null;

    showEquipment(this.view);
    m_weight.text = formatPackageWeight();
    const isGunSelected = this.selectedEntry?.type === GoodsType.Weapon;
    m_warns.selectedPage = isGunSelected && wouldNewGunDestroyAccessories() ? 'yes' : 'no';
    m_list.count = goods.length;
    m_empty.visible = goods.length === 0;
  }

  /** Shows an entry of the package. The selected one also has buttons to drop and equip it. */
  private renderBagItem(index: number, item: BagGoodsItem): void {
    const entry = GameData.inst.Package.goods[index];
    if (!entry) return;
    const { type, id, num } = entry;
    const { m_dqBtn: dropButton, m_eqBtn: equipButton } = item;
    showGoodsItem(item, getMaoGoodsRow(type, id));
    showMainStat(item, type, id);
    item.m_num.text = `${num}`;
    dropButton.text = entry === this.entryToDrop ? '再点一次就丢掉' : `丢弃×${num}`;
    equipButton.visible = isWearable(type);
    // The buttons are below the edge of the other rows.
    item.height = entry === this.selectedEntry ? SELECTED_ROW_HEIGHT : ROW_HEIGHT;

    item.onClick = () => this.onItemClick(entry);
    dropButton.onClick = () => this.onDqClick(entry);
    equipButton.onClick = () => this.onEqclick(entry);
  }

  /** Selects an entry. Also called after presses on the buttons in its row. */
  private onItemClick(entry: TypedStack): void {
    if (entry !== this.selectedEntry) this.entryToDrop = null;
    this.selectedEntry = entry;
    // The rows move, so the second half of a double tap could drop or equip something.
    blockTouchedSpot();
    this.showPackageNextFrame();
  }

  /** Drops all pieces of an entry. Items that can't be bought again need a second press. */
  private onDqClick(entry: TypedStack): void {
    if (isDoublePress(entry)) return;
    const { type, id, num } = entry;
    if (isFromBoss(entry) && entry !== this.entryToDrop) this.entryToDrop = entry;
    else GameData.inst.delPackage(type, id, num);
    this.showPackageNextFrame();
  }

  private onEqclick({ type, id }: TypedStack): void {
    const game = GameData.inst;
    // Two fingers can press the button at the same time, so the item may be gone.
    if (!game.getPackage(type, id)) return;
    const fitsNoGun = type === GoodsType.Accessory && !game.canAttach(id);
    if (fitsNoGun) CenterTips.showTips('装备失败！');
    else if (canCarryReplacedItem(type, id)) this.equip(type, id);
    else CenterTips.showTips('换下来的太重，背包装不下！');
  }

  private equip(type: MaoGoodsType, id: number): void {
    // Removed first, because the replaced item may need the room.
    if (TYPES_TO_REMOVE_WHEN_EQUIPPED.includes(type)) GameData.inst.delPackage(type, id, 1);
    GameData.inst.wearGameEq(type, id);
    EventBus.Send(EventNames.MVC_Wear_EQ);
    this.showPackageNextFrame();
  }

  /** Waits until the current press has been handled, because updating the list replaces its rows. */
  private showPackageNextFrame(): void {
    interfaceClock.frameOnce(1, this, this.showPackage);
  }
}

/** Whether only bosses drop this item. */
const isFromBoss = ({ type, id }: TypedStack): boolean =>
  isEquipment(type) && (getMaoGoodsRow(type, id)?.Quality ?? 0) > TOP_ORDINARY_QUALITY;

/** Whether the package has room for the replaced item, which would be lost otherwise. Guns always fit. */
function canCarryReplacedItem(type: MaoGoodsType, newItemId: number): boolean {
  if (type === GoodsType.Weapon) return true;
  const replacedItem = type === GoodsType.Accessory ? replacedAccessory(newItemId) : wornItemOf(type);
  if (!replacedItem) return true;
  const { weightHas, weightMax } = GameData.inst.Package;
  const newItemWeight = getMaoGoodsRow(type, newItemId)?.Weight ?? 0;
  return weightHas - newItemWeight + replacedItem.Weight < weightMax;
}

/** The accessory that is now in the slot for the new one. */
function replacedAccessory(newAccessoryId: number): MaoGoods | undefined {
  const accessorySlot = findAccessorySlot(GameData.inst.WearEq, newAccessoryId);
  const replacedId = accessorySlot?.gun.Accessorys[accessorySlot.slot];
  return TableMgr.inst.sys_Accessory.getData(replacedId ?? 0);
}
