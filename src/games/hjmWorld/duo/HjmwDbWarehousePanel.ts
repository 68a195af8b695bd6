import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Role } from '../Role.ts';
import { showStack } from '../showTool.ts';
import type { WarehouseWnd } from '../ui/GameHjmWorld.gen.ts';
import { ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import type { DuoHud } from './DuoHud.ts';
import { DuoPage } from './DuoHud.ts';

const SLOTS = 48;

/** The warehouse that both share. While it is open, a tap takes goods out of it, or puts them in from the bag. */
export class HjmwDbWarehousePanel extends Script<WarehouseWnd> {
  constructor(
    private readonly hud: DuoHud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    const { m_list } = this.owner;
    m_list.setRenderer(ToolBtn, (row, i) => showStack(row, GameData.inst.getHjmwDbWarehouse()[i]));
    m_list.onClickRow = (_row, i) => this.giveOut(i);
    EventBus.On(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE, this, this.refreshList);
    this.refreshList();
  }

  private refreshList(): void {
    this.owner.m_list.count = SLOTS;
  }

  private giveOut(slot: number): void {
    const id = GameData.inst.getHjmwDbWarehouse()[slot]?.id;
    if (id) this.role.own.add(id, GameData.inst.delHjmwDbWarehouse(id));
  }

  /** Takes all of a kind in from the bag, if it is open, but for the one in the hand. */
  take({ ID }: HjmWorldTool): boolean {
    if (this.hud.m_winType.selectedIndex !== DuoPage.Warehouse) return false;
    const { own } = this.role;
    const spare = own.countOf(ID) - (ID === own.hand ? 1 : 0);
    if (spare > 0) {
      own.remove(ID, spare);
      GameData.inst.addHjmwDbWarehouse(ID, spare);
    } else Tips.showTips('手上的物品不能存入仓库');
    return true;
  }
}
