import { clamp, Rectangle, stage } from '#engine';
import type { LabItem } from '../items/LabItem.ts';
import type { GameUI } from '../ui/GameChemistry.gen.ts';
import { areaOf } from './areas.ts';

/** What is put down stays so far inside the free part of the table. */
const MARGIN_PX = 12;

/** The part of the table where a hand gets at things: neither the screen's edge, the menu nor the buttons cover them. */
export class UncoveredArea {
  constructor(private readonly ui: GameUI) {}

  /** Slides a thing by so much, and on until all of it is free. */
  slideInside(item: LabItem, dx = 0, dy = 0): void {
    const { occupiedArea: area } = item;
    area.x += dx;
    area.y += dy;
    const [insideDx, insideDy] = this.offsetInto(area);
    item.slideBy(dx + insideDx, dy + insideDy);
  }

  /**
   * Slides things out from under the menu when the screen has become narrower: all of them by the same way, and along with
   * them whatever they would come to lie on. `before` is where the menu's edge was: what lay beyond it stays there.
   */
  slideOutFromMenu(items: readonly LabItem[], oldMenuEdge: number): void {
    const maxRight = this.ui.m_menu.x - MARGIN_PX;
    // What stands in another thing comes along with that.
    const droppersInItems = new Set(items.map(({ m_dripperComp }) => m_dripperComp));
    const candidates = items
      .filter(({ owner }) => !droppersInItems.has(owner))
      .map((item) => ({ item, room: item.occupiedArea }));
    const coveredItems = candidates.filter(({ room }) => room.right > maxRight && room.right <= oldMenuEdge);
    const distance = Math.max(0, ...coveredItems.map(({ room }) => room.right - maxRight));
    const slidingItems = new Set(coveredItems);
    for (const { room } of slidingItems) {
      const targetArea = new Rectangle(room.x - distance, room.y, room.width, room.height);
      for (const other of candidates) if (targetArea.intersects(other.room)) slidingItems.add(other);
    }
    for (const { item } of slidingItems) item.slideBy(-distance, 0);
  }

  /** The largest area without anything over it, between the menu's handle and the buttons at the bottom. */
  get largestRectangle(): Rectangle {
    const { m_menu, m_czBtn } = this.ui;
    return new Rectangle(0, 0, areaOf(m_menu.m_outBtn).left, areaOf(m_czBtn).top).pad(-MARGIN_PX);
  }

  /** How far something has to go until it is free. */
  offsetInto({ x, y, width, height }: Rectangle): readonly [x: number, y: number] {
    const { m_menu, m_czBtn } = this.ui;
    const [handle, buttons] = [areaOf(m_menu.m_outBtn), areaOf(m_czBtn)];
    const insideY = clamp(y, MARGIN_PX, stage.height - MARGIN_PX - height);
    const isBesideHandle = insideY < handle.bottom && insideY + height > handle.top;
    const menuEdge = isBesideHandle ? handle.left : m_menu.x;
    const toX = clamp(x, MARGIN_PX, menuEdge - MARGIN_PX - width);
    const toY = toX < buttons.right ? Math.min(insideY, buttons.top - MARGIN_PX - height) : insideY;
    return [toX - x, toY - y];
  }
}
