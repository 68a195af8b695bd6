import type { TypedStack } from '#savedata/stacks';
import { findStack } from '#savedata/stacks';
import { WAREHOUSE_SLOT_COUNT } from '../constants.ts';
import { itemRowOf, showItem } from '../items.ts';
import { CkBagItem, CkItem, WarehouseWnd } from '../ui/GameRivivuZivo.gen.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';

/** Moves whole stacks between the bag and the warehouse. A failed run empties the bag, but not the warehouse. */
abstract class WarehouseScreen extends HomeSubScreen<WarehouseWnd> {
  /**
   * Id of the stack that the player has selected in the bag, or null. The size of the stack may change before it is
   * moved.
   */
  private m_bagTouch: number | null = null;

  constructor() {
    super(WarehouseWnd);
  }

  /** To store a stack, the player selects it in the bag and then presses an empty slot of the warehouse. */
  protected override onConstruct(): void {
    super.onConstruct();
    const { m_bagList, m_ckList: warehouseList } = this.view;
    m_bagList.setRenderer(CkBagItem, (item, i) => this.onBagItemRender(item, this.player.bag[i]!));
    m_bagList.onClickRow = (_item, i) => {
      this.m_bagTouch = this.player.bag[i]!.id;
    };
    warehouseList.setRenderer(CkItem, (item, slot) =>
      this.renderWarehouseSlot(item, this.player.warehouseStackAt(slot)),
    );
    warehouseList.onClickRow = (_item, slot) => this.onCkListClick(slot);
  }

  protected updateContent(): void {
    const { m_bagList, m_ckList: warehouseList, m_emptyTF } = this.view;
    const { m_bagTouch: selectedId } = this;
    const { bag } = this.player;
    m_emptyTF.visible = bag.length === 0;
    m_bagList.count = bag.length;
    m_bagList.selectedIndex = bag.findIndex(({ id }) => id === selectedId);
    warehouseList.count = WAREHOUSE_SLOT_COUNT;
  }

  private onBagItemRender(item: CkBagItem, stack: TypedStack): void {
    showItem(item.m_Icon, itemRowOf(stack));
    item.text = String(stack.num);
  }

  private renderWarehouseSlot(item: CkItem, stack: TypedStack | null): void {
    item.m_has.selectedPage = stack ? 'yes' : 'no';
    item.text = stack ? String(stack.num) : '';
    showItem(item.m_Icon, stack ? itemRowOf(stack) : undefined);
  }

  /** The player has pressed a slot of the warehouse. */
  private onCkListClick(slot: number): void {
    const storedStack = this.player.warehouseStackAt(slot);
    if (storedStack) this.moveToBag(storedStack, slot);
    else this.moveSelectedStackTo(slot);
    this.updateContent();
  }

  private moveToBag(storedStack: TypedStack, slot: number): void {
    this.player.addToBag(storedStack);
    this.player.clearWarehouseSlot(slot);
  }

  /** Moves the stack that the player has selected in the bag to an empty slot of the warehouse. */
  private moveSelectedStackTo(slot: number): void {
    const { player, m_bagTouch: selectedId } = this;
    if (selectedId === null) return;
    this.m_bagTouch = null;
    const selectedStack = findStack(player.bag, selectedId);
    if (!selectedStack) return;
    const wasStored = player.storeInWarehouse(selectedStack, slot);
    if (!wasStored) return;
    player.removeStackFromBag(selectedStack.id);
    // A weapon in the warehouse can't be held at the same time.
    if (player.heldWeaponId === selectedStack.id) player.heldWeaponId = 0;
  }
}

// Both modes have their own class for the warehouse.
export class RivivuZivoWarehouseWnd extends WarehouseScreen {}
export class RivivuZivoDuoBagWnd extends WarehouseScreen {}
