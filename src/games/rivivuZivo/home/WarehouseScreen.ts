import type { TypedStack } from '#savedata/stacks';
import { findStack } from '#savedata/stacks';
import { WAREHOUSE_SLOTS } from '../constants.ts';
import { CkBagItem, CkItem, WarehouseWnd } from '../ui/GameRivivuZivo.gen.ts';
import { showWare, wareOf } from '../wares.ts';
import { Screen } from './Screen.ts';

/** The bag, which a lost run empties, beside the warehouse, which keeps everything. Stacks move whole. */
abstract class WarehouseScreen extends Screen<WarehouseWnd> {
  /** The id of what was chosen in the bag. The entry itself may have changed by the time it moves. */
  private m_bagTouch: number | null = null;

  constructor() {
    super(WarehouseWnd);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { m_bagList, m_ckList } = this.view;
    m_bagList.setRenderer(CkBagItem, (item, i) => this.onBagItemRender(item, this.owner.bag[i]!));
    m_bagList.onClickRow = (_item, i) => {
      this.m_bagTouch = this.owner.bag[i]!.id;
    };
    m_ckList.setRenderer(CkItem, (item, slot) => this.onCkItemRender(item, this.owner.stored(slot)));
    m_ckList.onClickRow = (_item, slot) => this.onCkListClick(slot);
  }

  protected showAll(): void {
    const { m_bagList, m_ckList, m_emptyTF } = this.view;
    const { bag } = this.owner;
    m_emptyTF.visible = bag.length === 0;
    m_bagList.count = bag.length;
    m_bagList.selectedIndex = bag.findIndex(({ id }) => id === this.m_bagTouch);
    m_ckList.count = WAREHOUSE_SLOTS;
  }

  private onBagItemRender(item: CkBagItem, goods: TypedStack): void {
    showWare(item.m_Icon, wareOf(goods));
    item.text = String(goods.num);
  }

  private onCkItemRender(item: CkItem, goods: TypedStack | null): void {
    item.m_has.selectedIndex = goods ? 1 : 0;
    item.text = goods ? String(goods.num) : '';
    showWare(item.m_Icon, goods ? wareOf(goods) : undefined);
  }

  private onCkListClick(slot: number): void {
    const stored = this.owner.stored(slot);
    if (stored) this.takeOut(stored, slot);
    else this.putIn(slot);
    this.showAll();
  }

  private takeOut(stored: TypedStack, slot: number): void {
    this.owner.add(stored);
    this.owner.clearSlot(slot);
  }

  private putIn(slot: number): void {
    const { owner } = this;
    const chosen = this.m_bagTouch === null ? undefined : findStack(owner.bag, this.m_bagTouch);
    this.m_bagTouch = null;
    if (!chosen || !owner.store(chosen, slot)) return;
    owner.remove(chosen.id);
    // What lies in the warehouse is safe, so nobody carries it as well.
    if (owner.weapon === chosen.id) owner.weapon = 0;
  }
}

// Each mode has a window of its own.
export class RivivuZivoWarehouseWnd extends WarehouseScreen {}
export class RivivuZivoDuoBagWnd extends WarehouseScreen {}
