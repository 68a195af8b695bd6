import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Role } from '../Role.ts';
import { showItemStack } from '../showItem.ts';
import type { WarehouseWnd } from '../ui/GameHjmWorld.gen.ts';
import { ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import type { DuoHud } from './DuoHud.ts';
import { HalfScreenPage } from './DuoHud.ts';

const WAREHOUSE_SLOT_COUNT = 48;

/**
 * The warehouse that both players share. While it is open, a click in the warehouse takes items out, and a click in the
 * bag puts items in.
 */
export class HjmwDbWarehousePanel extends Script<WarehouseWnd> {
  constructor(
    private readonly hud: DuoHud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    const { m_list } = this.owner;
    m_list.setRenderer(ToolBtn, (row, i) => showItemStack(row, GameData.inst.getHjmwDbWarehouse()[i]));
    m_list.onClickRow = (_row, i) => this.takeItemsOut(i);
    EventBus.On(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE, this, this.refreshList);
    this.refreshList();
  }

  private refreshList(): void {
    this.owner.m_list.count = WAREHOUSE_SLOT_COUNT;
  }

  private takeItemsOut(slot: number): void {
    const itemId = GameData.inst.getHjmwDbWarehouse()[slot]?.id;
    if (!itemId) return;
    const removedCount = GameData.inst.delHjmwDbWarehouse(itemId);
    this.role.own.addToBag(itemId, removedCount);
  }

  /**
   * If the warehouse is open, this moves all items of this kind from the bag into it, except the one in the player's
   * hand. Returns false if the warehouse is closed.
   */
  storeItemIfWarehouseOpen({ ID }: HjmWorldTool): boolean {
    if (this.hud.m_winType.selectedIndex !== HalfScreenPage.Warehouse) return false;
    const { own } = this.role;
    const heldCount = ID === own.heldItemId ? 1 : 0;
    const storableCount = own.countInBag(ID) - heldCount;
    if (storableCount <= 0) {
      Tips.showTips('手上的物品不能存入仓库');
      return true;
    }
    own.removeFromBag(ID, storableCount);
    GameData.inst.addHjmwDbWarehouse(ID, storableCount);
    return true;
  }
}
