import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Script } from '#engine';
import { itemById } from '../items.ts';
import type { Role } from '../Role.ts';
import { showItemStack } from '../showItem.ts';
import { ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import type { Hud } from './Hud.ts';

/** The bag at the edge of the screen. A click takes an item into the player's hand. The held item has a frame. */
export class BagView extends Script {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    /** Returns whether it has handled the click, for example by storing the item. If not, the player holds the item. */
    private readonly interceptBagClick: (item: HjmWorldTool) => boolean = () => false,
  ) {
    super();
  }

  override awake(): void {
    const { m_bagList } = this.hud;
    m_bagList.setRenderer(ToolBtn, (row, i) => showItemStack(row, this.role.own.bag[i]));
    m_bagList.onClickRow = (_row, i) => this.onClickItem(i);
    EventBus.On(this.role.bagChangeEvent, this, this.onBagChange);
    EventBus.On(EventNames.MVC_Hjmw_CLEAR_BAG_SELECT, this, this.selectHeldItem);
    this.onBagChange();
    // Makes the held item visible.
    m_bagList.scrollTo(Math.max(0, m_bagList.selectedIndex));
  }

  private onBagChange(): void {
    this.hud.m_bagList.count = this.role.own.bag.length;
    this.selectHeldItem();
  }

  private onClickItem(index: number): void {
    const item = itemById(this.role.own.bag[index]?.id ?? 0);
    const isHandled = !item || this.interceptBagClick(item);
    if (!isHandled) this.role.send(EventNames.MVC_Hjmw_TOUCH_TOOL, item);
    // The click has selected its own row, even if the player still holds another item.
    this.selectHeldItem();
  }

  /** Selects no row if the held item isn't in the bag. */
  private selectHeldItem(): void {
    const { bag, heldItemId } = this.role.own;
    this.hud.m_bagList.selectedIndex = bag.findIndex(({ id }) => id === heldItemId);
  }
}
